/*
 * Defines the rows of a flat list in which day titles and notifications stand side by side.
 */
import { groupNotificationsByDay } from '@/modules/notifications/lib/notification-days';
import type { AppNotification } from '@/shared/api/generated/endpoints/notifications/notifications';

/**
 * Check `kind` before reading further: `title` exists only on title rows, `notification` and
 * `isLast` only on the others. `isFirst` is on both, but means the first title of the list in one
 * and the first row of its day in the other.
 */
export type NotificationListRow = { key: string; isFirst: boolean } & (
  | { kind: 'title'; title: string }
  | { kind: 'notification'; notification: AppNotification; isLast: boolean }
);

/** Days and their notifications as rows of one list: a day may hold hundreds. */
export const listNotificationRows = (
  notifications: readonly AppNotification[],
): NotificationListRow[] =>
  groupNotificationsByDay(notifications).flatMap((group, place) => [
    { kind: 'title', key: group.key, title: group.title, isFirst: place === 0 },
    ...group.notifications.map((notification, index) => ({
      kind: 'notification' as const,
      key: notification.id,
      notification,
      isFirst: index === 0,
      isLast: index === group.notifications.length - 1,
    })),
  ]);
