/*
 * Words the age of a moment in the largest unit that it fills, and names the day from one week on.
 * A time that can't be read yields an empty text.
 */
import { formatDay } from '@/shared/lib/day-format';
import { readDate } from '@/shared/lib/read-date';

const MINUTE = 60;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;
const WEEK = 7 * DAY;

export function formatRelativeTime(time: string, now: Date): string {
  const date = readDate(time);
  if (!date) return '';

  const elapsed = (now.getTime() - date.getTime()) / 1000;
  // A time ahead of `now` has a negative age and ends here too.
  if (elapsed < MINUTE) return 'только что';
  if (elapsed < HOUR) return `${Math.floor(elapsed / MINUTE)} мин назад`;
  if (elapsed < DAY) return `${Math.floor(elapsed / HOUR)} ч назад`;
  if (elapsed < WEEK) return `${Math.floor(elapsed / DAY)} дн назад`;
  return formatDay(date, 'short', 'marked');
}
