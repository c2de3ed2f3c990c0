/*
 * Shows the menu of one notification: its message on top, then the commands that apply to it. The
 * caller mounts the sheet to open it and supplies the commands, while the overlay transition
 * handles the closing and is the one given `onClose`.
 */
import { View } from 'react-native';

import type { AppNotification } from '@/shared/api/generated/endpoints/notifications/notifications';
import { usePalette } from '@/shared/theme/appearance';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { BottomSheet, SHEET_CONTENT_INSET } from '@/shared/ui/bottom-sheet';
import { CheckSolidIcon } from '@/shared/ui/icons/check-solid-icon';
import { TrashSolidIcon } from '@/shared/ui/icons/trash-solid-icon';
import { SheetMenuItem } from '@/shared/ui/sheet-menu-item';
import { useOverlayTransition } from '@/shared/ui/use-overlay-transition';

type NotificationMenuSheetProps = {
  notification: AppNotification;
  onMarkAsRead: (notification: AppNotification) => void;
  onRemove: (notification: AppNotification) => void;
  onClose: () => void;
};

export function NotificationMenuSheet({
  notification,
  onMarkAsRead,
  onRemove,
  onClose,
}: NotificationMenuSheetProps) {
  const styles = useThemedStyles();
  const palette = usePalette();
  // Visible from the first render on, because mounting is what opens the sheet. `onClose` is where
  // the caller unmounts it, so nothing here calls it directly.
  const transition = useOverlayTransition({ isVisible: true, onClose });

  // Builds the press handler of a menu item, binding the command to the notification the sheet was
  // opened for.
  const choose = (act: (notification: AppNotification) => void) => () => {
    // Closing starts before the command and does not depend on its outcome, so a slow or failed
    // request cannot hold the sheet open.
    transition.dismiss();
    act(notification);
  };

  // A read notification gets no item for marking it as read, which leaves deletion as its only
  // command.
  return (
    <BottomSheet isMenu transition={transition}>
      <View style={styles.subject}>
        <AppText variant="callout" tone="secondary" numberOfLines={2}>
          {notification.message}
        </AppText>
      </View>
      <View style={styles.items}>
        {notification.isRead ? null : (
          <SheetMenuItem
            icon={CheckSolidIcon}
            label="Отметить прочитанным"
            color={palette.textPrimary}
            fill={palette.neutralFill}
            onPress={choose(onMarkAsRead)}
          />
        )}
        <SheetMenuItem
          icon={TrashSolidIcon}
          label="Удалить"
          color={palette.danger}
          fill={palette.dangerTint}
          onPress={choose(onRemove)}
        />
      </View>
    </BottomSheet>
  );
}

const useThemedStyles = createThemedStyles((palette) => ({
  subject: {
    marginBottom: SPACE.sm,
    paddingHorizontal: SHEET_CONTENT_INSET,
    paddingBottom: SPACE.md,
    borderBottomWidth: 1,
    borderBottomColor: palette.divider,
  },
  items: { gap: SPACE.xs },
}));
