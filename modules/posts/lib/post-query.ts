import {
  hashKey,
  type QueryClient,
  type QueryFilters,
  queryOptions,
  useQuery,
} from '@tanstack/react-query';
import { useEffect } from 'react';

import type { Post, PostKind } from '@/modules/posts/lib/post';
import { fromEcosystemPost, fromProfilePost } from '@/modules/posts/lib/post-mappers';
import { ecosystemPostsFindOne } from '@/shared/api/generated/endpoints/ecosystem-posts/ecosystem-posts';
import {
  profilePostsGetSinglePost,
  profilePostsRecordFeedViews,
} from '@/shared/api/generated/endpoints/profile-posts/profile-posts';
import { ApiError, type RequestOptions } from '@/shared/api/http-client';

const MAX_RETRIES = 2;

const POSTS_KEY = ['post'] as const;

/** The one entry of a post, which every view of it reads. Longer keys hold what belongs to it. */
export const getPostQueryKey = (id: string) => [...POSTS_KEY, id] as const;

/** The posts alone, without what belongs to them. */
export const POST_ENTRIES: QueryFilters = {
  queryKey: POSTS_KEY,
  predicate: ({ queryKey }) => queryKey.length === getPostQueryKey('').length,
};

/** All that the cache holds of posts now, by the hashes of its keys. */
export const readPostEntries = (client: QueryClient): ReadonlyMap<string, unknown> =>
  new Map(
    client.getQueriesData({ queryKey: POSTS_KEY }).map(([key, entry]) => [hashKey(key), entry]),
  );

/** The server knows no such post, of whichever kind. */
export const isMissingPost = (error: unknown): boolean =>
  error instanceof ApiError && (error.status === 400 || error.status === 404);

const LOAD: Record<PostKind, (id: string, options: RequestOptions) => Promise<Post>> = {
  profile: async (id, options) =>
    fromProfilePost((await profilePostsGetSinglePost(id, options)).data),
  ecosystem: async (id, options) =>
    fromEcosystemPost((await ecosystemPostsFindOne(id, options)).data),
};

/** Links don't always tell the kind of their post: the other one is asked as well. */
export async function loadPost(id: string, kind: PostKind, options: RequestOptions): Promise<Post> {
  try {
    return await LOAD[kind](id, options);
  } catch (error) {
    if (!isMissingPost(error)) throw error;
    return LOAD[kind === 'ecosystem' ? 'profile' : 'ecosystem'](id, options);
  }
}

/** A post changes by what is written into its entry; time alone never loads it again. */
export const getPostQueryOptions = (id: string, kind: PostKind) =>
  queryOptions({
    queryKey: getPostQueryKey(id),
    queryFn: ({ signal }) => loadPost(id, kind, { signal }),
    staleTime: Infinity,
    refetchOnWindowFocus: false,
    retry: (failures, error) => failures < MAX_RETRIES && !isMissingPost(error),
  });

export const usePost = (id: string, kind: PostKind) => useQuery(getPostQueryOptions(id, kind));

/** The post of a list as its entry has it by now. */
export const useListedPost = (post: Post): Post =>
  useQuery({ ...getPostQueryOptions(post.id, post.kind), initialData: post }).data;

/** Tells the server once that a member's post is being read. */
export function usePostViewRecord(post: Post | undefined): void {
  const id = post?.kind === 'profile' ? post.id : null;
  useEffect(() => {
    if (id !== null) profilePostsRecordFeedViews({ postIds: [id] }).catch(() => undefined);
  }, [id]);
}
