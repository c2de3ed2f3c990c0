/*
 * Lists sample calls for the ecosystem post operations, each paired with the request line it
 * stands for. A `name` equals the export of a request function in `ecosystem-posts.ts`, and
 * `sends` holds the HTTP method and the URL. Query values sit in `params` and the body in `data`;
 * both are left out where the operation declares neither. Path placeholders such as `{id}` stay
 * unfilled in `sends`.
 */
import type { OperationCase } from '@/shared/api/generated/endpoints/operation-case';

/**
 * Query keys in `sends` follow the key order of `params`: `sortBy`, `limit`, `page` give
 * `?sortBy=popular&limit=20&page=2`. `{ any: 1 }` is used where the operation types its body or
 * params as a bare `object`.
 */
export const cases: OperationCase[] = [
  {
    name: 'ecosystemPostsFindAll',
    sends: 'GET /ecosystem-posts?sortBy=popular&limit=20&page=2',
    params: { sortBy: 'popular', limit: 20, page: 2 },
  },
  { name: 'ecosystemPostsFindOne', sends: 'GET /ecosystem-posts/{id}' },
  { name: 'ecosystemPostsToggleLike', sends: 'POST /ecosystem-posts/{id}/like' },
  { name: 'ecosystemPostsCheckLikeStatus', sends: 'GET /ecosystem-posts/{id}/like-status' },
  {
    name: 'ecosystemPostsGetComments',
    sends: 'GET /ecosystem-posts/{id}/comments?page=1&limit=20',
    params: { page: 1, limit: 20 },
  },
  {
    name: 'ecosystemPostsCreateComment',
    sends: 'POST /ecosystem-posts/comments',
    data: { postId: 'post', content: 'Привет' },
  },
  {
    name: 'ecosystemPostsToggleCommentLike',
    sends: 'POST /ecosystem-posts/comments/{commentId}/like',
  },
  {
    name: 'ecosystemPostsUpdateComment',
    sends: 'PATCH /ecosystem-posts/comments/{commentId}',
    data: { content: 'Привет' },
  },
  { name: 'ecosystemPostsDeleteComment', sends: 'DELETE /ecosystem-posts/comments/{commentId}' },
  { name: 'ecosystemPostsCreate', sends: 'POST /ecosystem-posts', data: { any: 1 } },
  { name: 'ecosystemPostsUpdate', sends: 'PATCH /ecosystem-posts/{id}', data: { any: 1 } },
  { name: 'ecosystemPostsRemove', sends: 'DELETE /ecosystem-posts/{id}' },
  { name: 'ecosystemPostsPublish', sends: 'POST /ecosystem-posts/{id}/publish' },
  { name: 'ecosystemPostsUnpublish', sends: 'POST /ecosystem-posts/{id}/unpublish' },
  { name: 'ecosystemPostsGetManualViews', sends: 'GET /ecosystem-posts/{id}/manual-views' },
  {
    name: 'ecosystemPostsAdjustManualViews',
    sends: 'POST /ecosystem-posts/{id}/manual-views',
    data: { any: 1 },
  },
  {
    name: 'ecosystemPostsCreateCommentOnPost',
    sends: 'POST /ecosystem-posts/{id}/comments',
    data: { any: 1 },
  },
  {
    name: 'ecosystemPostsDeleteCommentFromPost',
    sends: 'DELETE /ecosystem-posts/{id}/comments/{commentId}',
  },
  {
    name: 'ecosystemPostsGetTrendingHashtags',
    sends: 'GET /ecosystem-posts/hashtags/trending?any=1',
    params: { any: 1 },
  },
];
