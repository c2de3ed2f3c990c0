import { getHeroGeometry } from './hero-geometry';

/** A hero of 532 by 655, whose heading begins at 576.4. */
const PAGE = {
  width: 532,
  height: 1200,
  insets: { top: 20, bottom: 30 },
  isCompact: false,
  contentHeight: 300,
  bottomHeight: 100,
};
const HEADING = 655.1851851851851 * 0.88;

it('lifts the hero a little when the page has room, and more when it is compact', () => {
  expect(getHeroGeometry(PAGE).heroTop).toBeCloseTo(-10.48, 2);
  expect(getHeroGeometry({ ...PAGE, isCompact: true }).heroTop).toBeCloseTo(-78.62, 2);
});

it.each([
  ['a page with room', 300, 546.08],
  ['content that is too high', 600, 426],
  ['content that makes the page scroll', 1100, 48],
])('keeps the heading at its place of the hero: %s', (_, contentHeight, spacer) => {
  const geometry = getHeroGeometry({ ...PAGE, contentHeight });
  expect(geometry.spacer).toBeCloseTo(spacer, 1);
  expect(PAGE.insets.top + geometry.spacer - geometry.heroTop).toBeCloseTo(HEADING);
});
