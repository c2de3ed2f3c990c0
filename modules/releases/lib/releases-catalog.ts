import { keepPreviousData, useInfiniteQuery } from '@tanstack/react-query';

import type { ReleasesQuery } from '@/modules/releases/lib/release-filters';
import {
  getReleaseGetUserReleasesQueryKey,
  releaseGetUserReleases,
} from '@/shared/api/generated/endpoints/release/release';

const PAGE_SIZE = 20;

/** The user's releases, page by page. Other filters keep the rows until theirs have come. */
export const useReleasesCatalog = (query: ReleasesQuery) =>
  useInfiniteQuery({
    queryKey: [...getReleaseGetUserReleasesQueryKey(query), 'catalog'],
    queryFn: ({ pageParam, signal }) =>
      releaseGetUserReleases({ ...query, page: pageParam, limit: PAGE_SIZE }, { signal }),
    initialPageParam: 1,
    getNextPageParam: ({ data: { pagination } }) =>
      pagination.page < pagination.pages ? pagination.page + 1 : undefined,
    placeholderData: keepPreviousData,
    select: ({ pages }) => ({
      releases: pages.flatMap(({ data }) => data.releases),
      total: pages[0]?.data.pagination.total ?? 0,
    }),
  });
