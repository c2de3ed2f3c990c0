/*
 * Offers what can be done with one link: publish or hide it, open, copy or share its public
 * address, edit it, delete it. The public address is worked out here and used by the opening,
 * copying and sharing chips. Publishing, editing and deleting are only reported through callbacks,
 * so the owner keeps their state and passes the result back as props.
 */
import * as Clipboard from 'expo-clipboard';
import { StyleSheet, View } from 'react-native';

import { getPublicLinkUrl } from '@/modules/smart-links/lib/link-format';
import type { SmartLink } from '@/modules/smart-links/lib/smart-links-api';
import { openWebPage } from '@/shared/lib/external-links';
import { shareLink } from '@/shared/lib/share-link';
import { showToast } from '@/shared/lib/show-toast';
import { SPACE } from '@/shared/theme/tokens';
import { ArrowUpRightIcon } from '@/shared/ui/icons/arrow-up-right-icon';
import { CopySolidIcon } from '@/shared/ui/icons/copy-solid-icon';
import { PenWritingSolidIcon } from '@/shared/ui/icons/pen-writing-solid-icon';
import { ShareIcon } from '@/shared/ui/icons/share-icon';
import { TrashSolidIcon } from '@/shared/ui/icons/trash-solid-icon';
import { PillAction } from '@/shared/ui/pill-action';
import { QuietChip } from '@/shared/ui/quiet-chip';

type LinkActionsProps = {
  link: SmartLink;
  /**
   * Puts the publish button alone into its loading state; the chips get no such flag.
   */
  isPublishing: boolean;
  /**
   * Gets no argument: the owner works out the new state from the link it holds.
   */
  onTogglePublished: () => void;
  onEdit: () => void;
  onDelete: () => void;
};

export function LinkActions({
  link,
  isPublishing,
  onTogglePublished,
  onEdit,
  onDelete,
}: LinkActionsProps) {
  // One address for three chips. The opening chip is shown for a published link only, while
  // copying and sharing are offered for a draft too.
  const url = getPublicLinkUrl(link);

  // The toast comes after the awaited write, so a failed write doesn't report success. The
  // rejection then reaches the chip's handler, which drops it silently.
  const copy = async () => {
    await Clipboard.setStringAsync(url);
    showToast('Скопировано');
  };

  return (
    <View style={styles.actions}>
      <PillAction
        // Another button, not the same one with another meaning: a quick second tap is not for it.
        key={String(link.isPublished)}
        tone={link.isPublished ? 'quiet' : 'accent'}
        label={link.isPublished ? 'Скрыть страницу' : 'Опубликовать'}
        isLoading={isPublishing}
        onPress={onTogglePublished}
      />
      <View style={styles.chips}>
        {link.isPublished ? (
          <QuietChip
            isInline
            icon={ArrowUpRightIcon}
            label="Открыть"
            onPress={() => void openWebPage(url).catch(() => undefined)}
          />
        ) : null}
        <QuietChip
          isInline
          icon={CopySolidIcon}
          label="Копировать"
          onPress={() => void copy().catch(() => undefined)}
        />
        <QuietChip isInline icon={ShareIcon} label="Поделиться" onPress={() => shareLink(url)} />
        <QuietChip isInline icon={PenWritingSolidIcon} label="Изменить" onPress={onEdit} />
        <QuietChip isInline icon={TrashSolidIcon} label="Удалить" onPress={onDelete} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  actions: { gap: SPACE.md },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.sm },
});
