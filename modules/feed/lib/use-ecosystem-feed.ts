/*
 * Loads the ecosystem's posts page by page in the given order, turns them into the common post
 * shape and joins the pages into one list.
 */
import { useQueryClient } from '@tanstack/react-query';

import type { EcosystemSort } from '@/modules/feed/lib/sort-options';
import { FEED_PAGE_SIZE, joinFeedPages, loadFeedPage } from '@/modules/posts/lib/feed-pages';
import { fromEcosystemPost } from '@/modules/posts/lib/post-mappers';
import {
  ecosystemPostsFindAll,
  getEcosystemPostsFindAllQueryKey,
} from '@/shared/api/generated/endpoints/ecosystem-posts/ecosystem-posts';
import { usePagedList } from '@/shared/api/use-paged-list';

/** The service's own posts. */
export function useEcosystemFeed(sortBy: EcosystemSort) {
  const client = useQueryClient();
  // Goes into both the key and the request, so each order has a cache entry of its own.
  const params = { sortBy, limit: FEED_PAGE_SIZE };
  // The suffix in the key keeps paged data apart from a plain query with the same params, whose
  // data has another shape.
  return usePagedList({
    queryKey: [...getEcosystemPostsFindAllQueryKey(params), 'infinite'],
    list: 'posts',
    pageSize: FEED_PAGE_SIZE,
    loadPage: ({ page, signal }) =>
      loadFeedPage(
        client,
        () => ecosystemPostsFindAll({ ...params, page }, { signal }),
        fromEcosystemPost,
      ),
    select: joinFeedPages,
    reloadsAtTop: true,
  });
}
