/*
 * Loads the community's posts page by page and joins the pages into one list. The sort order and
 * the repost choice go into both the request and the cache key, so each combination has its own
 * cached list.
 */
import { useQueryClient } from '@tanstack/react-query';

import type { CommunitySort } from '@/modules/feed/lib/sort-options';
import { FEED_PAGE_SIZE, joinFeedPages, loadFeedPage } from '@/modules/posts/lib/feed-pages';
import { fromProfilePost } from '@/modules/posts/lib/post-mappers';
import {
  getProfilePostsGetFeedQueryKey,
  type PostFeedParams,
  profilePostsGetFeed,
} from '@/shared/api/generated/endpoints/profile-posts/profile-posts';
import { usePagedList } from '@/shared/api/use-paged-list';

type CommunityFeedOptions = { sortBy: CommunitySort; areRepostsShown: boolean };

/** The posts of members. */
export function useCommunityFeed({ sortBy, areRepostsShown }: CommunityFeedOptions) {
  const client = useQueryClient();
  // The page number is left out, since it would otherwise enter the key and split one list into
  // many; `loadPage` adds it per request.
  const params: PostFeedParams = {
    sortBy,
    includeReposts: areRepostsShown ? 'true' : 'false',
    limit: FEED_PAGE_SIZE,
  };
  return usePagedList({
    queryKey: [...getProfilePostsGetFeedQueryKey(params), 'infinite'],
    list: 'posts',
    pageSize: FEED_PAGE_SIZE,
    loadPage: ({ page, signal }) =>
      loadFeedPage(
        client,
        () => profilePostsGetFeed({ ...params, page }, { signal }),
        fromProfilePost,
      ),
    select: joinFeedPages,
    keepsRows: true,
    reloadsAtTop: true,
  });
}
