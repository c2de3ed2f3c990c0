/*
 * Serves the editorial posts: the feed, single posts, their likes and their comments. Posts are
 * found through listPosts and findPost, which see editorial posts only, and the modules for feeds,
 * comments and likes do the rest. Reading needs no community access. Liking checks it here, while
 * adding and editing a comment check it inside the comments module.
 */
import { numberPage, success } from '@/server/core/answers';
import { del, type EndpointsOf, get, patch, post } from '@/server/core/endpoint';
import { getOrigin } from '@/server/core/origin';
import type { State } from '@/server/core/state';
import { requireCommunityAccess } from '@/server/people/community';
import {
  addComment,
  deleteComment,
  editComment,
  pageComments,
  requireComment,
} from '@/server/posts/comments';
import { sortFeed } from '@/server/posts/feeds';
import { describeEcosystemPost, listPostsOf, requirePost } from '@/server/posts/kept-posts';
import { describeLikes, toggleLike } from '@/server/posts/likes';
import type * as EcosystemPosts from '@/shared/api/generated/endpoints/ecosystem-posts/ecosystem-posts';

/**
 * Used for adding and for editing, so an edit cannot outgrow it: a text of length 1000 passes,
 * 1001 does not.
 */
const COMMENT_LIMIT = 1000;

const listPosts = (state: State) => listPostsOf(state, 'ecosystem');
const findPost = (state: State, id: string) => requirePost(state, 'ecosystem', id);

export const ecosystemPosts: EndpointsOf<typeof EcosystemPosts> = {
  ecosystemPostsFindAll: get('/ecosystem-posts', (call) => {
    const { state, query, me } = call;
    // Filtering and sorting come before the cut into pages, or the order would hold only within a
    // page.
    const page = numberPage('posts', sortFeed(state, listPosts(state), query), query);
    // Only the posts of this page are described, since each description counts comments and
    // reposts anew.
    const posts = page.posts.map((each) => describeEcosystemPost(state, each, me, getOrigin(call)));
    return success({ ...page, posts });
  }),

  ecosystemPostsFindOne: get('/ecosystem-posts/{id}', (call) => {
    const { state, path, me } = call;
    const { isLiked: _, ...described } = describeEcosystemPost(
      state,
      findPost(state, path.id),
      me,
      getOrigin(call),
    );
    // Alone it comes without the reader's like, which has an address of its own.
    return success(described);
  }),

  ecosystemPostsCheckLikeStatus: get('/ecosystem-posts/{id}/like-status', ({ state, path, me }) =>
    success({ liked: describeLikes(findPost(state, path.id).likes, me).isLiked }),
  ),

  ecosystemPostsToggleLike: post('/ecosystem-posts/{id}/like', ({ state, path, me }) => {
    // Checked before the lookup, so somebody kept out gets 403 even for an unknown id.
    requireCommunityAccess(me);
    return success(toggleLike(findPost(state, path.id).likes, me));
  }),

  ecosystemPostsGetComments: get('/ecosystem-posts/{id}/comments', ({ state, path, query, me }) =>
    success(pageComments(state, findPost(state, path.id), me, query)),
  ),

  ecosystemPostsCreateComment: post('/ecosystem-posts/comments', ({ state, body, me }) =>
    success(addComment(findPost(state, body.postId), me, body, COMMENT_LIMIT)),
  ),

  ecosystemPostsToggleCommentLike: post(
    '/ecosystem-posts/comments/{commentId}/like',
    ({ state, path, me }) => {
      requireCommunityAccess(me);
      // The path names no post, so the comments of all editorial posts are searched. A post can
      // stand as a Discussion because it has a list of comments.
      return success(toggleLike(requireComment(listPosts(state), path.commentId).likes, me));
    },
  ),

  ecosystemPostsUpdateComment: patch(
    '/ecosystem-posts/comments/{commentId}',
    ({ state, path, body, me }) => {
      editComment(listPosts(state), me, path.commentId, body.content, COMMENT_LIMIT);
      return success(null);
    },
  ),

  ecosystemPostsDeleteComment: del(
    '/ecosystem-posts/comments/{commentId}',
    ({ state, path, me }) => {
      deleteComment(listPosts(state), me, path.commentId);
      return success(null);
    },
  ),
};
