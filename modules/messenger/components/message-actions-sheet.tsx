/*
 * Shows the menu of a message in a bottom sheet: a short preview, quick reactions, then the
 * actions. Parts that don't apply are left out, depending on which props are empty or undefined.
 * Each press goes through choose, which ties the action to the closing of the sheet, and the
 * parent hears of the end through onClose. The sheet has no visible flag of its own: it is open
 * for as long as it is mounted.
 */
import { Pressable, View } from 'react-native';

import { usePalette } from '@/shared/theme/appearance';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { BottomSheet, SHEET_CONTENT_INSET } from '@/shared/ui/bottom-sheet';
import { CopySolidIcon } from '@/shared/ui/icons/copy-solid-icon';
import { PenWritingSolidIcon } from '@/shared/ui/icons/pen-writing-solid-icon';
import { ReplySolidIcon } from '@/shared/ui/icons/reply-solid-icon';
import { TrashSolidIcon } from '@/shared/ui/icons/trash-solid-icon';
import { SheetMenuItem } from '@/shared/ui/sheet-menu-item';
import { useMenuChoice } from '@/shared/ui/use-menu-choice';
import { useOverlayTransition } from '@/shared/ui/use-overlay-transition';

type QuickReactions = {
  emojis: readonly string[];
  /** Those that the user has given. */
  selected: readonly string[];
  /**
   * Called alike for given and new reactions, so the receiver has to work out whether to add or to
   * take away.
   */
  onReact: (emoji: string) => void;
};

type MessageActionsSheetProps = {
  /** The message in short; may be empty. */
  preview: string;
  /** Blank: there is nothing to copy. */
  copyableText: string;
  /**
   * Undefined leaves out the whole row of emojis.
   */
  quickReactions?: QuickReactions;
  onReply: () => void;
  onCopy: (text: string) => void;
  /**
   * Undefined hides the item. MemberThread passes it only if the message may be edited; onDelete
   * works the same way.
   */
  onEdit?: () => void;
  onDelete?: () => void;
  /**
   * Goes to the transition and isn't called by the items. The parent should unmount the sheet in
   * response, as MemberThread does by clearing its id.
   */
  onClose: () => void;
};

/** What can be done with a message. A choice runs while the sheet still slides out. */
export function MessageActionsSheet({
  preview,
  copyableText,
  quickReactions,
  onReply,
  onCopy,
  onEdit,
  onDelete,
  onClose,
}: MessageActionsSheetProps) {
  const styles = useThemedStyles();
  const palette = usePalette();
  // Visible from the first render on, as the parent mounts the sheet just when it is wanted.
  // Closing therefore starts from the transition and not from a changed prop.
  const transition = useOverlayTransition({ isVisible: true, onClose });
  // Shared by reply, copy and edit. Deletion sets its own danger colours instead.
  const plain = { color: palette.textPrimary, fill: palette.neutralFill };

  // Calling a handler directly would do its work without involving the transition, so new items
  // should go through this as well.
  const choose = useMenuChoice(transition);

  // An empty preview takes its divider away with it. For copying, trim just decides whether the
  // item appears: a text of spaces hides it, while other text is copied with its outer spaces
  // intact.
  return (
    <BottomSheet isMenu transition={transition}>
      <View style={styles.content}>
        {preview ? (
          <View style={styles.preview}>
            <AppText variant="callout" tone="secondary" numberOfLines={3}>
              {preview}
            </AppText>
          </View>
        ) : null}
        {quickReactions ? (
          <ReactionChoice
            {...quickReactions}
            onReact={(emoji) => choose(() => quickReactions.onReact(emoji))}
          />
        ) : null}
        <View style={styles.items}>
          <SheetMenuItem
            {...plain}
            icon={ReplySolidIcon}
            label="Ответить"
            onPress={() => choose(onReply)}
          />
          {copyableText.trim() ? (
            <SheetMenuItem
              {...plain}
              icon={CopySolidIcon}
              label="Копировать"
              onPress={() => choose(() => onCopy(copyableText))}
            />
          ) : null}
          {onEdit ? (
            <SheetMenuItem
              {...plain}
              icon={PenWritingSolidIcon}
              label="Изменить"
              onPress={() => choose(onEdit)}
            />
          ) : null}
          {onDelete ? (
            <SheetMenuItem
              color={palette.danger}
              fill={palette.dangerTint}
              icon={TrashSolidIcon}
              label="Удалить"
              onPress={() => choose(onDelete)}
            />
          ) : null}
        </View>
      </View>
    </BottomSheet>
  );
}

/**
 * A component, not to be confused with the type of the same name in message-parts. The emojis
 * serve as keys and so must not repeat.
 */
function ReactionChoice({ emojis, selected, onReact }: QuickReactions) {
  const styles = useThemedStyles();

  return (
    <View style={styles.reactions}>
      {emojis.map((emoji) => {
        // The label names what a press will do and not the present state: a selected emoji offers
        // to remove the reaction, another one to add it.
        const isSelected = selected.includes(emoji);
        return (
          <Pressable
            key={emoji}
            role="button"
            aria-label={`${isSelected ? 'Убрать' : 'Поставить'} реакцию ${emoji}`}
            aria-selected={isSelected}
            onPress={() => onReact(emoji)}
            style={({ pressed }) => [
              styles.reaction,
              isSelected && styles.selected,
              pressed && styles.pressed,
            ]}
          >
            <AppText style={styles.emoji}>{emoji}</AppText>
          </Pressable>
        );
      })}
    </View>
  );
}

/**
 * A radius of 24 is half of 48, which makes the reaction a circle. If the row is too narrow,
 * flexShrink lets the width give way while the height stays. Pressed comes after selected in the
 * style list and both set the background, so a selected emoji shows the neutral fill while held.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  content: { gap: SPACE.md },
  preview: {
    marginHorizontal: SHEET_CONTENT_INSET,
    paddingBottom: SPACE.md,
    borderBottomWidth: 1,
    borderBottomColor: palette.divider,
  },
  reactions: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: SHEET_CONTENT_INSET,
  },
  reaction: {
    flexShrink: 1,
    width: 48,
    height: 48,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
  },
  selected: { backgroundColor: palette.accentSoft },
  pressed: { backgroundColor: palette.neutralFill },
  emoji: { fontSize: 26, lineHeight: 34 },
  items: { gap: SPACE.xs },
}));
