import type { QueryClient, QueryFilters, QueryKey } from '@tanstack/react-query';

import type { Post } from '@/modules/posts/lib/post';
import { POST_ENTRIES } from '@/modules/posts/lib/post-query';
import { getEcosystemPostsFindAllQueryKey } from '@/shared/api/generated/endpoints/ecosystem-posts/ecosystem-posts';
import { getProfilePostsGetFeedQueryKey } from '@/shared/api/generated/endpoints/profile-posts/profile-posts';
import { patchQueries } from '@/shared/api/patch-queries';
import { patchRecords } from '@/shared/api/patch-records';

const FEEDS: readonly unknown[] = [
  getProfilePostsGetFeedQueryKey()[0],
  getEcosystemPostsFindAllQueryKey()[0],
];

/** Whether the key is that of a feed, or of the posts on somebody's page. */
export const isPostListKey = ([family, , part]: QueryKey): boolean =>
  family === 'public-profile' ? part === 'posts' : FEEDS.includes(family);

/** Every list of posts: what changes a post that they show reads them again. */
export const POST_LISTS: QueryFilters = { predicate: ({ queryKey }) => isPostListKey(queryKey) };

export const invalidatePostLists = (client: QueryClient): Promise<void> =>
  client.invalidateQueries(POST_LISTS);

/**
 * Writes what has changed about posts, wherever the cache holds them: an entry that nobody has looked
 * at for minutes is forgotten, and begins anew from the copy of a list.
 */
export function patchPosts(
  client: QueryClient,
  isMeant: (post: Post) => boolean,
  changes: Partial<Post>,
): void {
  const change = (post: Post): Post => (isMeant(post) ? { ...post, ...changes } : post);
  patchQueries(client, POST_ENTRIES, change);
  patchRecords(client, POST_LISTS, 'posts', change);
}

/** Posts that are gone don't wait for their lists to load again. */
export const removeFromPostLists = (client: QueryClient, ids: readonly string[]): void =>
  patchRecords<Post>(client, POST_LISTS, 'posts', (post) => (ids.includes(post.id) ? null : post));
