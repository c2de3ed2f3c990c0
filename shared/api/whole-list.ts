import type { QueryKey, UseQueryResult } from '@tanstack/react-query';

import type { PagedListState } from '@/shared/api/use-paged-list';

/** A query, or what is made of several. */
type WholeList<Data> = Pick<UseQueryResult<Data>, 'data' | 'isPending'> &
  Partial<
    Pick<
      UseQueryResult<Data>,
      'isError' | 'error' | 'isPlaceholderData' | 'isStale' | 'isRefetching'
    >
  > & { refetch: () => unknown };

/**
 * A list that comes whole, for `PagedList`: its first page is its last. Rows of another key begin at
 * their first one.
 */
export const toPagedList = <Data>(
  {
    isError = false,
    error = null,
    isPlaceholderData = false,
    isStale = false,
    isRefetching = false,
    ...list
  }: WholeList<Data>,
  queryKey: QueryKey,
): PagedListState<Data> => ({
  queryKey,
  data: list.data,
  isPending: list.isPending,
  isError,
  error,
  isPlaceholderData,
  isStale,
  isReloading: isRefetching,
  hasNextPage: false,
  isFetchingNextPage: false,
  isFetchNextPageError: false,
  fetchNextPage: () => undefined,
  refetch: list.refetch,
  setIsBeingRead: undefined,
});
