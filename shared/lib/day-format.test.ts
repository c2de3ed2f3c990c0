/*
 * Compares the handwritten Russian month names with those that Intl gives where the test runs,
 * using the fifth day of every month of 2026.
 */
import { formatDay, formatMonth, getMonthName } from '@/shared/lib/day-format';

it('all months read as the platform writes them', () => {
  const days = Array.from({ length: 12 }, (_, month) => new Date(2026, month, 5));
  const write = (month: 'short' | 'long') =>
    days.map(new Intl.DateTimeFormat('ru-RU', { day: 'numeric', month }).format);
  expect(days.map((day) => formatDay(day, 'short'))).toEqual(write('short'));
  expect(days.map((day) => formatDay(day, 'full'))).toEqual(write('long'));
  expect(days.map((day) => formatDay(day, 'brief', 'marked'))[7]).toBe('5 авг 2026 г.');

  // Without a day the names take another form, "август" instead of "августа". The lists for it
  // have no dots, so the platform's closing dot is cut off first.
  const writeMonth = (month: 'short' | 'long') =>
    days
      .map(new Intl.DateTimeFormat('ru-RU', { month }).format)
      .map((name) => name.replace(/\.$/, ''));
  expect(days.map((day) => getMonthName(day, 'brief'))).toEqual(writeMonth('short'));
  expect(days.map((day) => getMonthName(day, 'full').toLowerCase())).toEqual(writeMonth('long'));
  expect(formatMonth(days[7]!)).toBe('Август 2026');
});
