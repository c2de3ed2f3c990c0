/*
 * Sorts notifications into day groups and words the time shown on each. Both work with local
 * calendar days, not with spans of 24 hours, by comparing the midnights at which the days start.
 */
import type { AppNotification } from '@/shared/api/generated/endpoints/notifications/notifications';
import { formatNearDay } from '@/shared/lib/day-format';
import type { RowGroup } from '@/shared/lib/grouped-rows';
import { formatDate, readDate } from '@/shared/lib/read-date';

const DAY_MS = 86400000;

/** The groups in their order, each with the most days that may lie between its notifications and today. */
const GROUPS = [
  { key: 'today', title: 'Сегодня', days: 0 },
  { key: 'yesterday', title: 'Вчера', days: 1 },
  { key: 'week', title: 'На этой неделе', days: 6 },
  { key: 'earlier', title: 'Ранее', days: Infinity },
] as const;

const getDayStart = (date: Date) =>
  new Date(date.getFullYear(), date.getMonth(), date.getDate()).getTime();

/** Rounded, because a change of the clocks makes a day an hour longer or shorter. */
function countDaysAgo(createdDate: string, today: number): number {
  const date = readDate(createdDate);
  // After a 25-hour day, yesterday's midnight is 25 / 24 ≈ 1.04 days back; unrounded, that exceeds
  // 1 and would land in the week group. An unreadable date counts as infinitely old.
  return date ? Math.round((today - getDayStart(date)) / DAY_MS) : Infinity;
}

export function groupNotificationsByDay(
  notifications: readonly AppNotification[],
  now = new Date(),
): RowGroup<AppNotification>[] {
  const today = getDayStart(now);
  const groups = GROUPS.map(({ key, title }): RowGroup<AppNotification> => {
    return { key, title, data: [] };
  });
  for (const notification of notifications) {
    const daysAgo = countDaysAgo(notification.createdDate, today);
    // Takes the first group whose limit is not exceeded, so the limits must stay in rising order.
    // Three days ago fails 0 and 1 and stops at 6. A future date gives a negative count and goes
    // to today, and infinity still fits the last group.
    groups[GROUPS.findIndex(({ days }) => daysAgo <= days)]?.data.push(notification);
  }
  // Days without notifications get no title. Within a group the incoming order is kept.
  return groups.filter(({ data }) => data.length > 0);
}

const TIME = new Intl.DateTimeFormat('ru-RU', { hour: '2-digit', minute: '2-digit' });

export const formatNotificationTime = (createdDate: string, now = new Date()): string =>
  formatDate(createdDate, (date) =>
    getDayStart(date) === getDayStart(now)
      ? TIME.format(date)
      : formatNearDay(date, now, 'short', 'marked'),
  );
