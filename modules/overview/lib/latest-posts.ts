/*
 * Loads the community feed page by page, newest first, and gives the pages back as joined posts.
 * Each page goes through loadFeedPage with the mapper for profile posts, the same path the
 * trending posts of the overview take.
 */
import { useQueryClient } from '@tanstack/react-query';

import { FEED_PAGE_SIZE, joinFeedPages, loadFeedPage } from '@/modules/posts/lib/feed-pages';
import { fromProfilePost } from '@/modules/posts/lib/post-mappers';
import {
  getProfilePostsGetFeedQueryKey,
  profilePostsGetFeed,
} from '@/shared/api/generated/endpoints/profile-posts/profile-posts';
import { usePagedList } from '@/shared/api/use-paged-list';

/**
 * Used in both the key and the request, so the cached list always matches what was asked for.
 */
const LATEST = { sortBy: 'recent' } as const;

/** What members have written, the latest first. */
export function useLatestPosts() {
  const client = useQueryClient();
  return usePagedList({
    queryKey: [...getProfilePostsGetFeedQueryKey(LATEST), 'infinite'],
    list: 'posts',
    pageSize: FEED_PAGE_SIZE,
    // The signal is split off because it belongs to the request options, while the rest of the
    // argument is sent as paging parameters.
    loadPage: ({ signal, ...page }) =>
      loadFeedPage(
        client,
        () => profilePostsGetFeed({ ...LATEST, ...page }, { signal }),
        fromProfilePost,
      ),
    select: joinFeedPages,
  });
}
