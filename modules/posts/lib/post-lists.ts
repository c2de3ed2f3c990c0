import type { QueryClient, QueryKey } from '@tanstack/react-query';

import { getEcosystemPostsFindAllQueryKey } from '@/shared/api/generated/endpoints/ecosystem-posts/ecosystem-posts';
import { getProfilePostsGetFeedQueryKey } from '@/shared/api/generated/endpoints/profile-posts/profile-posts';

const FEEDS: readonly unknown[] = [
  getProfilePostsGetFeedQueryKey()[0],
  getEcosystemPostsFindAllQueryKey()[0],
];

/** Whether the key is that of a feed, or of the posts on somebody's page. */
export const isPostListKey = ([family, , part]: QueryKey): boolean =>
  family === 'public-profile' ? part === 'posts' : FEEDS.includes(family);

/** Loads every list of posts again, after something that they show has changed. */
export const invalidatePostLists = (client: QueryClient): Promise<void> =>
  client.invalidateQueries({ predicate: ({ queryKey }) => isPostListKey(queryKey) });
