/*
 * Lists, schedules, changes, removes and publishes a member's own waiting posts. The list and the
 * create request share one address and differ in method; the others add the post's id. The body
 * types build on those of ordinary profile posts, so a change there reaches this code too.
 */
import type {
  CreatePostBody,
  PostUpdate,
} from '@/shared/api/generated/endpoints/profile-posts/profile-posts';
import { list } from '@/shared/api/promised-answer';
import { defineMutation, defineQuery, type } from '@/shared/api/rest-operation';

/** An own post that waits for its time; empty fields are null. */
export type ScheduledPost = {
  id: string;
  /** HTML. */
  content: string;
  scheduledAt: string;
  mediaUrl: string | null;
  /**
   * Unlike `mediaUrl`, this is not typed as nullable; a post without media has an empty array.
   */
  mediaUrls: string[];
  mediaType: 'image' | 'video' | null;
  attachedReleaseId: string | null;
  smartLink: object | null;
};

/** `scheduledAt` is in UTC, with milliseconds and "Z". */
export type ScheduledPostBody = CreatePostBody & { scheduledAt: string };

/** May hold the time alone: the text then stays. */
export type ScheduledPostUpdate = Partial<PostUpdate> & { scheduledAt: string };

/**
 * Names just `id` and `mediaUrls` to `list`. The other fields rest on the type, which is gone at
 * run time.
 */
export const {
  getUrl: getScheduledPostsListOwnUrl,
  request: scheduledPostsListOwn,
  getQueryKey: getScheduledPostsListOwnQueryKey,
  getQueryOptions: getScheduledPostsListOwnQueryOptions,
  useOperation: useScheduledPostsListOwn,
} = defineQuery('/profile/posts/scheduled', { answer: list<ScheduledPost>('id', 'mediaUrls?[]') });

export const {
  getUrl: getScheduledPostsScheduleUrl,
  request: scheduledPostsSchedule,
  getMutationKey: getScheduledPostsScheduleMutationKey,
  getMutationOptions: getScheduledPostsScheduleMutationOptions,
  useOperation: useScheduledPostsSchedule,
} = defineMutation('scheduledPostsSchedule', 'POST', '/profile/posts/scheduled', {
  body: type<ScheduledPostBody>(),
});

/**
 * `scheduledAt` is required even when just the text changes, so send the current time back with
 * it.
 */
export const {
  getUrl: getScheduledPostsUpdateUrl,
  request: scheduledPostsUpdate,
  getMutationKey: getScheduledPostsUpdateMutationKey,
  getMutationOptions: getScheduledPostsUpdateMutationOptions,
  useOperation: useScheduledPostsUpdate,
} = defineMutation('scheduledPostsUpdate', 'PUT', '/profile/posts/scheduled/{id}', {
  body: type<ScheduledPostUpdate>(),
});

export const {
  getUrl: getScheduledPostsRemoveUrl,
  request: scheduledPostsRemove,
  getMutationKey: getScheduledPostsRemoveMutationKey,
  getMutationOptions: getScheduledPostsRemoveMutationOptions,
  useOperation: useScheduledPostsRemove,
} = defineMutation('scheduledPostsRemove', 'DELETE', '/profile/posts/scheduled/{id}');

/**
 * No body is declared: the id in the path picks the post, and no new time is sent.
 */
export const {
  getUrl: getScheduledPostsPublishNowUrl,
  request: scheduledPostsPublishNow,
  getMutationKey: getScheduledPostsPublishNowMutationKey,
  getMutationOptions: getScheduledPostsPublishNowMutationOptions,
  useOperation: useScheduledPostsPublishNow,
} = defineMutation('scheduledPostsPublishNow', 'POST', '/profile/posts/scheduled/{id}/publish');
