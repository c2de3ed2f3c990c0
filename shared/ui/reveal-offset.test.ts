/*
 * Checks where a strip scrolls to show a control whole, and that it stays put when the control is
 * already in view.
 */
import { getRevealOffset } from '@/shared/ui/reveal-offset';

// The left-hand cases count on a content gutter of 16: 115 - 16 = 99. On the right, the control
// ends at 300 and may reach only 300 - 16 = 284, so the strip moves by 16. Touching a margin
// exactly is still in view.
it.each([
  { name: 'in view', left: 116, width: 100, scrollOffset: 100, offset: null },
  { name: 'touching both margins', left: 16, width: 268, scrollOffset: 0, offset: null },
  { name: 'cut at the left', left: 115, width: 100, scrollOffset: 100, offset: 99 },
  { name: 'the first one, cut', left: 10, width: 100, scrollOffset: 60, offset: 0 },
  { name: 'cut at the right', left: 200, width: 100, scrollOffset: 0, offset: 16 },
  { name: 'beyond the right edge', left: 700, width: 100, scrollOffset: 100, offset: 516 },
  // A control wider than the strip begins at its left margin.
  { name: 'wider than the strip', left: 90, width: 400, scrollOffset: 100, offset: 74 },
])('a control $name', ({ left, width, scrollOffset, offset }) => {
  expect(
    getRevealOffset({
      control: { left, width },
      viewportWidth: 300,
      scrollOffset,
      revealInset: 16,
    }),
  ).toBe(offset);
});
