/*
 * Pins the wording of relative times at the edges of their units, and the reading of one instant
 * in two zones.
 */
import { formatRelativeTime } from '@/shared/lib/format-relative-time';
import { formatZonedTime, getZonedWeekday, toZonedIsoDay } from '@/shared/lib/zoned-date';

const now = new Date('2026-03-09T12:00:00Z');

// Pairs such as 3599 and 3600 stand on both sides of a unit's edge; -300 lies five minutes after
// `now`, and seven full days give a date.
it.each([
  [-300, 'только что'],
  [59.9, 'только что'],
  [60, '1 мин назад'],
  [3599, '59 мин назад'],
  [3600, '1 ч назад'],
  [86_399, '23 ч назад'],
  [86_400, '1 дн назад'],
  [604_799, '6 дн назад'],
  [604_800, expect.stringMatching(/^2 мар\S* 2026/)],
])('%p seconds ago', (seconds, text) => {
  const time = new Date(now.getTime() - seconds * 1000).toISOString();
  expect(formatRelativeTime(time, now)).toEqual(text);
});

it.each(['', 'вчера'])('%p is no time', (time) => {
  expect(formatRelativeTime(time, now)).toBe('');
});

it('an instant is read by the calendar and the clock of its zone', () => {
  // Sunday evening in London is Monday in Moscow.
  const instant = new Date('2026-03-08T21:05:00Z');
  const read = (zone: string) => [
    toZonedIsoDay(instant, zone),
    getZonedWeekday(instant, zone),
    formatZonedTime(instant, zone),
  ];
  expect(read('Europe/London')).toEqual(['2026-03-08', 0, '21:05']);
  // Three hours ahead of UTC, 21:05 becomes 00:05; weekdays count from 0 for Sunday.
  expect(read('Europe/Moscow')).toEqual(['2026-03-09', 1, '00:05']);
});
