/*
 * Draws the member's links as a list of rows that unfold into address and title fields. The list,
 * the open row and the row to focus all come from the parent, and edits go back as whole link
 * objects, so a row holds no draft of its own. At most one id is open at a time, which makes
 * opening a row close the one before it.
 */
import { useEffect, useRef } from 'react';
import { Pressable, StyleSheet, type TextInputInstance, View } from 'react-native';

import {
  changeLinkUrl,
  describeLinkAddress,
  type EditableLink,
  formatLinkUrl,
  LINK_TITLE_MAX_LENGTH,
} from '@/modules/settings/lib/profile-links';
import { usePalette } from '@/shared/theme/appearance';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { FramedGroup } from '@/shared/ui/framed-group';
import { ChainLinkIcon } from '@/shared/ui/icons/chain-link-icon';
import { ChevronDownSolidIcon } from '@/shared/ui/icons/chevron-down-solid-icon';
import { TrashSolidIcon } from '@/shared/ui/icons/trash-solid-icon';
import { QuietChip } from '@/shared/ui/quiet-chip';
import { TextField } from '@/shared/ui/text-field';

type ProfileLinksEditorProps = {
  links: EditableLink[];
  /**
   * Null means that all rows are folded.
   */
  openLinkId: string | null;
  /** The link whose address waits for the user: its field takes the focus, and so comes into sight. */
  pointedLink: EditableLink | null;
  onOpenChange: (id: string | null) => void;
  /**
   * Receives the complete changed link, not a patch; the parent has to put it in place of the old
   * one.
   */
  onChange: (link: EditableLink) => void;
  onRemove: (id: string) => void;
};

export function ProfileLinksEditor({
  links,
  openLinkId,
  pointedLink,
  onOpenChange,
  onChange,
  onRemove,
}: ProfileLinksEditorProps) {
  // With no links there is a hint in place of an empty frame.
  if (links.length === 0) {
    return (
      <AppText variant="callout" tone="secondary">
        Соцсети, сайт, смарт-ссылка — вставьте адрес, остальное подставится само
      </AppText>
    );
  }
  return (
    <FramedGroup>
      {links.map((link) => {
        // Folding is derived from the one open id. A press on the open row sends null, and a press
        // on any other sends its own id: with 'a' open, pressing 'b' sends 'b', and 'a' folds by
        // itself.
        const isOpen = link.id === openLinkId;
        return (
          <LinkRow
            key={link.id}
            link={link}
            isOpen={isOpen}
            pointedLink={pointedLink?.id === link.id ? pointedLink : null}
            onToggle={() => onOpenChange(isOpen ? null : link.id)}
            onChange={onChange}
            onRemove={() => onRemove(link.id)}
          />
        );
      })}
    </FramedGroup>
  );
}

/**
 * Here pointedLink is already narrowed by the list: it is null for every row but the one it names,
 * so the other rows do not compete for the focus.
 */
type LinkRowProps = Pick<ProfileLinksEditorProps, 'pointedLink'> & {
  link: EditableLink;
  isOpen: boolean;
  onToggle: () => void;
  onChange: (link: EditableLink) => void;
  onRemove: () => void;
};

function LinkRow({ link, isOpen, pointedLink, onToggle, onChange, onRemove }: LinkRowProps) {
  const palette = usePalette();
  // Empty while the row is folded, because the address field is mounted only when isOpen is true.
  const addressField = useRef<TextInputInstance>(null);
  // Runs after the commit, when an open row's field is already mounted, and does nothing for a
  // folded one. The dependency is the object itself, so a new pointedLink object with the same id
  // focuses the field again, while a render with the same object leaves the focus alone.
  useEffect(() => {
    if (pointedLink) addressField.current?.focus();
  }, [pointedLink]);
  const title = link.title || 'Новая ссылка';
  // An error takes precedence over the address, and the prompt to paste one shows when
  // describeLinkAddress gives an empty text. The same string is read out in the accessibility
  // hint.
  const details = link.error ?? (describeLinkAddress(link.url) || 'Вставьте адрес');

  // The address goes through changeLinkUrl on each keystroke and through formatLinkUrl only on
  // blur, so formatting does not rewrite the text under the cursor. Typing a title by hand also
  // sets isTitleAutomatic to false, which marks it as the user's own.
  return (
    <View>
      <Pressable
        role="button"
        aria-label={isOpen ? 'Свернуть ссылку' : 'Изменить ссылку'}
        aria-expanded={isOpen}
        accessibilityHint={`${title}, ${details}`}
        onPress={onToggle}
        style={({ pressed }) => [
          styles.head,
          pressed && { backgroundColor: palette.neutralFillPressed },
        ]}
      >
        <ChainLinkIcon size={18} color={palette.composerQuiet} />
        <View style={styles.texts}>
          <AppText variant="contentName" numberOfLines={1} style={{ color: palette.contentText }}>
            {title}
          </AppText>
          <AppText
            variant="composerChip"
            numberOfLines={1}
            style={{ color: link.error ? palette.danger : palette.coverTextFaint }}
          >
            {details}
          </AppText>
        </View>
        <View style={isOpen && styles.turned}>
          <ChevronDownSolidIcon size={12} color={palette.composerQuiet} />
        </View>
      </Pressable>
      {isOpen ? (
        <View style={styles.body}>
          <TextField
            inputRef={addressField}
            label="Ссылка"
            placeholder="instagram.com/ваш-ник"
            keyboardType="url"
            autoCapitalize="none"
            autoCorrect={false}
            value={link.url}
            onChangeText={(text) => onChange(changeLinkUrl(link, text))}
            onBlur={() => onChange(formatLinkUrl(link))}
          />
          <TextField
            label="Название"
            placeholder="Подставится по ссылке"
            maxLength={LINK_TITLE_MAX_LENGTH}
            value={link.title}
            onChangeText={(title) => onChange({ ...link, title, isTitleAutomatic: false })}
          />
          <QuietChip
            isInline
            label="Удалить ссылку"
            icon={TrashSolidIcon}
            onPress={onRemove}
            style={styles.remove}
          />
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    minHeight: 60,
    paddingHorizontal: SPACE.lg,
    paddingVertical: SPACE.md,
  },
  texts: { flex: 1, gap: SPACE.xxs },
  turned: { transform: [{ rotate: '180deg' }] },
  body: { gap: SPACE.lg, paddingHorizontal: SPACE.lg, paddingBottom: SPACE.lg },
  remove: { alignSelf: 'flex-start' },
});
