/*
 * Pins down the player's time, seek and drag rules with tables of inputs and results, with rows on
 * and just past the limits.
 */
import {
  formatPlaybackTime,
  getCoverSwipe,
  getSeekPosition,
  isSwipeToClose,
} from '@/modules/player/lib/player-gestures';

it.each([
  [-1000, '0:00'],
  [999, '0:00'],
  [59_999, '0:59'],
  [65_000, '1:05'],
  [3_599_999, '59:59'],
  [3_723_000, '1:02:03'],
])('writes %d ms as %s', (ms, text) => expect(formatPlaybackTime(ms)).toBe(text));

it.each([
  [0.5, 1001, 501],
  [1.2, 180_000, 180_000],
  [-0.1, 180_000, 0],
])('seeks to a share of %d of %d ms', (share, duration, position) =>
  expect(getSeekPosition(share, duration)).toBe(position),
);

// Both limits are exclusive: 120 units stay open, 121 close. A fling at 1000 without downward
// travel stays open too.
it.each([
  [121, 0, true],
  [120, 0, false],
  [10, 601, true],
  [0, 1000, false],
  [130, -2000, true],
])('a drag by %d at %d closes: %s', (translation, velocity, closes) =>
  expect(isSwipeToClose({ translation, velocity })).toBe(closes),
);

// Travel alone picks the direction: at -501 a drag of 10 still gives 'previous'.
it.each([
  [-73, 0, 'next'],
  [73, 0, 'previous'],
  [-72, 0, null],
  [-10, -501, 'next'],
  [10, -501, 'previous'],
])('a swipe by %d at %d gives %s', (translation, velocity, direction) =>
  expect(getCoverSwipe({ translation, velocity })).toBe(direction),
);
