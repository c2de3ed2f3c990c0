/*
 * Turns the server's dated values into one value per calendar day and compares the last seven days
 * with the seven before. `fillMissingDays` cuts dates to their day, lists the range up to the
 * latest report and puts 0 in the gaps. `summarizeLastWeek` goes by position alone, so it needs
 * such a gapless list in ascending order.
 */
import type { AnalyticsDateRange } from '@/shared/api/generated/endpoints/advanced-analytics/advanced-analytics';
import { readDate } from '@/shared/lib/read-date';

export type DayValue = { date: string; value: number };

/** The last seven days beside the seven before them. */
export type Trend = { direction: 'up' | 'down' | 'flat'; percent: number };

export type LastWeekSummary = { total: number; trend: Trend | null };

const DAY_MS = 24 * 60 * 60 * 1000;
const WEEK = 7;

/** The calendar day that a server's date begins with, or an empty text. */
export const toDay = (date: unknown): string => /^\d{4}-\d{2}-\d{2}/.exec(String(date))?.[0] ?? '';

export const sum = (values: readonly number[]): number =>
  values.reduce((total, value) => total + value, 0);

export function listRangeDays({ start, end }: AnalyticsDateRange): string[] {
  const first = readDate(toDay(start));
  const last = readDate(toDay(end));
  if (!first || !last || last < first) return [];
  // Both ends count: 1 to 30 March is 29 days apart, which makes 30.
  const count = Math.round((last.getTime() - first.getTime()) / DAY_MS) + 1;
  return Array.from({ length: count }, (_, index) =>
    toDay(new Date(first.getTime() + index * DAY_MS).toISOString()),
  );
}

/** What comes after the latest of the dates isn't known yet. */
export function listReportedDays(range: AnalyticsDateRange, dates: readonly string[]): string[] {
  // Days written as YYYY-MM-DD sort as text in calendar order, so no parsing is needed to find the
  // latest.
  const latest = dates.map(toDay).reduce((one, other) => (other > one ? other : one), '');
  return listRangeDays(range).filter((day) => day <= latest);
}

export function fillMissingDays(
  points: readonly DayValue[],
  range: AnalyticsDateRange,
): DayValue[] {
  // Two points of the same day aren't added up: the later one in the list replaces the earlier.
  const values = new Map(points.map(({ date, value }) => [toDay(date), value]));
  return listReportedDays(range, [...values.keys()]).map((date) => ({
    date,
    value: values.get(date) ?? 0,
  }));
}

export function summarizeLastWeek(days: readonly DayValue[]): LastWeekSummary {
  const values = days.map(({ value }) => value);
  const total = sum(values.slice(-WEEK));
  // With 10 days this holds only 3 values, which is why its length is checked before comparing.
  const previousWeek = values.slice(-2 * WEEK, -WEEK);
  const previous = sum(previousWeek);
  if (previousWeek.length < WEEK || !(previous > 0)) return { total, trend: null };

  // 150 after 100 gives 50. Halves round upwards, so +0.5 becomes 1 while −0.5 becomes zero and
  // counts as flat.
  const change = Math.round(((total - previous) / previous) * 100);
  const direction = change > 0 ? 'up' : change < 0 ? 'down' : 'flat';
  return { total, trend: { direction, percent: Math.abs(change) } };
}

const SIGN = { up: '+', down: '−', flat: '' } as const;

export const formatTrend = ({ direction, percent }: Trend): string =>
  `${SIGN[direction]}${direction === 'flat' ? 0 : percent}%`;
