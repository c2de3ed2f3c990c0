/*
 * Lists the actions for one direct conversation in a bottom sheet. The sheet changes nothing
 * itself: flags from the caller pick the labels and icons, and each press goes through choose to
 * one of the caller's handlers. Choose and the sheet share one transition, which is also given
 * onClose, so a new item should go through choose like the others.
 */
import { StyleSheet, View } from 'react-native';

import { usePalette } from '@/shared/theme/appearance';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { BottomSheet, SHEET_CONTENT_INSET } from '@/shared/ui/bottom-sheet';
import { ArchiveSolidIcon } from '@/shared/ui/icons/archive-solid-icon';
import { BellSlashSolidIcon } from '@/shared/ui/icons/bell-slash-solid-icon';
import { BellSolidIcon } from '@/shared/ui/icons/bell-solid-icon';
import { TrashSolidIcon } from '@/shared/ui/icons/trash-solid-icon';
import { SheetMenuItem } from '@/shared/ui/sheet-menu-item';
import { useMenuChoice } from '@/shared/ui/use-menu-choice';
import { useOverlayTransition } from '@/shared/ui/use-overlay-transition';

type DirectChatMenuSheetProps = {
  title: string;
  /**
   * Turns the archive item around: true offers "Вернуть из архива", false offers "В архив".
   */
  isArchived: boolean;
  /**
   * The setting of this conversation alone. The item names what a press will do, not how things
   * stand: when true, it shows the crossed-out bell and "Отключить уведомления".
   */
  areNotificationsEnabled: boolean;
  /** The user has switched off the notifications of all direct messages. */
  isDirectMuted: boolean;
  onToggleNotifications: () => void;
  onEnableDirect: () => void;
  onToggleArchive: () => void;
  onDelete: () => void;
  onClose: () => void;
};

/**
 * The two notification settings are separate. When all direct messages are muted, a note and an
 * item for switching them on come first, and the conversation's own switch still stands below,
 * since turning one on doesn't stand for the other.
 */
export function DirectChatMenuSheet({
  title,
  isArchived,
  areNotificationsEnabled,
  isDirectMuted,
  onToggleNotifications,
  onEnableDirect,
  onToggleArchive,
  onDelete,
  onClose,
}: DirectChatMenuSheetProps) {
  const palette = usePalette();
  const transition = useOverlayTransition({ isVisible: true, onClose });
  // The colours shared by the ordinary items. Deletion takes the danger colours instead, so it
  // stands apart from them.
  const plain = { color: palette.textPrimary, fill: palette.neutralFill };

  const choose = useMenuChoice(transition);

  return (
    <BottomSheet isMenu transition={transition} title={title}>
      <View style={styles.items}>
        {isDirectMuted ? (
          <>
            <AppText variant="caption" tone="tertiary" style={styles.note}>
              Общие уведомления директа выключены.
            </AppText>
            <SheetMenuItem
              {...plain}
              icon={BellSolidIcon}
              label="Включить для всего директа"
              onPress={() => choose(onEnableDirect)}
            />
          </>
        ) : null}
        <SheetMenuItem
          {...plain}
          icon={areNotificationsEnabled ? BellSlashSolidIcon : BellSolidIcon}
          label={areNotificationsEnabled ? 'Отключить уведомления' : 'Включить уведомления'}
          onPress={() => choose(onToggleNotifications)}
        />
        <SheetMenuItem
          {...plain}
          icon={ArchiveSolidIcon}
          label={isArchived ? 'Вернуть из архива' : 'В архив'}
          onPress={() => choose(onToggleArchive)}
        />
        <SheetMenuItem
          color={palette.danger}
          fill={palette.dangerTint}
          icon={TrashSolidIcon}
          label="Удалить диалог"
          onPress={() => choose(onDelete)}
        />
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  items: { gap: SPACE.xs },
  note: { paddingHorizontal: SHEET_CONTENT_INSET, paddingBottom: SPACE.xs },
});
