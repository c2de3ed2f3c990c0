/*
 * Checks the hero position and the spacer above the heading against one sample page, varying
 * compactness and content height.
 */
import { getHeroGeometry } from '@/modules/auth/lib/hero-geometry';

/** Its hero is 665 high, and the heading begins at 585.2 of them. */
const PAGE = {
  width: 540,
  height: 1200,
  insets: { top: 20, bottom: 30 },
  isCompact: false,
  contentHeight: 300,
  bottomHeight: 100,
};

it('lifts the hero a little when the page has room, and more when it is compact', () => {
  expect(getHeroGeometry(PAGE).heroTop).toBeCloseTo(-10.64);
  expect(getHeroGeometry({ ...PAGE, isCompact: true }).heroTop).toBeCloseTo(-79.8);
});

it.each([
  ['a page with room', 300, 554.56],
  ['content that is too high', 600, 426],
  ['content that makes the page scroll', 1100, 48],
])('keeps the heading at its place of the hero: %s', (_, contentHeight, spacer) => {
  // Content of 600 leaves 1200 - 20 - 30 - 24 - 600 - 100 = 426; for 1100 the room is negative, so
  // the spacer stops at its minimum, 48.
  const geometry = getHeroGeometry({ ...PAGE, contentHeight });
  expect(geometry.spacer).toBeCloseTo(spacer);
  expect(PAGE.insets.top + geometry.spacer - geometry.heroTop).toBeCloseTo(585.2);
});
