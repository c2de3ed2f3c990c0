/*
 * Samples for the operations on posts, comments, likes, reposts and leaders. The test fills the
 * placeholders itself, so a case gives just the path pattern, while the query is written out in
 * full and in the order of the keys in `params`: `{ page: 1, limit: 10 }` must come out as
 * `?page=1&limit=10`.
 */
import type { OperationCase } from '@/shared/api/generated/endpoints/operation-case';

/**
 * Where the operation's type is a bare `object`, `{ any: 1 }` serves as the sample, since no field
 * names are declared. The update with empty `content` and a null `linkPreviewUrl` shows that both
 * values stay in the JSON instead of being dropped. In the feed case `includeReposts` is text and
 * `hasMedia` a boolean, as `PostFeedParams` has them, yet both become plain words in the query.
 */
export const cases: OperationCase[] = [
  {
    name: 'profilePostsGetFeed',
    sends:
      'GET /profile/feed?page=1&sortBy=trending&dateRange=month&includeReposts=false&limit=1&hasMedia=true',
    params: {
      page: 1,
      sortBy: 'trending',
      dateRange: 'month',
      includeReposts: 'false',
      limit: 1,
      hasMedia: true,
    },
  },
  { name: 'profilePostsGetSinglePost', sends: 'GET /profile/posts/single/{postId}' },
  {
    name: 'profilePostsGetPostsByUserId',
    sends: 'GET /profile/posts/{userId}?page=1&limit=10',
    params: { page: 1, limit: 10 },
  },
  {
    name: 'profilePostsCreatePost',
    sends: 'POST /profile/posts',
    data: { content: '<p>Привет</p>' },
  },
  {
    name: 'profilePostsUpdatePost',
    sends: 'PUT /profile/posts/{postId}',
    data: { content: '', linkPreviewUrl: null },
  },
  { name: 'profilePostsDeletePost', sends: 'DELETE /profile/posts/{postId}' },
  { name: 'profilePostsToggleLike', sends: 'POST /profile/posts/{postId}/like' },
  { name: 'profilePostsGetLikeStatus', sends: 'GET /profile/posts/{postId}/like-status' },
  {
    name: 'profilePostsToggleRepost',
    sends: 'POST /profile/posts/{postId}/repost',
    data: { type: 'profile' },
  },
  {
    name: 'profilePostsRecordFeedViews',
    sends: 'POST /profile/posts/views',
    data: { postIds: ['post'] },
  },
  {
    name: 'profilePostsGetComments',
    sends: 'GET /profile/posts/{postId}/comments?page=1&limit=20',
    params: { page: 1, limit: 20 },
  },
  {
    name: 'profilePostsCreateComment',
    sends: 'POST /profile/posts/comments',
    data: { postId: 'post', content: 'Привет' },
  },
  { name: 'profilePostsToggleCommentLike', sends: 'POST /profile/posts/comments/{commentId}/like' },
  {
    name: 'profilePostsUpdateComment',
    sends: 'PUT /profile/posts/comments/{commentId}',
    data: { content: 'Привет' },
  },
  { name: 'profilePostsDeleteComment', sends: 'DELETE /profile/posts/comments/{commentId}' },
  { name: 'profilePostsGetLeaders', sends: 'GET /profile/leaders?limit=3', params: { limit: 3 } },
  { name: 'profilePostsGetMySmartLinks', sends: 'GET /profile/smart-links' },
  { name: 'profilePostsGetMyPosts', sends: 'GET /profile/posts/my/list?any=1', params: { any: 1 } },
  { name: 'profilePostsGetManualViews', sends: 'GET /profile/posts/{postId}/manual-views' },
  {
    name: 'profilePostsAdjustManualViews',
    sends: 'POST /profile/posts/{postId}/manual-views',
    data: { any: 1 },
  },
  {
    name: 'profilePostsCreateCommentOnPost',
    sends: 'POST /profile/posts/{postId}/comments',
    data: { any: 1 },
  },
  {
    name: 'profilePostsDeleteCommentFromPost',
    sends: 'DELETE /profile/posts/{postId}/comments/{commentId}',
  },
];
