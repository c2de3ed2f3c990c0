import type { QueryClient, QueryFilters, QueryKey } from '@tanstack/react-query';

import type { Post } from '@/modules/posts/lib/post';
import { getEcosystemPostsFindAllQueryKey } from '@/shared/api/generated/endpoints/ecosystem-posts/ecosystem-posts';
import { getProfilePostsGetFeedQueryKey } from '@/shared/api/generated/endpoints/profile-posts/profile-posts';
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

/** A deleted post doesn't wait for its lists to load again. */
export const removeFromPostLists = (client: QueryClient, id: string): void =>
  patchRecords<Post>(client, POST_LISTS, 'posts', (post) => (post.id === id ? null : post));
