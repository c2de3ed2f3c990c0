/*
 * Checks how a freshly loaded feed page meets what the query cache already holds, and how
 * overlapping pages are joined. The first test runs on a real QueryClient with seeded entries, the
 * second on plain pages.
 */
import { QueryClient } from '@tanstack/react-query';

import { joinFeedPages, loadFeedPage } from '@/modules/posts/lib/feed-pages';
import type { Post } from '@/modules/posts/lib/post';
import { getPostQueryKey } from '@/modules/posts/lib/post-query';
import { patchQueries } from '@/shared/api/patch-queries';

const post = (id: string, likesCount: number) => ({ id, likesCount }) as Post;

it('a list renews its posts, except those that were changed since it was asked for', async () => {
  const client = new QueryClient();
  const [liked, quiet] = [getPostQueryKey('liked'), getPostQueryKey('quiet')];
  client.setQueryData(liked, post('liked', 1));
  client.setQueryData(quiet, post('quiet', 1));

  const request = async () => {
    // The like lands during the request, after loadFeedPage has noted the entries and before it
    // compares them, so the cached post is no longer the noted one.
    patchQueries<Post>(client, { queryKey: liked }, (held) => ({ ...held, likesCount: 2 }));
    const posts = [post('liked', 1), post('quiet', 5), post('new', 7)];
    return { success: true, data: { posts, page: 1, totalPages: 1 } };
  };
  await loadFeedPage(client, request, (dto) => dto);

  const likes = ['liked', 'quiet', 'new'].map(
    (id) => client.getQueryData<Post>(getPostQueryKey(id))?.likesCount,
  );
  // The liked post keeps 2 over the answer's 1, the quiet one takes 5, and the new one gains an
  // entry.
  expect(likes).toEqual([2, 5, 7]);
  client.clear();
});

it('a post that has moved to the next page stands in its first place, as it is now', () => {
  const pages = [
    { posts: [post('a', 1), post('b', 1)], page: 1, totalPages: 2 },
    { posts: [post('b', 2), post('c', 1)], page: 2, totalPages: 2 },
  ];
  expect(joinFeedPages(pages)).toEqual([post('a', 1), post('b', 2), post('c', 1)]);
});
