/*
 * Lists the user story operations with the request each should send. Several rows share a path and
 * differ in method, such as GET and POST on /user-stories/{id}/comments, so the method is part of
 * what a row pins down. The comment row passes a parentCommentId, which makes it a reply.
 */
import type { OperationCase } from '@/shared/api/generated/endpoints/operation-case';

export const cases: OperationCase[] = [
  { name: 'userStoriesGetFeed', sends: 'GET /user-stories/feed' },
  { name: 'userStoriesDeleteStory', sends: 'DELETE /user-stories/{id}' },
  { name: 'userStoriesDeleteComment', sends: 'DELETE /user-stories/comments/{commentId}' },
  { name: 'userStoriesMarkViewed', sends: 'POST /user-stories/{id}/view' },
  { name: 'userStoriesGetViewers', sends: 'GET /user-stories/{id}/viewers' },
  { name: 'userStoriesToggleLike', sends: 'POST /user-stories/{id}/like' },
  { name: 'userStoriesGetComments', sends: 'GET /user-stories/{id}/comments' },
  {
    name: 'userStoriesAddComment',
    sends: 'POST /user-stories/{id}/comments',
    data: { content: 'Привет', parentCommentId: 'comment' },
  },
  { name: 'userStoriesGetUserStories', sends: 'GET /user-stories/user/{userId}' },
  { name: 'userStoriesGetStory', sends: 'GET /user-stories/{id}' },
  { name: 'userStoriesCreateStory', sends: 'POST /user-stories' },
];
