/*
 * Pins the rules for birth dates in three tables: how digits get their dots, how a full text
 * becomes an ISO day, and which days are allowed.
 */
import {
  formatTypedBirthDate,
  isBirthDateAllowed,
  parseTypedBirthDate,
} from '@/modules/verification/lib/birth-date';

// A dot comes only with the digit after it. "12." therefore goes back to "12", and a user who
// deletes backwards doesn't get stuck at a dot.
it.each([
  ['1', '1'],
  ['12.', '12'],
  ['120', '12.0'],
  ['12.05.', '12.05'],
  ['12051990', '12.05.1990'],
  ['12/05/1990 и ещё 7', '12.05.1990'],
])('writes the typed "%s" as "%s"', (typed, text) => {
  expect(formatTypedBirthDate(typed)).toBe(text);
});

it.each([
  ['12.05.1990', '1990-05-12'],
  ['12.05.199', null],
  ['', null],
])('reads "%s" as %s', (text, day) => {
  expect(parseTypedBirthDate(text)).toBe(day);
});

it.each([
  ['2000-02-29', true],
  ['2001-02-29', false],
  ['2000-02-31', false],
  ['2000-13-01', false],
  ['2000-00-10', false],
  ['1900-01-01', true],
  ['1899-12-31', false],
  ['2026-03-09', true],
  ['2026-03-10', false],
  ['2000-2-9', false],
  ['', false],
])('lets somebody be born on "%s": %s', (day, isAllowed) => {
  // Months count from 0, so this is 9 March 2026, half past midnight in local time. In a zone an
  // hour ahead of UTC it is still 8 March by UTC, and the 9th is allowed only if today is the
  // local day.
  expect(isBirthDateAllowed(day, new Date(2026, 2, 9, 0, 30))).toBe(isAllowed);
});
