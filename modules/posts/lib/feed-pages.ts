import type { QueryClient } from '@tanstack/react-query';

import type { Post } from '@/modules/posts/lib/post';
import { getPostQueryKey } from '@/modules/posts/lib/post-query';
import type { NumberedPage } from '@/shared/api/envelope';

/** One page of a list of posts, as the feeds hold it. */
export type PostFeedPage = NumberedPage<'posts', Post>;

export const FEED_PAGE_SIZE = 20;

export const getNextFeedPage = ({ page, totalPages }: PostFeedPage): number | undefined =>
  page < totalPages ? page + 1 : undefined;

/** A post that has moved to the next page meanwhile keeps its first place, with its latest content. */
export const joinFeedPages = (pages: readonly PostFeedPage[]): Post[] => [
  ...new Map(pages.flatMap(({ posts }) => posts).map((post) => [post.id, post])).values(),
];

/** Renews the entry of each post that a list has brought. */
export function cacheFeedPosts(queryClient: QueryClient, posts: readonly Post[]): void {
  for (const post of posts) queryClient.setQueryData<Post>(getPostQueryKey(post.id), post);
}
