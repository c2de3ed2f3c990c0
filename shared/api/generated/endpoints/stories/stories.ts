/*
 * Declares the story endpoints and the shapes they exchange. Each definition call is given a path,
 * and a mutation also its name and verb; it returns a URL builder, a request function, a key,
 * options and a hook, which are renamed on export so that every operation has its own set. Reads
 * go through `defineQuery` and writes through `defineMutation`. Stories and their comments are
 * separate reads, joined by the story id in the path.
 */
import type { LikeToggleResult } from '@/shared/api/generated/endpoints/profile-posts/profile-posts';
import type { ImageRef } from '@/shared/api/image-url';
import { list, record } from '@/shared/api/promised-answer';
import { defineMutation, defineQuery, type } from '@/shared/api/rest-operation';

/** One editorial story. */
export type StoryDto = {
  id: string;
  title?: string | null;
  description?: string | null;
  imageUrl: ImageRef;
  /** Seconds. */
  duration?: number | null;
  createdAt?: string | null;
  /** The editorial post that the story leads to. */
  linkedPostId?: string | null;
  likesCount?: number | null;
  isLiked?: boolean | null;
  isViewed?: boolean | null;
};

/** Comments and their answers come as one flat list, linked by `parentId`. */
export type StoryCommentDto = {
  id: string;
  content: string;
  createdAt: string;
  /**
   * Null marks a top-level comment, so threads are built by grouping the flat list on this field.
   */
  parentId: string | null;
  /** The author of the comment answered. */
  replyTo: { pseudonym: string | null } | null;
  user: {
    id: string;
    pseudonym: string | null;
    displayName?: string | null;
    avatar: ImageRef | null;
  };
};

/**
 * Leaving out `parentCommentId` posts a top-level comment. The same link comes back under another
 * name, `parentId`.
 */
export type StoryCommentBody = { content: string; parentCommentId?: string };

/**
 * Only `id` is named to `list`; the other fields, `imageUrl` included, rest on the type alone.
 */
export const {
  getUrl: getStoriesGetActiveStoriesUrl,
  request: storiesGetActiveStories,
  getQueryKey: getStoriesGetActiveStoriesQueryKey,
  getQueryOptions: getStoriesGetActiveStoriesQueryOptions,
  useOperation: useStoriesGetActiveStories,
} = defineQuery('/stories', { answer: list<StoryDto>('id') });

/**
 * No body says which way to switch, so the outcome is read from `liked` in the answer. A story
 * holds the same state as `isLiked`, so the answer cannot simply be spread over a `StoryDto`.
 */
export const {
  getUrl: getStoriesToggleLikeUrl,
  request: storiesToggleLike,
  getMutationKey: getStoriesToggleLikeMutationKey,
  getMutationOptions: getStoriesToggleLikeMutationOptions,
  useOperation: useStoriesToggleLike,
} = defineMutation('storiesToggleLike', 'POST', '/stories/{id}/like', {
  answer: record<LikeToggleResult>('liked', 'likesCount'),
});

export const {
  getUrl: getStoriesMarkViewedUrl,
  request: storiesMarkViewed,
  getMutationKey: getStoriesMarkViewedMutationKey,
  getMutationOptions: getStoriesMarkViewedMutationOptions,
  useOperation: useStoriesMarkViewed,
} = defineMutation('storiesMarkViewed', 'POST', '/stories/{id}/view');

/**
 * `user` is named beside `id` because the type has it non-null, while the pseudonym and avatar
 * inside it may be null.
 */
export const {
  getUrl: getStoriesGetCommentsUrl,
  request: storiesGetComments,
  getQueryKey: getStoriesGetCommentsQueryKey,
  getQueryOptions: getStoriesGetCommentsQueryOptions,
  useOperation: useStoriesGetComments,
} = defineQuery('/stories/{id}/comments', { answer: list<StoryCommentDto>('id', 'user') });

/**
 * No answer shape is given, so the typed form of a new comment comes from `storiesGetComments`.
 */
export const {
  getUrl: getStoriesAddCommentUrl,
  request: storiesAddComment,
  getMutationKey: getStoriesAddCommentMutationKey,
  getMutationOptions: getStoriesAddCommentMutationOptions,
  useOperation: useStoriesAddComment,
} = defineMutation('storiesAddComment', 'POST', '/stories/{id}/comments', {
  body: type<StoryCommentBody>(),
});

/**
 * The path holds the comment id alone; a caller that refreshes the story's comments afterwards
 * must keep the story id itself.
 */
export const {
  getUrl: getStoriesDeleteCommentUrl,
  request: storiesDeleteComment,
  getMutationKey: getStoriesDeleteCommentMutationKey,
  getMutationOptions: getStoriesDeleteCommentMutationOptions,
  useOperation: useStoriesDeleteComment,
} = defineMutation('storiesDeleteComment', 'DELETE', '/stories/comments/{commentId}');

/**
 * `object` accepts any non-primitive value, so the compiler does not check the story's fields
 * here.
 */
export const {
  getUrl: getStoriesCreateStoryUrl,
  request: storiesCreateStory,
  getMutationKey: getStoriesCreateStoryMutationKey,
  getMutationOptions: getStoriesCreateStoryMutationOptions,
  useOperation: useStoriesCreateStory,
} = defineMutation('storiesCreateStory', 'POST', '/stories', { body: type<object>() });

/**
 * Unlike the list at `/stories`, this read declares no answer type, so `StoryDto` is not promised
 * for it.
 */
export const {
  getUrl: getStoriesGetStoryUrl,
  request: storiesGetStory,
  getQueryKey: getStoriesGetStoryQueryKey,
  getQueryOptions: getStoriesGetStoryQueryOptions,
  useOperation: useStoriesGetStory,
} = defineQuery('/stories/{id}');

export const {
  getUrl: getStoriesUpdateStoryUrl,
  request: storiesUpdateStory,
  getMutationKey: getStoriesUpdateStoryMutationKey,
  getMutationOptions: getStoriesUpdateStoryMutationOptions,
  useOperation: useStoriesUpdateStory,
} = defineMutation('storiesUpdateStory', 'PUT', '/stories/{id}', { body: type<object>() });

export const {
  getUrl: getStoriesDeleteStoryUrl,
  request: storiesDeleteStory,
  getMutationKey: getStoriesDeleteStoryMutationKey,
  getMutationOptions: getStoriesDeleteStoryMutationOptions,
  useOperation: useStoriesDeleteStory,
} = defineMutation('storiesDeleteStory', 'DELETE', '/stories/{id}');

/**
 * Two segments follow `/stories`, which keeps this path apart from `/stories/{id}`.
 */
export const {
  getUrl: getStoriesGetAllStoriesUrl,
  request: storiesGetAllStories,
  getQueryKey: getStoriesGetAllStoriesQueryKey,
  getQueryOptions: getStoriesGetAllStoriesQueryOptions,
  useOperation: useStoriesGetAllStories,
} = defineQuery('/stories/admin/all');
