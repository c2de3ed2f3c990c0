/*
 * Puts the notifications section together: filter tabs, the list, a header button for reading
 * everything, and a menu for one notification. The filter chosen in the tabs selects the feed,
 * which is then passed down to the list. The same commands serve the rows and the menu, so both
 * routes act alike.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { CabinetScreen } from '@/modules/cabinet/components/cabinet-screen';
import { MarkAllAsReadButton } from '@/modules/notifications/components/mark-all-as-read-button';
import { NotificationFilterTabs } from '@/modules/notifications/components/notification-filter-tabs';
import { NotificationMenuSheet } from '@/modules/notifications/components/notification-menu-sheet';
import { NotificationsList } from '@/modules/notifications/components/notifications-list';
import { getNotificationTarget } from '@/modules/notifications/lib/notification-target';
import { refreshSubject } from '@/modules/notifications/lib/refresh-subject';
import { useNotificationActions } from '@/modules/notifications/lib/use-notification-actions';
import {
  type NotificationFilter,
  useNotificationsFeed,
} from '@/modules/notifications/lib/use-notifications-feed';
import { useUnreadNotificationsCount } from '@/modules/notifications/lib/use-unread-notifications-count';
import type { AppNotification } from '@/shared/api/generated/endpoints/notifications/notifications';
import { useOpenInTab } from '@/shared/navigation/use-focus-layer';
import { PAGE_GUTTER } from '@/shared/theme/tokens';

export function NotificationsScreen() {
  const [filter, setFilter] = useState<NotificationFilter>('all');
  // Holds the notification object as it was when the menu was asked for, and null while no menu is
  // open. Later changes to the feed do not alter what an open menu shows.
  const [chosen, setChosen] = useState<AppNotification | null>(null);
  const feed = useNotificationsFeed(filter);
  // Drives both the tab's count and the header button, which disappears at zero.
  const unreadCount = useUnreadNotificationsCount();
  const { markAsRead, markAllAsRead, isMarkingAllAsRead, remove } = useNotificationActions();
  const openInTab = useOpenInTab();
  const queryClient = useQueryClient();

  const open = (notification: AppNotification) => {
    // Comes before the target check, so a press also marks notifications that lead nowhere as
    // read.
    markAsRead(notification);
    const target = getNotificationTarget(notification);
    if (!target) return;
    // Reached only when there is a screen to show, and called before navigating to it.
    refreshSubject(queryClient, notification);
    openInTab(target.href);
  };

  // `setChosen` itself serves as the `showMenu` command, and clearing the choice in `onClose` is
  // what unmounts the sheet.
  return (
    <CabinetScreen
      title="Уведомления"
      isSectionHeader
      gutter={PAGE_GUTTER}
      headerActions={
        unreadCount > 0 ? (
          <MarkAllAsReadButton isLoading={isMarkingAllAsRead} onPress={markAllAsRead} />
        ) : null
      }
    >
      <NotificationFilterTabs filter={filter} unreadCount={unreadCount} onChange={setFilter} />
      <NotificationsList
        feed={feed}
        filter={filter}
        rowActions={{ open, showMenu: setChosen, markAsRead, remove }}
      />
      {chosen && (
        <NotificationMenuSheet
          notification={chosen}
          onMarkAsRead={markAsRead}
          onRemove={remove}
          onClose={() => setChosen(null)}
        />
      )}
    </CabinetScreen>
  );
}
