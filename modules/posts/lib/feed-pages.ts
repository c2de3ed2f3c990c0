import type { QueryClient } from '@tanstack/react-query';

import type { Post } from '@/modules/posts/lib/post';
import { getPostQueryKey } from '@/modules/posts/lib/post-query';

/** Renews the entry of each post that a list has brought. */
export function cacheFeedPosts(queryClient: QueryClient, posts: readonly Post[]): void {
  for (const post of posts) queryClient.setQueryData<Post>(getPostQueryKey(post.id), post);
}
