import { hashKey, type QueryClient } from '@tanstack/react-query';

import type { Post } from '@/modules/posts/lib/post';
import { getPostQueryKey, readPostEntries } from '@/modules/posts/lib/post-query';
import type { ApiEnvelope, NumberedPage } from '@/shared/api/envelope';
import { joinCopies } from '@/shared/lib/join-copies';

/** One page of a list of posts, as the feeds hold it. */
export type PostFeedPage = NumberedPage<'posts', Post>;

export const FEED_PAGE_SIZE = 20;

/** A post that has moved to the next page meanwhile keeps its first place, with its latest content. */
export const joinFeedPages = (pages: readonly PostFeedPage[]): Post[] =>
  joinCopies(pages.flatMap(({ posts }) => posts));

type FeedAnswer<Dto> = ApiEnvelope<NumberedPage<'posts', Dto>>;

/**
 * Loads one page of a feed, with the posts in the app's own shape, and renews the entry of each post.
 * One that was written meanwhile, or is being changed, is newer than the answer: a like stays.
 */
export async function loadFeedPage<Dto>(
  client: QueryClient,
  request: () => Promise<FeedAnswer<Dto>>,
  toPost: (dto: Dto) => Post,
): Promise<PostFeedPage> {
  const entries = readPostEntries(client);
  const { data } = await request();
  const posts = data.posts.map(toPost);
  for (const post of posts) {
    const queryKey = getPostQueryKey(post.id);
    const isUnchanged = client.getQueryData(queryKey) === entries.get(hashKey(queryKey));
    if (isUnchanged && client.isMutating({ mutationKey: queryKey }) === 0) {
      client.setQueryData(queryKey, post);
    }
  }
  return { ...data, posts };
}
