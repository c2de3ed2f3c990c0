/*
 * Checks that filters left unset reach neither the query nor the count.
 */
import {
  countActiveFilters,
  DEFAULT_RELEASE_FILTERS,
  toReleasesQuery,
} from '@/modules/releases/lib/release-filters';

it('only what is set is asked for', () => {
  expect(toReleasesQuery({ search: ' ночь ', status: 'approved', type: 'ep' })).toEqual({
    search: 'ночь',
    status: 'approved',
    type: 'ep',
  });
  // Spaces alone aren't a search, so the query stays empty and the count is 0.
  const blank = { ...DEFAULT_RELEASE_FILTERS, search: '  ' };
  expect(toReleasesQuery(blank)).toEqual({});
  expect(countActiveFilters(blank)).toBe(0);
});
