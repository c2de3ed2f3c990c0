/*
 * Pins down the Russian wording of days, months and ranges.
 */
import {
  formatDayRange,
  formatMonthYear,
  formatShortDay,
} from '@/modules/analytics/lib/chart-dates';

it('days are written as the server names them, without the word for a year', () => {
  // The day is the written one: in zones from UTC+4 on, this moment already falls on 6 May.
  expect(formatShortDay('2026-05-05T23:30:00+03:00')).toBe('5 мая');
  expect(formatShortDay('2026-08-01')).toBe('1 авг.');
  expect(formatMonthYear('2026-03-01')).toBe('март 2026');
  expect(formatDayRange('2026-05-05', '2026-05-05', { withYear: false })).toBe('5 мая 2026');
  expect(formatDayRange('2026-05-05', '2026-05-11', { withYear: false })).toBe('5 мая — 11 мая');
  expect(formatDayRange('2025-12-30', '2026-01-05', { withYear: true })).toBe(
    '30 дек. 2025 — 5 янв. 2026',
  );
});
