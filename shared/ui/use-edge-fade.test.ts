/*
 * Pins down the stepped fade length: zero at the end, then sixths of the width.
 */
import { getFadeLength } from '@/shared/ui/use-edge-fade';

// With 14 left, 14 / 78 * 6 is about 1.08, so two steps: 26.
it.each([
  { remaining: -20, fadeWidth: 78, length: 0 },
  { remaining: 0.3, fadeWidth: 78, length: 0 },
  { remaining: 0.5, fadeWidth: 78, length: 13 },
  { remaining: 13, fadeWidth: 78, length: 13 },
  { remaining: 14, fadeWidth: 78, length: 26 },
  { remaining: 25, fadeWidth: 56, length: 28 },
  { remaining: 500, fadeWidth: 56, length: 56 },
])('$remaining left of a $fadeWidth fade', ({ remaining, fadeWidth, length }) => {
  expect(getFadeLength(remaining, fadeWidth)).toBe(length);
});
