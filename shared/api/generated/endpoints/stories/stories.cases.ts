/*
 * Pairs each story operation with the request it is expected to send: a verb and path template,
 * plus a sample body where the operation takes one. Each `name` equals a `request` export of the
 * story endpoints.
 */
import type { OperationCase } from '@/shared/api/generated/endpoints/operation-case';

/**
 * Placeholders such as `{id}` stay unfilled in `sends`, so the text must match the definition's
 * path letter for letter.
 */
export const cases: OperationCase[] = [
  { name: 'storiesGetActiveStories', sends: 'GET /stories' },
  { name: 'storiesToggleLike', sends: 'POST /stories/{id}/like' },
  { name: 'storiesMarkViewed', sends: 'POST /stories/{id}/view' },
  { name: 'storiesGetComments', sends: 'GET /stories/{id}/comments' },
  {
    name: 'storiesAddComment',
    sends: 'POST /stories/{id}/comments',
    data: { content: 'Привет', parentCommentId: 'comment' },
  },
  { name: 'storiesDeleteComment', sends: 'DELETE /stories/comments/{commentId}' },
  { name: 'storiesCreateStory', sends: 'POST /stories', data: { any: 1 } },
  { name: 'storiesGetStory', sends: 'GET /stories/{id}' },
  { name: 'storiesUpdateStory', sends: 'PUT /stories/{id}', data: { any: 1 } },
  { name: 'storiesDeleteStory', sends: 'DELETE /stories/{id}' },
  { name: 'storiesGetAllStories', sends: 'GET /stories/admin/all' },
];
