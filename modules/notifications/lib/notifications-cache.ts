import type { QueryClient } from '@tanstack/react-query';

import {
  type AppNotification,
  getNotificationsGetNotificationsQueryKey,
  getNotificationsGetUnreadCountQueryKey,
  type UnreadCountResponse,
} from '@/shared/api/generated/endpoints/notifications/notifications';
import { updatePagedLists } from '@/shared/api/update-paged-lists';

const updateFeeds = (
  client: QueryClient,
  update: (notifications: AppNotification[]) => AppNotification[],
) => updatePagedLists(client, getNotificationsGetNotificationsQueryKey(), 'items', update);

export const refreshUnreadCount = (client: QueryClient): Promise<void> =>
  client.invalidateQueries({ queryKey: getNotificationsGetUnreadCountQueryKey() });

/** A load that began before the change would bring the old count back, so it begins again. */
function updateUnreadCount(client: QueryClient, update: (count: number) => number): void {
  const queryKey = getNotificationsGetUnreadCountQueryKey();
  client.setQueryData<UnreadCountResponse>(
    queryKey,
    (answer) => answer && { ...answer, data: { count: update(answer.data.count) } },
  );
  if (client.isFetching({ queryKey })) void refreshUnreadCount(client);
}

/** They stay in the feed of unread ones, drawn as read, until it loads again. */
export const markFeedNotificationsRead = (
  client: QueryClient,
  isRead: (notification: AppNotification) => boolean,
) =>
  updateFeeds(client, (notifications) =>
    notifications.map((notification) =>
      isRead(notification) ? { ...notification, isRead: true } : notification,
    ),
  );

export const removeFeedNotification = (client: QueryClient, id: string) =>
  updateFeeds(client, (notifications) => notifications.filter((other) => other.id !== id));

const decreaseUnreadCount = (client: QueryClient) =>
  updateUnreadCount(client, (count) => Math.max(0, count - 1));

export const clearUnreadCount = (client: QueryClient) => updateUnreadCount(client, () => 0);

/** Answering its request reads a notification too: whichever ends last must not lower the count again. */
export function markNotificationRead(client: QueryClient, id: string): void {
  let wasUnread = false;
  markFeedNotificationsRead(client, (other) => {
    if (other.id !== id) return false;
    wasUnread ||= !other.isRead;
    return true;
  });
  if (wasUnread) decreaseUnreadCount(client);
  else void refreshUnreadCount(client);
}
