/*
 * Checks which page number follows an answer, across the enveloped and bare shapes that paging
 * data comes in.
 */
import { readNextPage } from '@/shared/api/paged-answer';

// With only hasMore, the next number comes from the page asked for: 4 gives 5. In the last row
// page 1 answers a request for page 2, so loading stops instead of repeating.
it.each([
  [{ data: { pagination: { page: 1, pages: 3, total: 50 } } }, 1, 2],
  [{ pagination: { page: 3, pages: 3, total: 50 } }, 3, undefined],
  [{ pagination: { page: 1, pages: 0, total: 0 } }, 1, undefined],
  [{ data: { pagination: { page: 1, limit: 24, totalPages: 2, total: 30 } } }, 1, 2],
  [{ data: { page: 2, totalPages: 3 } }, 2, 3],
  [{ data: { hasMore: true } }, 4, 5],
  [{ data: { hasMore: false } }, 4, undefined],
  [{ data: { page: 1, totalPages: 3 } }, 2, undefined],
])('after %j, the answer for page %d, comes page %s', (answer, asked, next) => {
  expect(readNextPage(answer, asked)).toBe(next);
});
