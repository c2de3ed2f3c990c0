/*
 * Writes days for the charts in Russian. Each formatter first cuts its input down to the plain day
 * with `toDay`, so a timestamp gives the same text as its date; ranges are put together from the
 * same formatters.
 */
import { toDay } from '@/modules/analytics/lib/daily-series';
import { formatDay, formatIsoDay } from '@/shared/lib/day-format';

const MONTH_OF_YEAR = new Intl.DateTimeFormat('ru-RU', { month: 'short', year: 'numeric' });

/** "5 мая" */
export const formatShortDay = (day: string): string =>
  formatIsoDay(toDay(day), (date) => formatDay(date, 'short'));

/** "май 2026" */
export const formatMonthYear = (day: string): string =>
  formatIsoDay(toDay(day), MONTH_OF_YEAR.format).replace(/\sг\.$/, '');

/** "5 мая 2026" */
export const formatLongDay = (day: string): string =>
  formatIsoDay(toDay(day), (date) => formatDay(date, 'full', 'plain'));

const formatDayWithYear = (day: string) =>
  formatIsoDay(toDay(day), (date) => formatDay(date, 'short', 'plain'));

export function formatDayRange(
  start: string,
  end: string,
  { withYear }: { withYear: boolean },
): string {
  // A single day has its year in any case, whatever `withYear` says.
  if (start === end) return formatLongDay(start);
  return [start, end].map(withYear ? formatDayWithYear : formatShortDay).join(' — ');
}
