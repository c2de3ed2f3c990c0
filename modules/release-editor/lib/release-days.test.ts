/*
 * Checks the calendar rules of a release: which days can be picked, which are proposed and how
 * days are read and written. Today is passed in as a text wherever a rule depends on it, so the
 * results don't change with the date of the run. The rows sit on the edges of each limit, where a
 * day more or less changes the answer.
 */
import {
  canOpenPresave,
  fitPresaveToReleaseDay,
  formatLongDay,
  formatReleaseDay,
  getDefaultPresaveDay,
  getRecommendedReleaseDay,
  isPresaveDaySelectable,
  isReleaseDaySelectable,
  parseIsoDay,
  readIsoDay,
  shiftIsoDay,
  toIsoDay,
} from '@/modules/release-editor/lib/release-days';

// Three weeks on, then forward to a Friday. 1 May gives Thursday the 22nd and moves one day; 2 May
// lands on Friday the 23rd and stays; 3 May lands on Saturday and waits six days.
it.each([
  ['2025-05-01', '2025-05-23'],
  ['2025-05-02', '2025-05-23'],
  ['2025-05-03', '2025-05-30'],
  ['2025-12-20', '2026-01-16'],
])('on %s recommends %s', (today, day) => {
  expect(getRecommendedReleaseDay(today)).toBe(day);
});

// Covers the ends of a month and a year, a leap day, and a span in which clocks change in much of
// Europe.
it.each([
  ['2025-01-31', 1, '2025-02-01'],
  ['2025-12-31', 1, '2026-01-01'],
  ['2024-03-01', -1, '2024-02-29'],
  ['2025-03-29', 3, '2025-04-01'],
])('%s and %i days: %s', (day, count, shifted) => {
  expect(shiftIsoDay(day, count)).toBe(shifted);
});

// The time is cut off before parsing; otherwise 21:00 UTC would already be the 24th on devices far
// enough to the east.
it('reads a day as this device has it', () => {
  expect(toIsoDay(parseIsoDay('2025-05-23T21:00:00Z'))).toBe('2025-05-23');
});

it('writes days in Russian, and nothing for what is no day', () => {
  expect(['2025-05-23', ''].map(formatLongDay)).toEqual(['пт, 23 мая 2025 г.', '']);
  expect(formatReleaseDay('2025-05-23')).toBe('23 мая 2025 г.');
});

// Ten days from 1 May is the 11th, the first future day allowed. Today itself is refused, though
// yesterday is fine.
it('takes release days in the past, and from the tenth day on', () => {
  const days = ['2025-04-30', '2025-05-01', '2025-05-10', '2025-05-11'];
  expect(days.map((day) => isReleaseDaySelectable(day, '2025-05-01'))).toEqual([
    true,
    false,
    false,
    true,
  ]);
});

it('takes pre-save days from today until two days before the release', () => {
  const schedule = { releaseDay: '2025-05-20', today: '2025-05-01' };
  const days = ['2025-04-30', '2025-05-01', '2025-05-18', '2025-05-19'];
  expect(days.map((day) => isPresaveDaySelectable(day, schedule))).toEqual([
    false,
    true,
    true,
    false,
  ]);
});

// A week before the release is the 13th; once that has passed, today is proposed. On the 19th a
// day is still returned, but the latest possible one was the 18th, so `canOpenPresave` has to be
// asked too.
it.each([
  ['2025-05-01', '2025-05-13', true],
  ['2025-05-15', '2025-05-15', true],
  ['2025-05-19', '2025-05-19', false],
])('on %s proposes the pre-save day %s', (today, day, isPossible) => {
  expect(getDefaultPresaveDay('2025-05-20', today)).toBe(day);
  expect(canOpenPresave('2025-05-20', today)).toBe(isPossible);
});

// A release on the 19th allows pre-saves up to the 17th, so the 18th is replaced by the 12th, by
// today if that is later, or by null when today is past the 17th. A day that still fits stays even
// if it has passed, and without a release day nothing moves.
it.each([
  ['2025-05-18', '2025-05-25', '2025-05-01', '2025-05-18'],
  ['2025-05-18', '2025-05-19', '2025-05-01', '2025-05-12'],
  ['2025-05-18', '2025-05-19', '2025-05-14', '2025-05-14'],
  ['2025-05-18', '2025-05-19', '2025-05-18', null],
  ['2025-04-01', '2025-05-19', '2025-05-18', '2025-04-01'],
  ['2025-05-18', '', '2025-05-01', '2025-05-18'],
  [null, '2025-05-19', '2025-05-01', null],
])('pre-save %s, release moved to %s, today %s: %s', (day, releaseDay, today, fitted) => {
  expect(fitPresaveToReleaseDay(day, { releaseDay, today })).toBe(fitted);
});

it.each([
  ['2025-05-23T21:00:00.000Z', '2025-05-23'],
  ['когда-нибудь', ''],
  [null, ''],
])('reads the day of %s', (text, day) => {
  expect(readIsoDay(text)).toBe(day);
});
