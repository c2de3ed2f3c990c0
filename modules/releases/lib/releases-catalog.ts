import type { ReleasesQuery } from '@/modules/releases/lib/release-filters';
import {
  getReleaseGetUserReleasesQueryKey,
  releaseGetUserReleases,
} from '@/shared/api/generated/endpoints/release/release';
import { usePagedList } from '@/shared/api/use-paged-list';

/** The user's releases, page by page. Other filters keep the rows until theirs have come. */
export const useReleasesCatalog = (query: ReleasesQuery) =>
  usePagedList({
    queryKey: [...getReleaseGetUserReleasesQueryKey(query), 'catalog'],
    list: 'releases',
    pageSize: 20,
    loadPage: ({ page, limit, signal }) =>
      releaseGetUserReleases({ ...query, page, limit }, { signal }),
    select: (pages) => ({
      releases: pages.flatMap(({ releases }) => releases),
      total: pages[0]?.pagination.total ?? 0,
    }),
    keepsRows: true,
  });
