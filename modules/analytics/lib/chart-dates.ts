import { toDay } from '@/modules/analytics/lib/daily-series';
import { formatDate } from '@/shared/lib/read-date';

/** Days are calendar days: the device's time zone never shifts them. */
const makeFormat = (options: Intl.DateTimeFormatOptions) => {
  const { format } = new Intl.DateTimeFormat('ru-RU', { ...options, timeZone: 'UTC' });
  return (day: string): string => formatDate(toDay(day), format).replace(/\sг\.$/, '');
};

/** "5 мая" */
export const formatShortDay = makeFormat({ day: 'numeric', month: 'short' });

/** "май 2026" */
export const formatMonthYear = makeFormat({ month: 'short', year: 'numeric' });

/** "5 мая 2026" */
export const formatLongDay = makeFormat({ day: 'numeric', month: 'long', year: 'numeric' });

const formatDayWithYear = makeFormat({ day: 'numeric', month: 'short', year: 'numeric' });

export function formatDayRange(
  start: string,
  end: string,
  { withYear }: { withYear: boolean },
): string {
  if (start === end) return formatLongDay(start);
  return [start, end].map(withYear ? formatDayWithYear : formatShortDay).join(' — ');
}
