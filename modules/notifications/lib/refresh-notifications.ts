import type { QueryClient } from '@tanstack/react-query';

import {
  getNotificationsGetNotificationsQueryKey,
  getNotificationsGetUnreadCountQueryKey,
} from '@/shared/api/generated/endpoints/notifications/notifications';

/** The lists and the unread count are fetched again: at once where they are on screen. */
export function refreshNotifications(queryClient: QueryClient): void {
  void queryClient.invalidateQueries({ queryKey: getNotificationsGetNotificationsQueryKey() });
  void queryClient.invalidateQueries({ queryKey: getNotificationsGetUnreadCountQueryKey() });
}
