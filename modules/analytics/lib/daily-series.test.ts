/*
 * Checks how reported days become a gapless list and how the last two weeks become a trend, with
 * fixed dates so that the current day plays no part.
 */
import {
  fillMissingDays,
  formatTrend,
  listRangeDays,
  summarizeLastWeek,
} from '@/modules/analytics/lib/daily-series';

const MARCH = { start: '2024-03-01T00:00:00Z', end: '2024-03-30' };

it('gaps are 0, and days after the last reported one are not known yet', () => {
  // The points are out of order and one carries a time; only its date part counts. Twenty days
  // remain of thirty, since the latest report is from the 20th.
  const days = fillMissingDays(
    [
      { date: '2024-03-20', value: 4 },
      { date: '2024-03-05T21:30:00Z', value: 10 },
    ],
    MARCH,
  );
  expect(days).toHaveLength(20);
  expect(days.filter(({ value }) => value > 0)).toEqual([
    { date: '2024-03-05', value: 10 },
    { date: '2024-03-20', value: 4 },
  ]);
});

it.each([
  { start: '2024-03-02', end: '2024-03-01' },
  { start: 'скоро', end: '2024-03-01' },
])('a range from $start to $end has no days', (range) => {
  expect(listRangeDays(range)).toEqual([]);
});

it.each([
  { week: 150, before: 100, trend: '+50%' },
  { week: 50, before: 100, trend: '−50%' },
  { week: 199, before: 200, trend: '0%' },
  { week: 201, before: 200, trend: '+1%' },
  { week: 7, before: 0, trend: null },
])('$week after $before is shown as $trend', ({ week, before, trend }) => {
  // Each value sits on the first day of its seven, so a window shifted by one day would miss it.
  // Dropping the first day leaves 13, too few for a comparison.
  const days = [before, 0, 0, 0, 0, 0, 0, week, 0, 0, 0, 0, 0, 0].map((value) => ({
    date: '',
    value,
  }));
  const summary = summarizeLastWeek(days);
  expect(summary.total).toBe(week);
  expect(summary.trend && formatTrend(summary.trend)).toBe(trend);
  expect(summarizeLastWeek(days.slice(1)).trend).toBeNull();
});
