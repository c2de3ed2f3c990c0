/*
 * Checks which links move into the given tab's stack and which come back untouched.
 */
import { getIncomingPath } from '@/modules/navigation/lib/incoming-path';

// The scheme matches in any letter case, the path doesn't. "links/new" scores 1 as
// "links/[linkId]" but 2 among the focus routes, so it stays as it came.
it.each([
  ['vuduvu://releases/42', '/(app)/(tabs)/(messenger)/releases/42'],
  ['VUDUVU://news/7?from=push#top', '/(app)/(tabs)/(messenger)/news/7?from=push#top'],
  ['vuduvu:///posts/9', '/(app)/(tabs)/(messenger)/posts/9'],
  ['/settings', '/(app)/(tabs)/(messenger)/settings'],
  ['vuduvu://profiles/a%2Fb', '/(app)/(tabs)/(messenger)/profiles/a%2Fb'],
  ['vuduvu://links/abc', '/(app)/(tabs)/(messenger)/links/abc'],
  ['vuduvu://links/new', 'vuduvu://links/new'],
  ['vuduvu://messenger/support/5', 'vuduvu://messenger/support/5'],
  ['vuduvu://releases', 'vuduvu://releases'],
  ['vuduvu://Releases/42', 'vuduvu://Releases/42'],
  ['vuduvu://', 'vuduvu://'],
  ['https://example.com/releases/42', 'https://example.com/releases/42'],
])('%s opens as %s', (path, expected) => {
  expect(getIncomingPath(path, '(messenger)')).toBe(expected);
});
