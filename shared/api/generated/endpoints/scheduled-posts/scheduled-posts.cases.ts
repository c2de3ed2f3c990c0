/*
 * Lists the expected method and path of the scheduled-post requests, with a body where one is
 * sent.
 */
import type { OperationCase } from '@/shared/api/generated/endpoints/operation-case';

/**
 * The update case sends the time alone, which `ScheduledPostUpdate` allows; `{id}` stays unfilled
 * in `sends`.
 */
export const cases: OperationCase[] = [
  { name: 'scheduledPostsListOwn', sends: 'GET /profile/posts/scheduled' },
  {
    name: 'scheduledPostsSchedule',
    sends: 'POST /profile/posts/scheduled',
    data: { content: '', scheduledAt: '2030-01-02T03:04:05.000Z' },
  },
  {
    name: 'scheduledPostsUpdate',
    sends: 'PUT /profile/posts/scheduled/{id}',
    data: { scheduledAt: '2030-01-02T03:04:05.000Z' },
  },
  { name: 'scheduledPostsRemove', sends: 'DELETE /profile/posts/scheduled/{id}' },
  { name: 'scheduledPostsPublishNow', sends: 'POST /profile/posts/scheduled/{id}/publish' },
];
