/*
 * Pins down the edges of schedule times: the rounding of the suggested time, the first and last
 * moment that is accepted, and the separate changes of day and hour. Dates are built from local
 * parts, so the expectations hold in whatever time zone the tests run.
 */
import {
  formatScheduleDay,
  formatScheduleTime,
  getDefaultScheduleTime,
  getScheduleTimeProblem,
  moveToClockTime,
  moveToDay,
} from '@/modules/post-composer/lib/schedule-time';

/**
 * Months count from zero: this is 3 March 2026.
 */
const NOON = new Date(2026, 2, 3, 12);

it.each([
  [0, 13, 0],
  [1, 13, 5],
  [57.5 * 60000, 14, 0],
])('%d ms after noon a post waits until %d:%d', (delay, hours, minutes) => {
  const now = new Date(NOON.getTime() + delay);
  expect(getDefaultScheduleTime(now)).toEqual(new Date(2026, 2, 3, hours, minutes));
});

const TOO_SOON = 'Выберите время хотя бы на минуту позже текущего';
const TOO_LATE = 'Запланировать можно не дальше чем на 30 дней вперёд';

// Both limits are inclusive: exactly one minute and exactly 30 days ahead pass, a millisecond
// beyond either fails.
it.each([
  [59999, TOO_SOON],
  [60000, null],
  [30 * 86400000, null],
  [30 * 86400000 + 1, TOO_LATE],
])('%d ms ahead: %s', (lead, problem) => {
  expect(getScheduleTimeProblem(new Date(NOON.getTime() + lead), NOON)).toBe(problem);
});

it('the day and the hour are changed apart, to the minute', () => {
  const time = new Date(2026, 2, 3, 14, 35, 20, 5);
  const earlier = moveToClockTime(time, new Date(2020, 0, 1, 9, 7, 59));
  expect(earlier).toEqual(new Date(2026, 2, 3, 9, 7));
  expect(moveToDay(earlier, '2026-03-05')).toEqual(new Date(2026, 2, 5, 9, 7));
});

it('a time names its year when that is another one', () => {
  expect(formatScheduleTime(new Date(2026, 7, 1, 7, 5), NOON)).toBe('1 авг., 07:05');
  expect(formatScheduleTime(new Date(2027, 0, 2, 17, 45), NOON)).toBe('2 янв. 2027 г., 17:45');
  expect(formatScheduleDay(NOON)).toBe('вт, 03.03.2026');
});
