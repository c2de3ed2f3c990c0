/*
 * Pins down how dates, lengths, names and types of releases are written, above all for input that
 * is blank, broken or missing. Such input mostly gives null, which lets callers put their own text
 * in its place.
 */
import {
  formatArtists,
  formatMomentDay,
  formatReleaseDate,
  formatSeconds,
  formatVersion,
  getReleaseTitle,
  getReleaseTypeName,
  joinMeta,
} from '@/modules/releases/lib/release-format';
import { getReleaseTypeLabel } from '@/modules/releases/lib/release-type-label';

// A release day is read as a calendar day: 23:30 UTC on 5 January stays the 5th. Month 13 is
// refused and doesn't roll over into the next year.
it.each([
  ['2024-05-09', '9 мая 2024 г.'],
  ['2024-01-05T23:30:00Z', '5 янв 2024 г.'],
  ['2024-13-05', null],
  ['скоро', null],
  ['', null],
  [null, null],
])('release day %j reads %j', (day, text) => {
  expect(formatReleaseDate(day)).toBe(text);
});

// A moment depends on the time zone: 22:30 UTC is 01:30 of the next day in Moscow. A moment in the
// year 1 counts as no date.
it.each([
  ['2024-03-01T22:30:00Z', 'Europe/Moscow', '2 мар 2024 г.'],
  ['2024-03-01T22:30:00Z', 'UTC', '1 мар 2024 г.'],
  ['0001-01-01T00:00:00Z', undefined, null],
  ['вчера', undefined, null],
  [null, undefined, null],
])('moment %j in %j is the day %j', (moment, timeZone, text) => {
  expect(formatMomentDay(moment, timeZone)).toBe(text);
});

// Seconds are rounded before they are split, so 59.5 becomes 1:00 and not 0:60. There are no
// hours: 3725 is 62 × 60 + 5.
it.each([
  [0, '0:00'],
  [59.4, '0:59'],
  [59.5, '1:00'],
  [3725, '62:05'],
  [-1, null],
  [null, null],
])('%j seconds read %j', (seconds, text) => {
  expect(formatSeconds(seconds)).toBe(text);
});

it('blank texts count as none', () => {
  expect(getReleaseTitle({ name: '  ' })).toBe('Без названия');
  expect(formatVersion(' ')).toBeNull();
  expect(formatArtists({ mainArtist: 'Лея', additionalArtist: ' ' })).toBe('Лея');
  expect(formatArtists({ mainArtist: 'Лея', additionalArtist: ' Марк ' })).toBe('Лея feat. Марк');
  expect(joinMeta([null, '', 'Single', '9 мая'])).toBe('Single · 9 мая');
});

// Numbers, digits in a string and words in either case lead to the same label; 3 is unknown in
// both functions.
it('types come as numbers and as words', () => {
  expect([0, 1, 2, 3].map(getReleaseTypeName)).toEqual(['Album', 'Single', 'EP', null]);
  expect([1, '1', 'single', 'SINGLE', 'compilation', '3', null].map(getReleaseTypeLabel)).toEqual([
    'Сингл',
    'Сингл',
    'Сингл',
    'Сингл',
    'Сборник',
    null,
    null,
  ]);
});
