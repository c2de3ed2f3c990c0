/*
 * Serves the posts of members together with their likes, reposts, views and comments. Handlers
 * find a post or comment in the shared state and change that very object, so there is no separate
 * step that saves it. Lookups here are bound to the profile kind, but a repost may point at
 * another kind. Lists of posts go through pagePosts, which shapes them for the signed-in viewer.
 */
import { randomUUID } from 'node:crypto';

import { numberPage, success } from '@/server/core/answers';
import { del, type EndpointsOf, get, post, put, type SignedInCall } from '@/server/core/endpoint';
import { getOrigin } from '@/server/core/origin';
import { Refusal } from '@/server/core/refusal';
import type { State } from '@/server/core/state';
import { listLeaders } from '@/server/people/activity';
import { requireCommunityAccess } from '@/server/people/community';
import type { Person } from '@/server/people/person';
import {
  addComment,
  deleteComment,
  editComment,
  pageComments,
  requireComment,
} from '@/server/posts/comments';
import { sortFeed } from '@/server/posts/feeds';
import {
  countReposts,
  describeProfilePost,
  findRepostBy,
  getPosts,
  listPostsOf,
  requirePost,
} from '@/server/posts/kept-posts';
import { describeLikes, toggleLike } from '@/server/posts/likes';
import { type KeptPost, makePost, toPostRelease } from '@/server/posts/make-post';
import { requireRelease } from '@/server/releases/catalogue';
import type * as ProfilePosts from '@/shared/api/generated/endpoints/profile-posts/profile-posts';

/**
 * Given both when a comment is added and when it is edited, so the two can't drift apart.
 */
const COMMENT_LIMIT = 500;

const listPosts = (state: State) => listPostsOf(state, 'profile');
const findPost = (state: State, id: string) => requirePost(state, 'profile', id);

/**
 * Returns the kept object itself, not a copy: the update handler writes to it and removePost finds
 * it by identity.
 */
function findOwnPost(state: State, me: Person, id: string): KeptPost {
  const own = findPost(state, id);
  if (own.authorId !== me.profile.id) throw new Refusal(403, 'Это не ваш пост');
  return own;
}

/**
 * Cuts the page first and describes afterwards, so the work of describeProfilePost is spent on one
 * page and not on the whole list.
 */
function pagePosts(call: SignedInCall<unknown>, posts: readonly KeptPost[]) {
  const { state, query, me } = call;
  const page = numberPage('posts', posts, query);
  return success({
    ...page,
    posts: page.posts.map((each) => describeProfilePost(state, each, me, getOrigin(call))),
  });
}

/**
 * The post must be the very object that stands in the list. indexOf compares by identity, and for
 * a copy it would give -1, which makes splice cut off the last post.
 */
function removePost(state: State, removed: KeptPost): void {
  const posts = getPosts(state);
  posts.splice(posts.indexOf(removed), 1);
}

/**
 * A repost is a post of its own, with its own id, likes and comments, that keeps no more than the
 * id and type of its origin. The origin can therefore vanish later and leave the repost standing.
 */
function repost(
  state: State,
  me: Person,
  id: string,
  { type, comment, mediaUrl, attachedReleaseId }: ProfilePosts.RepostRequest,
): void {
  // The type from the request picks the kind to search, since findPost would see profile posts
  // alone.
  const { id: originId } = requirePost(state, type, id);
  getPosts(state).unshift(
    makePost({
      id: randomUUID(),
      authorId: me.profile.id,
      content: comment ?? '',
      media: mediaUrl ? [mediaUrl] : [],
      release: attachedReleaseId ? toPostRelease(requireRelease(me, attachedReleaseId)) : null,
      repostOf: { id: originId, type },
    }),
  );
}

