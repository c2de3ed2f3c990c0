/*
 * Builds the route to a post, passing its kind as type.
 */
import type { Post } from '@/modules/posts/lib/post';

export const getPostHref = ({ id, kind }: Pick<Post, 'id' | 'kind'>) =>
  ({ pathname: '/posts/[postId]', params: { postId: id, type: kind } }) as const;
