import type { QueryKey, UseQueryResult } from '@tanstack/react-query';

import type { PagedListState } from '@/shared/api/use-paged-list';

/**
 * A list that comes whole, for `PagedList`: its first page is its last. Rows of another key begin at
 * their first one.
 */
export const toPagedList = <Data>(
  query: UseQueryResult<Data>,
  queryKey: QueryKey,
): PagedListState<Data> => ({
  queryKey,
  data: query.data,
  isPending: query.isPending,
  isError: query.isError,
  error: query.error,
  isPlaceholderData: query.isPlaceholderData,
  isStale: query.isStale,
  isReloading: query.isRefetching,
  hasNextPage: false,
  isFetchingNextPage: false,
  isFetchNextPageError: false,
  fetchNextPage: () => undefined,
  refetch: query.refetch,
});
