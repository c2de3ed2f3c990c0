/*
 * Checks that a link made for the release wins over one that merely shares its UPC.
 */
import { findReleaseLink } from '@/modules/releases/lib/find-release-link';

const links = [
  { sourceReleaseId: null, upc: '' },
  { sourceReleaseId: 'other', upc: '460700000001' },
  { sourceReleaseId: 'night', upc: null },
];

// No link is made for `day`, so its UPC decides; with a null UPC nothing is found, although
// `links[2]` has a null one as well.
it.each([
  ['night', '460700000001', links[2]],
  ['day', '460700000001', links[1]],
  ['day', null, null],
])('the page of release %s with UPC %s', (id, upc, link) => {
  expect(findReleaseLink(links, { id, upc })).toBe(link);
});
