/*
 * Pages through the user's releases, asking the server for live ones alone, and joins the loaded
 * pages into one flat list.
 */
import {
  getReleaseGetUserReleasesQueryKey,
  releaseGetUserReleases,
} from '@/shared/api/generated/endpoints/release/release';
import { usePagedList } from '@/shared/api/use-paged-list';

/**
 * Part of the query key as well as the request, so another size means another cache entry.
 */
const PAGE_SIZE = 30;

/** The user's releases that have passed moderation. */
export const useAttachableReleases = (enabled: boolean) =>
  usePagedList({
    queryKey: [
      ...getReleaseGetUserReleasesQueryKey({ limit: PAGE_SIZE, liveOnly: true }),
      'attachable',
    ],
    list: 'releases',
    pageSize: PAGE_SIZE,
    loadPage: ({ page, limit, signal }) =>
      releaseGetUserReleases({ limit, liveOnly: true, page }, { signal }),
    select: (pages) => pages.flatMap(({ releases }) => releases),
    enabled,
  });
