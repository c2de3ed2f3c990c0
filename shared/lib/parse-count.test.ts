/*
 * Checks that a count given as text is read as a number, and anything unreadable as 0.
 */
import { parseCount } from '@/shared/lib/parse-count';

it.each([
  ['17', 17],
  [null, 0],
  [undefined, 0],
  ['много', 0],
])('the count %p reads as %p', (count, expected) => {
  expect(parseCount(count)).toBe(expected);
});
