/*
 * Covers the edges of both formatters: tiny, empty and oversized shares, and titles around the
 * limit.
 */
import { formatShare, shortenTitle } from '@/modules/analytics/lib/format-share';

it.each([
  [1, 200, '<1%'],
  [3, 200, '2%'],
  [0, 0, '0%'],
  [5, 4, '125%'],
])('%d of %d is %s', (value, total, share) => {
  expect(formatShare(value, total)).toBe(share);
});

it('a long title ends before its limit, and not with a blank', () => {
  expect(shortenTitle('  Голос  ', 32)).toBe('Голос');
  // The cut at 30 characters ends on the blank, which is trimmed.
  expect(shortenTitle(`${'а'.repeat(29)} ${'б'.repeat(10)}`, 32)).toBe(`${'а'.repeat(29)}…`);
});
