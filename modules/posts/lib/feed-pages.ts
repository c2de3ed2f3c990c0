import type { QueryClient } from '@tanstack/react-query';

import type { Post } from '@/modules/posts/lib/post';
import { getPostQueryKey } from '@/modules/posts/lib/post-query';
import type { ApiEnvelope, NumberedPage } from '@/shared/api/envelope';

/** One page of a list of posts, as the feeds hold it. */
export type PostFeedPage = NumberedPage<'posts', Post>;

export const FEED_PAGE_SIZE = 20;

export const getNextFeedPage = ({ page, totalPages }: PostFeedPage): number | undefined =>
  page < totalPages ? page + 1 : undefined;

/** A post that has moved to the next page meanwhile keeps its first place, with its latest content. */
export const joinFeedPages = (pages: readonly PostFeedPage[]): Post[] => [
  ...new Map(pages.flatMap(({ posts }) => posts).map((post) => [post.id, post])).values(),
];

/**
 * Renews the entry of each post that a list has brought, unless it was written after the list had
 * been asked for, or is being changed: a like stays.
 */
export function cacheFeedPosts(client: QueryClient, posts: readonly Post[], askedAt: number): void {
  for (const post of posts) {
    const queryKey = getPostQueryKey(post.id);
    const writtenAt = client.getQueryState(queryKey)?.dataUpdatedAt ?? 0;
    if (writtenAt <= askedAt && client.isMutating({ mutationKey: queryKey }) === 0) {
      client.setQueryData<Post>(queryKey, post);
    }
  }
}

type FeedAnswer<Dto> = ApiEnvelope<NumberedPage<'posts', Dto>>;

/** Loads one page of a feed, with the posts in the app's own shape. */
export async function loadFeedPage<Dto>(
  client: QueryClient,
  request: () => Promise<FeedAnswer<Dto>>,
  toPost: (dto: Dto) => Post,
): Promise<PostFeedPage> {
  const askedAt = Date.now();
  const { data } = await request();
  const posts = data.posts.map(toPost);
  cacheFeedPosts(client, posts, askedAt);
  return { ...data, posts };
}
