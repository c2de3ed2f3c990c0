/*
 * Maps each kind of post to the five API calls its comments need, so callers index by `post.kind`
 * and use the same names for both, as the search for a comment after a lost answer does with
 * `load`.
 */
import type { PostKind } from '@/modules/posts/lib/post';
import {
  ecosystemPostsCreateComment,
  ecosystemPostsDeleteComment,
  ecosystemPostsGetComments,
  ecosystemPostsToggleCommentLike,
  ecosystemPostsUpdateComment,
} from '@/shared/api/generated/endpoints/ecosystem-posts/ecosystem-posts';
import {
  profilePostsCreateComment,
  profilePostsDeleteComment,
  profilePostsGetComments,
  profilePostsToggleCommentLike,
  profilePostsUpdateComment,
} from '@/shared/api/generated/endpoints/profile-posts/profile-posts';

/**
 * Typed after the profile calls, so the ecosystem ones must accept the same arguments and yield
 * compatible answers; if the generated signatures stop matching, type checking fails at the map
 * below.
 */
type CommentOperations = {
  load: typeof profilePostsGetComments;
  create: typeof profilePostsCreateComment;
  toggleLike: typeof profilePostsToggleCommentLike;
  update: typeof profilePostsUpdateComment;
  remove: typeof profilePostsDeleteComment;
};

/** Members' and editorial posts have their comments in families of their own. */
export const COMMENT_OPERATIONS: Record<PostKind, CommentOperations> = {
  profile: {
    load: profilePostsGetComments,
    create: profilePostsCreateComment,
    toggleLike: profilePostsToggleCommentLike,
    update: profilePostsUpdateComment,
    remove: profilePostsDeleteComment,
  },
  ecosystem: {
    load: ecosystemPostsGetComments,
    create: ecosystemPostsCreateComment,
    toggleLike: ecosystemPostsToggleCommentLike,
    update: ecosystemPostsUpdateComment,
    remove: ecosystemPostsDeleteComment,
  },
};
