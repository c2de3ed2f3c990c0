/*
 * Marks one notification as read, marks all of them, or deletes one, each as a command that sends
 * its request before it edits the cached feeds. The requests go through one wrapper that, on
 * failure, has the lists and the count fetched again and passes the error on. The edits themselves
 * are left to the cache helpers, which the answer to a release request uses too.
 */
import { useQueryClient } from '@tanstack/react-query';

import {
  markAllNotificationsRead,
  markNotificationRead,
  removeFeedNotification,
} from '@/modules/notifications/lib/notifications-cache';
import { refreshNotifications } from '@/modules/notifications/lib/refresh-notifications';
import {
  type AppNotification,
  getNotificationsGetUnreadCountQueryKey,
  notificationsDeleteNotification,
  notificationsMarkAllAsRead,
  notificationsMarkAsRead,
} from '@/shared/api/generated/endpoints/notifications/notifications';
import { startCommand } from '@/shared/lib/command';
import { toDeletion } from '@/shared/lib/deletion';
import { useCommand } from '@/shared/lib/use-command';

export const ACTION_FAILED = 'Не получилось. Попробуйте ещё раз';

/**
 * Reading and deleting one notification share a subject, such as ['notification', '7'].
 */
const getSubject = (id: string) => ['notification', id];

/** The lists and the count change only once the server has agreed. */
export function useNotificationActions() {
  const client = useQueryClient();

  const follow = (request: Promise<unknown>) =>
    request.catch((error: unknown) => {
      // Somebody else may have read or deleted it, or the server did as asked and its answer was lost.
      refreshNotifications(client);
      // Thrown again so that send rejects: the awaits below then stop before they touch the cache.
      throw error;
    });

  const markAll = useCommand({
    subject: getSubject('all'),
    name: 'read',
    send: async (_: void, run) => {
      await follow(notificationsMarkAllAsRead(run));
      markAllNotificationsRead(client);
    },
    // More may have come since the server marked them.
    reads: [getNotificationsGetUnreadCountQueryKey()],
    texts: { failed: ACTION_FAILED },
  });

  return {
    markAsRead: ({ id, isRead }: AppNotification) => {
      // One already read sends no request and leaves the count alone.
      if (isRead) return;
      startCommand(
        client,
        {
          subject: getSubject(id),
          name: 'read',
          send: async (_, run) => {
            await follow(notificationsMarkAsRead(id, run));
            // Takes one off the count if a cached feed still holds the item as unread, and
            // otherwise fetches the count again.
            markNotificationRead(client, id);
          },
          texts: { failed: ACTION_FAILED },
        },
        undefined,
      );
    },
    markAllAsRead: () => markAll.run(),
    isMarkingAllAsRead: markAll.isRunning,
    remove: ({ id }: AppNotification) => {
      startCommand(
        client,
        {
          subject: getSubject(id),
          name: 'delete',
          ...toDeletion(
            (_, run) => follow(notificationsDeleteNotification(id, run)),
            () => removeFeedNotification(client, id),
          ),
          reads: [getNotificationsGetUnreadCountQueryKey()],
          texts: { failed: ACTION_FAILED },
        },
        undefined,
      );
    },
  };
}