export const profilePosts: EndpointsOf<typeof ProfilePosts> = {
  profilePostsGetFeed: get('/profile/feed', (call) =>
    pagePosts(call, sortFeed(call.state, listPosts(call.state), call.query)),
  ),

  profilePostsGetLeaders: get('/profile/leaders', ({ state, query }) =>
    success(listLeaders(state, Number(query.limit ?? 10))),
  ),

  profilePostsGetSinglePost: get('/profile/posts/single/{postId}', (call) =>
    success(
      describeProfilePost(
        call.state,
        findPost(call.state, call.path.postId),
        call.me,
        getOrigin(call),
      ),
    ),
  ),

  profilePostsGetPostsByUserId: get('/profile/posts/{userId}', (call) =>
    pagePosts(
      call,
      listPosts(call.state).filter(({ authorId }) => authorId === call.path.userId),
    ),
  ),

  profilePostsUpdatePost: put('/profile/posts/{postId}', ({ state, path, body, me }) => {
    const own = findOwnPost(state, me, path.postId);
    // Trimming serves the check alone: blank text is refused, but accepted text is kept with its
    // outer spaces.
    if (!body.content?.trim()) throw new Refusal(400, 'Напишите что-нибудь');
    own.content = body.content;
    own.isEdited = true;
    // Null takes the card away; when the field is left out, the card stays.
    if (body.linkPreviewUrl === null) own.linkPreview = null;
    return success(null);
  }),

  profilePostsDeletePost: del('/profile/posts/{postId}', ({ state, path, me }) => {
    removePost(state, findOwnPost(state, me, path.postId));
    return success(null);
  }),

  profilePostsToggleLike: post('/profile/posts/{postId}/like', ({ state, path, me }) => {
    requireCommunityAccess(me);
    return success(toggleLike(findPost(state, path.postId).likes, me));
  }),

  profilePostsGetLikeStatus: get('/profile/posts/{postId}/like-status', ({ state, path, me }) =>
    success({ liked: describeLikes(findPost(state, path.postId).likes, me).isLiked }),
  ),

  profilePostsToggleRepost: post('/profile/posts/{postId}/repost', ({ state, path, body, me }) => {
    requireCommunityAccess(me);
    // Read before the change, so !own below tells the new state: no repost found means one is made
    // and reposted is true.
    const own = findRepostBy(state, me, path.postId);
    if (own) removePost(state, own);
    else repost(state, me, path.postId, body);
    // Searches posts of every kind, as the origin may be an editorial one. It may also be gone
    // when a repost of it is taken back, and the count is then 0. Counting after the change lets
    // the answer include it.
    const origin = getPosts(state).find(({ id }) => id === path.postId);
    return success({ reposted: !own, repostsCount: origin ? countReposts(state, origin) : 0 });
  }),

  profilePostsRecordFeedViews: post('/profile/posts/views', ({ state, body }) => {
    for (const seen of listPosts(state)) {
      // An id repeated in one request still adds a single view, because the loop runs over posts
      // and not over the ids sent.
      if (body.postIds.includes(seen.id)) seen.viewsCount += 1;
    }
    return success(null);
  }),

  profilePostsGetComments: get('/profile/posts/{postId}/comments', ({ state, path, query, me }) =>
    success(pageComments(state, findPost(state, path.postId), me, query)),
  ),

  profilePostsCreateComment: post('/profile/posts/comments', ({ state, body, me }) =>
    success(addComment(findPost(state, body.postId), me, body, COMMENT_LIMIT)),
  ),

  profilePostsToggleCommentLike: post(
    '/profile/posts/comments/{commentId}/like',
    ({ state, path, me }) => {
      requireCommunityAccess(me);
      // The path names no post, so the comment is sought through all profile posts.
      return success(toggleLike(requireComment(listPosts(state), path.commentId).likes, me));
    },
  ),

  profilePostsUpdateComment: put(
    '/profile/posts/comments/{commentId}',
    ({ state, path, body, me }) => {
      editComment(listPosts(state), me, path.commentId, body.content, COMMENT_LIMIT);
      return success(null);
    },
  ),

  profilePostsDeleteComment: del('/profile/posts/comments/{commentId}', ({ state, path, me }) => {
    deleteComment(listPosts(state), me, path.commentId);
    return success(null);
  }),
};
