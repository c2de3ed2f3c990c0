/*
 * Keeps a post's like in step between the server and two cache places: the post's own entry and a
 * separate like key beneath it. A press is drawn from the cache at once, then settled by the
 * server's answer or undone. The like status is queried only while the post itself doesn't tell
 * it.
 */
import { type QueryClient, useQuery, useQueryClient } from '@tanstack/react-query';

import type { Post, PostKind } from '@/modules/posts/lib/post';
import { patchPosts } from '@/modules/posts/lib/post-lists';
import { getPostQueryKey } from '@/modules/posts/lib/post-query';
import {
  ecosystemPostsCheckLikeStatus,
  ecosystemPostsToggleLike,
} from '@/shared/api/generated/endpoints/ecosystem-posts/ecosystem-posts';
import {
  profilePostsGetLikeStatus,
  profilePostsToggleLike,
} from '@/shared/api/generated/endpoints/profile-posts/profile-posts';
import { useCommand } from '@/shared/lib/use-command';

/**
 * Both kinds go through the same code, so each pair must answer in the same shape.
 */
const OPERATIONS: Record<
  PostKind,
  { toggle: typeof profilePostsToggleLike; check: typeof profilePostsGetLikeStatus }
> = {
  profile: { toggle: profilePostsToggleLike, check: profilePostsGetLikeStatus },
  ecosystem: { toggle: ecosystemPostsToggleLike, check: ecosystemPostsCheckLikeStatus },
};

const getLikeKey = (id: string) => [...getPostQueryKey(id), 'like'] as const;

/**
 * The post's entry comes first. A false there is an answer too; only null or a missing entry falls
 * through to the like key.
 */
const isLikedInCache = (client: QueryClient, id: string): boolean =>
  client.getQueryData<Post>(getPostQueryKey(id))?.isLiked ??
  client.getQueryData<boolean>(getLikeKey(id)) ??
  false;

/** Without a count of the server's, it moves by one. */
function writeLike(client: QueryClient, id: string, isLiked: boolean, likesCount?: number): void {
  // Written even when the post has no entry, so that a later press still finds the state.
  client.setQueryData<boolean>(getLikeKey(id), isLiked);
  const post = client.getQueryData<Post>(getPostQueryKey(id));
  if (!post) return;
  // Writing the same state twice moves nothing. A wish to like takes 5 to 6, and its undoing finds
  // the post liked and returns to 5.
  const moved = post.isLiked === isLiked ? 0 : isLiked ? 1 : -1;
  patchPosts(client, (each) => each.id === id, {
    isLiked,
    likesCount: likesCount ?? Math.max(0, post.likesCount + moved),
  });
}

/** Whether the reader likes a post, wherever it is drawn, and the way to change that. */
export function usePostLike({ id, kind, isLiked: known }: Post) {
  const client = useQueryClient();
  const { toggle, check } = OPERATIONS[kind];
  const status = useQuery({
    queryKey: getLikeKey(id),
    queryFn: async ({ signal }) => (await check(id, { signal })).data.liked,
    enabled: known === null,
  });

  const { run } = useCommand({
    subject: getLikeKey(id),
    name: 'toggle',
    isExclusive: true,
    send: async (_wish: boolean, options) => {
      // The server's own state and count replace the guess made by show.
      const { liked, likesCount } = (await toggle(id, options)).data;
      writeLike(client, id, liked, likesCount);
    },
    show: (wish) => {
      writeLike(client, id, wish);
      // The undoing writes the opposite state, not a saved snapshot.
      return () => writeLike(client, id, !wish);
    },
    wasCarriedOut: async (wish, options) => (await check(id, options)).data.liked === wish,
    texts: { anyFailure: 'Не получилось поставить лайк. Попробуйте ещё раз' },
  });

  return {
    isLiked: known ?? status.data ?? false,
    // Reads the cache at the press rather than the rendered value, which may lag behind.
    toggleLike: () => run(!isLikedInCache(client, id)),
  };
}
