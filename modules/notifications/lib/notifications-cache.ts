import type { QueryClient } from '@tanstack/react-query';

import {
  type AppNotification,
  getNotificationsGetNotificationsQueryKey,
  getNotificationsGetUnreadCountQueryKey,
  type UnreadCountResponse,
} from '@/shared/api/generated/endpoints/notifications/notifications';
import { listCachedRecords, patchRecords } from '@/shared/api/patch-records';

const FEEDS = { queryKey: getNotificationsGetNotificationsQueryKey() };

const listCached = (client: QueryClient) =>
  listCachedRecords<AppNotification>(client, FEEDS, 'items');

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
const markRead = (client: QueryClient, ids: ReadonlySet<string>) =>
  patchRecords<AppNotification>(client, FEEDS, 'items', (notification) =>
    ids.has(notification.id) ? { ...notification, isRead: true } : notification,
  );

export const removeFeedNotification = (client: QueryClient, id: string) =>
  patchRecords<AppNotification>(client, FEEDS, 'items', (notification) =>
    notification.id === id ? null : notification,
  );

const decreaseUnreadCount = (client: QueryClient) =>
  updateUnreadCount(client, (count) => Math.max(0, count - 1));

/** A load that is under way may bring others, read or not: it begins again. */
export function markAllNotificationsRead(client: QueryClient): void {
  markRead(client, new Set(listCached(client).map(({ id }) => id)));
  if (client.isFetching(FEEDS)) void client.invalidateQueries(FEEDS);
  updateUnreadCount(client, () => 0);
}

/** Answering its request reads a notification too: whichever ends last must not lower the count again. */
export function markNotificationRead(client: QueryClient, id: string): void {
  const wasUnread = listCached(client).some((other) => other.id === id && !other.isRead);
  markRead(client, new Set([id]));
  if (wasUnread) decreaseUnreadCount(client);
  else void refreshUnreadCount(client);
}
