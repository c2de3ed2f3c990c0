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

const updateUnreadCount = (client: QueryClient, update: (count: number) => number) =>
  client.setQueryData<UnreadCountResponse>(
    getNotificationsGetUnreadCountQueryKey(),
    (answer) => answer && { ...answer, data: { count: update(answer.data.count) } },
  );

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

export const decreaseUnreadCount = (client: QueryClient) =>
  updateUnreadCount(client, (count) => Math.max(0, count - 1));

export const clearUnreadCount = (client: QueryClient) => updateUnreadCount(client, () => 0);

export const refreshUnreadCount = (client: QueryClient): Promise<void> =>
  client.invalidateQueries({ queryKey: getNotificationsGetUnreadCountQueryKey() });
