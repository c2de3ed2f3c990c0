import { readDate } from '@/shared/lib/read-date';

const MINUTE = 60;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;
const WEEK = 7 * DAY;

const dateFormat = new Intl.DateTimeFormat('ru-RU', {
  day: 'numeric',
  month: 'short',
  year: 'numeric',
});

export function formatRelativeTime(time: string, now: Date): string {
  const date = readDate(time);
  if (!date) return '';

  const elapsed = (now.getTime() - date.getTime()) / 1000;
  if (elapsed < MINUTE) return 'только что';
  if (elapsed < HOUR) return `${Math.floor(elapsed / MINUTE)} мин назад`;
  if (elapsed < DAY) return `${Math.floor(elapsed / HOUR)} ч назад`;
  if (elapsed < WEEK) return `${Math.floor(elapsed / DAY)} дн назад`;
  return dateFormat.format(date);
}
