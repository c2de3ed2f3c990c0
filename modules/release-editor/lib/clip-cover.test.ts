/*
 * Checks the size limits of a cover, for pictures as they are and for video frames after
 * shrinking.
 */
import { clipCoverSizeFits, clipFrameFits } from '@/modules/release-editor/lib/clip-cover';

it.each([
  [1920, 500, true],
  [500, 1080, true],
  [1919, 1079, false],
  [499, 1080, false],
  [6001, 2000, false],
])('tells whether a picture of %d×%d may be a cover', (width, height, fits) => {
  expect(clipCoverSizeFits(width, height)).toBe(fits);
});

// 7000×4000 shrinks to 6000×3429 and fits; 12000×900 becomes 6000×450, too low.
it.each([
  [1280, 720, false],
  [1080, 1920, true],
  [7000, 4000, true],
  [12000, 900, false],
])('tells whether a frame of %d×%d may be one, once it is fitted', (width, height, fits) => {
  expect(clipFrameFits({ width, height, durationSeconds: 1, mimeType: null })).toBe(fits);
});
