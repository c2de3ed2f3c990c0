/*
 * Declares the operations on user stories: the feed, single stories, views, likes and comments.
 * The feed answers with groups, one per author, that hold the stories themselves. Comment and like
 * types are borrowed from the stories and profile-posts endpoints, so a change of those types
 * reaches the operations here too. Types are checked at compile time, while the paths given to
 * list and record are values that exist when the program runs.
 */
import type { LikeToggleResult } from '@/shared/api/generated/endpoints/profile-posts/profile-posts';
import type {
  StoryCommentBody,
  StoryCommentDto,
} from '@/shared/api/generated/endpoints/stories/stories';
import type { ImageRef } from '@/shared/api/image-url';
import { list, record } from '@/shared/api/promised-answer';
import { defineMutation, defineQuery, type } from '@/shared/api/rest-operation';

/**
 * Used for the author of a story, the head of a group and a viewer alike. The id is the one field
 * that can not be null, so a label or a link needs a fallback for the case that both names or the
 * slug are null.
 */
export type UserStoryAuthorDto = {
  id: string;
  displayName: string | null;
  pseudonym: string | null;
  avatar: ImageRef | null;
  publicSlug: string | null;
};

export type UserStoryDto = {
  id: string;
  author: UserStoryAuthorDto;
  /** A video may be a path of the server that begins with "/api/". */
  mediaUrl: string;
  /** "video"; anything else is a photo. */
  mediaType: string;
  /**
   * May be missing as well as null, unlike duration, which is always declared but may be null.
   */
  caption?: string | null;
  /** Seconds. */
  duration: number | null;
  createdAt: string;
  /**
   * The three counts may be null. Adding 1 to null gives 1 in JavaScript, so an optimistic update
   * can turn an unknown count into a wrong one.
   */
  likesCount: number | null;
  commentsCount: number | null;
  viewsCount: number | null;
  /**
   * The like and the view are those of the user who asks, and are plain booleans without an
   * unknown state.
   */
  isLiked: boolean;
  isViewed: boolean;
};

/** One author's stories, in showing order. */
export type UserStoryGroupDto = { author: UserStoryAuthorDto; stories: UserStoryDto[] };

/**
 * Joins a viewer with the time of the view and whether that viewer liked the story, so likes need
 * no second request here.
 */
export type UserStoryViewerDto = { user: UserStoryAuthorDto; viewedAt: string; liked: boolean };

/**
 * The paths reach into the groups: the author of a group, then the id and author of each story
 * inside it. The author therefore occurs twice, once on the group and once on each story.
 */
export const {
  getUrl: getUserStoriesGetFeedUrl,
  request: userStoriesGetFeed,
  getQueryKey: getUserStoriesGetFeedQueryKey,
  getQueryOptions: getUserStoriesGetFeedQueryOptions,
  useOperation: useUserStoriesGetFeed,
} = defineQuery('/user-stories/feed', {
  answer: list<UserStoryGroupDto>('author', 'stories[].id', 'stories[].author'),
});

export const {
  getUrl: getUserStoriesDeleteStoryUrl,
  request: userStoriesDeleteStory,
  getMutationKey: getUserStoriesDeleteStoryMutationKey,
  getMutationOptions: getUserStoriesDeleteStoryMutationOptions,
  useOperation: useUserStoriesDeleteStory,
} = defineMutation('userStoriesDeleteStory', 'DELETE', '/user-stories/{id}');

/**
 * Needs the comment's id alone; the story's id does not occur in the path, though reading and
 * adding comments go by it.
 */
export const {
  getUrl: getUserStoriesDeleteCommentUrl,
  request: userStoriesDeleteComment,
  getMutationKey: getUserStoriesDeleteCommentMutationKey,
  getMutationOptions: getUserStoriesDeleteCommentMutationOptions,
  useOperation: useUserStoriesDeleteComment,
} = defineMutation('userStoriesDeleteComment', 'DELETE', '/user-stories/comments/{commentId}');

