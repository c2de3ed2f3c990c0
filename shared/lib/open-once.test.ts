/*
 * Steps a fake clock through five wishes; the results show which of them really opened something.
 */
import { openOnce } from '@/shared/lib/open-once';

it('takes a quick second wish for the first, and no other', async () => {
  jest.useFakeTimers();
  let count = 0;
  const open = async () => {
    // As a browser, which stands still meanwhile.
    jest.advanceTimersByTime(700);
    return ++count;
  };
  const results: number[] = [];
  // Each pause counts from the end of the opening. The second "other" comes after 50 ms and shares
  // result 2; the third comes after 750 ms, past the limit of 600, and opens anew.
  for (const [target, pause] of [
    ['page', 200],
    ['page', 50],
    ['other', 50],
    ['other', 700],
    ['other', 0],
  ] as const) {
    results.push(await openOnce(target, open));
    jest.advanceTimersByTime(pause);
  }
  expect(results).toEqual([1, 1, 2, 2, 3]);
});
