import {
  type InfiniteData,
  keepPreviousData,
  type QueryClient,
  type QueryKey,
  useInfiniteQuery,
  useQueryClient,
} from '@tanstack/react-query';
import { useState } from 'react';

import type { ApiError } from '@/shared/api/http-client';
import { loadPageInPlace } from '@/shared/api/load-page-in-place';
import { type ListName, type PageOf, readNextPage, readPage } from '@/shared/api/paged-answer';
import { showNewest } from '@/shared/api/show-newest';
import { useDelayedFlag } from '@/shared/lib/use-delayed-flag';

/** How long what the last filter brought stands in for what a new one brings. */
export const STAND_IN_MS = 2000;

export type PageRequest = { page: number; limit: number; signal: AbortSignal };

type PagedListOptions<Answer, Data> = {
  /** The operation's key with the parameters that all pages share, so that both reload together. */
  queryKey: QueryKey;
  /** Under which name a page holds its records. */
  list: ListName<Answer>;
  pageSize: number;
  loadPage: (request: PageRequest) => Promise<Answer>;
  select: (pages: PageOf<Answer>[]) => Data;
  /** For lists whose pages don't tell what follows them. */
  getNextPage?: (answer: Answer, answers: Answer[], page: number) => number | undefined;
  /** Each page begins with its oldest record, as in a conversation, though the newest page is first. */
  isOldestFirst?: boolean;
  /** Shows the rows of the last key until the first ones of a new key have come. */
  keepsRows?: boolean;
  /**
   * For feeds: loads again only while its first row begins in view, and then begins anew with its first
   * page. Whoever reads further down isn't disturbed.
   */
  reloadsAtTop?: boolean;
  enabled?: boolean;
  refetchOnMount?: boolean | 'always';
  staleTime?: number;
};

/** All that is there once a page has come. */
type LoadedPages<Data> = { data?: Data; hasNextPage: boolean; isError: boolean };

/** The one way to read a list that comes in pages; `PagedList` draws it. */
export function usePagedList<Answer, Data>({
  queryKey,
  list,
  pageSize,
  loadPage,
  select,
  getNextPage,
  isOldestFirst = false,
  keepsRows = false,
  reloadsAtTop = false,
  enabled = true,
  ...settings
}: PagedListOptions<Answer, Data>) {
  const cache = useQueryClient();
  const [isBeingRead, setIsBeingRead] = useState(false);
  const query = useInfiniteQuery<Answer, ApiError, Data, QueryKey, number>({
    ...settings,
    // A reload brings one page in place of all that are loaded. The hook passes it on, its type doesn't.
    ...(reloadsAtTop && { pages: 1 }),
    queryKey,
    queryFn: async ({ client, pageParam, signal }) => {
      const answer = await loadPageInPlace({
        held: client.getQueryData<InfiniteData<Answer, number>>(queryKey),
        list,
        page: pageParam,
        pageSize,
        isOldestFirst,
        load: (page) => loadPage({ page, limit: pageSize, signal }),
      });
      if (isOldestFirst && pageParam === 1) showNewest(client, queryKey, list, answer);
      return answer;
    },
    initialPageParam: 1,
    getNextPageParam: (answer, answers, page) =>
      getNextPage ? getNextPage(answer, answers, page) : readNextPage(answer, page),
    enabled: ({ state }) => enabled && !(isBeingRead && state.data !== undefined),
    placeholderData: keepsRows ? keepPreviousData : undefined,
    select: ({ pages }) => select(pages.map(readPage)),
  });
  const isStandInOver = useDelayedFlag(query.isPlaceholderData, STAND_IN_MS);

  return {
    queryKey,
    data: isStandInOver ? undefined : query.data,
    /** Nothing to show yet, and nothing has failed. */
    isPending: query.isPending || isStandInOver,
    isError: query.isError,
    error: query.error,
    /** The rows are those of the last key. */
    isPlaceholderData: query.isPlaceholderData,
    isStale: query.isStale,
    isReloading: query.isRefetching,
    hasNextPage: query.hasNextPage,
    isFetchingNextPage: query.isFetchingNextPage,
    isFetchNextPageError: query.isFetchNextPageError,
    /** Leaves a load that is running alone. */
    fetchNextPage: async (): Promise<LoadedPages<Data>> => {
      const loaded = await query.fetchNextPage({ cancelRefetch: false });
      // The whole list counts as new now. Back at its top, its reader looks for what is new there.
      if (isBeingRead) void cache.invalidateQueries({ queryKey, exact: true });
      return loaded;
    },
    refetch: (): Promise<unknown> => query.refetch(),
    /** Left out by lists that load again wherever they are read. */
    setIsBeingRead: reloadsAtTop
      ? (isReadNow: boolean): void => {
          if (isReadNow === isBeingRead) return;
          setIsBeingRead(isReadNow);
          // What another filter brings is no reload: nothing else would load it.
          const isReload = query.isRefetching && !query.isPlaceholderData;
          if (isReadNow && isReload) void putOffReload(cache, queryKey);
        }
      : undefined,
  };
}

async function putOffReload(cache: QueryClient, queryKey: QueryKey): Promise<void> {
  const filters = { queryKey, exact: true };
  await cache.cancelQueries(filters);
  await cache.invalidateQueries({ ...filters, refetchType: 'none' });
}

export type PagedQuery<Data> = ReturnType<typeof usePagedList<unknown, Data>>;

/** What a view needs to know of a list to draw it. */
export type PagedListState<Data = unknown> = Omit<
  PagedQuery<Data>,
  'error' | 'fetchNextPage' | 'refetch'
> & { error: Error | null; fetchNextPage: () => unknown; refetch: () => unknown };
