/*
 * Pins the bands of one fractional height, where rounding could open gaps.
 */
import { getBlurBands } from '@/modules/public-profile/lib/blur-bands';

it('the bands touch each other, get stronger, and the last one reaches the end', () => {
  const bands = getBlurBands(237.6);
  // Tops are multiples of 13.2, rounded: 3 × 13.2 = 39.6 gives 40.
  expect(bands.map(({ top }) => top)).toEqual([0, 13, 26, 40, 53, 66, 79, 92, 106, 119, 132]);
  expect(bands.map(({ opacity }) => Number(opacity.toFixed(2)))).toEqual([
    0.03, 0.08, 0.14, 0.22, 0.31, 0.41, 0.51, 0.63, 0.75, 0.88, 1,
  ]);
  // The last band ends at 237.6 rounded.
  bands.forEach(({ top, height }, index) => {
    expect(top + height).toBe(bands[index + 1]?.top ?? 238);
  });
});