export const {
  getUrl: getUserStoriesMarkViewedUrl,
  request: userStoriesMarkViewed,
  getMutationKey: getUserStoriesMarkViewedMutationKey,
  getMutationOptions: getUserStoriesMarkViewedMutationOptions,
  useOperation: useUserStoriesMarkViewed,
} = defineMutation('userStoriesMarkViewed', 'POST', '/user-stories/{id}/view');

/**
 * Only user is named to list; viewedAt and liked rest on the type argument.
 */
export const {
  getUrl: getUserStoriesGetViewersUrl,
  request: userStoriesGetViewers,
  getQueryKey: getUserStoriesGetViewersQueryKey,
  getQueryOptions: getUserStoriesGetViewersQueryOptions,
  useOperation: useUserStoriesGetViewers,
} = defineQuery('/user-stories/{id}/viewers', {
  answer: list<UserStoryViewerDto>('user'),
});

/**
 * No separate request for taking a like back is declared here. Take the state from the liked and
 * likesCount of the answer instead of assuming that a call ends in a like.
 */
export const {
  getUrl: getUserStoriesToggleLikeUrl,
  request: userStoriesToggleLike,
  getMutationKey: getUserStoriesToggleLikeMutationKey,
  getMutationOptions: getUserStoriesToggleLikeMutationOptions,
  useOperation: useUserStoriesToggleLike,
} = defineMutation('userStoriesToggleLike', 'POST', '/user-stories/{id}/like', {
  answer: record<LikeToggleResult>('liked', 'likesCount'),
});

export const {
  getUrl: getUserStoriesGetCommentsUrl,
  request: userStoriesGetComments,
  getQueryKey: getUserStoriesGetCommentsQueryKey,
  getQueryOptions: getUserStoriesGetCommentsQueryOptions,
  useOperation: useUserStoriesGetComments,
} = defineQuery('/user-stories/{id}/comments', { answer: list<StoryCommentDto>('id', 'user') });

/**
 * Shares its path with userStoriesGetComments and differs in the method. The body type is the one
 * from the stories endpoints, with content and parentCommentId as in the matching case.
 */
export const {
  getUrl: getUserStoriesAddCommentUrl,
  request: userStoriesAddComment,
  getMutationKey: getUserStoriesAddCommentMutationKey,
  getMutationOptions: getUserStoriesAddCommentMutationOptions,
  useOperation: useUserStoriesAddComment,
} = defineMutation('userStoriesAddComment', 'POST', '/user-stories/{id}/comments', {
  body: type<StoryCommentBody>(),
});

export const {
  getUrl: getUserStoriesGetUserStoriesUrl,
  request: userStoriesGetUserStories,
  getQueryKey: getUserStoriesGetUserStoriesQueryKey,
  getQueryOptions: getUserStoriesGetUserStoriesQueryOptions,
  useOperation: useUserStoriesGetUserStories,
} = defineQuery('/user-stories/user/{userId}');

/**
 * The feed's path has the same form, so an id of "feed" would give the address of
 * userStoriesGetFeed. No answer type is declared, unlike for the stories within the feed.
 */
export const {
  getUrl: getUserStoriesGetStoryUrl,
  request: userStoriesGetStory,
  getQueryKey: getUserStoriesGetStoryQueryKey,
  getQueryOptions: getUserStoriesGetStoryQueryOptions,
  useOperation: useUserStoriesGetStory,
} = defineQuery('/user-stories/{id}');

export const {
  getUrl: getUserStoriesCreateStoryUrl,
  request: userStoriesCreateStory,
  getMutationKey: getUserStoriesCreateStoryMutationKey,
  getMutationOptions: getUserStoriesCreateStoryMutationOptions,
  useOperation: useUserStoriesCreateStory,
} = defineMutation('userStoriesCreateStory', 'POST', '/user-stories');
