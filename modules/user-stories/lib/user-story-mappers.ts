/*
 * Turns the server's story, group and viewer records into the shapes the screens use. The author
 * mapping is the shared base: stories, groups and viewer rows all go through it, so names and
 * profile keys are formed the same way everywhere. Optional fields get their defaults here, and
 * the functions change none of their input.
 */
import { getStoryDurationMs } from '@/modules/stories/lib/story-view';
import type { StoryCommentDto } from '@/shared/api/generated/endpoints/stories/stories';
import type {
  UserStoryAuthorDto,
  UserStoryDto,
  UserStoryGroupDto,
  UserStoryViewerDto,
} from '@/shared/api/generated/endpoints/user-stories/user-stories';
import type { ImageRef } from '@/shared/api/image-url';
import { getAuthorName } from '@/shared/lib/overview-format';

export type UserStoryAuthor = {
  id: string;
  name: string;
  avatarKey: ImageRef | null;
  /** Leads to the author's public page. */
  profileKey: string;
};

/** One story of a member, ready to be shown. */
export type UserStoryView = {
  id: string;
  author: UserStoryAuthor;
  mediaUrl: string;
  isVideo: boolean;
  caption: string | null;
  durationMs: number;
  createdAt: string;
  likesCount: number;
  commentsCount: number;
  viewsCount: number;
  isLiked: boolean;
  isViewed: boolean;
};

/** All stories of one author. */
export type UserStoryGroup = {
  author: UserStoryAuthor;
  stories: UserStoryView[];
  /**
   * Worked out from the stories when the group is mapped, so it has to be mapped anew after a
   * story's viewed flag changes.
   */
  hasUnseen: boolean;
};

/** Somebody who has seen a story of one's own. */
export type UserStoryViewerRow = {
  userId: string;
  name: string;
  avatarKey: ImageRef | null;
  profileKey: string;
  viewedAt: string;
  hasLiked: boolean;
};

/**
 * The public slug is preferred as the profile key, and the id stands in when the slug is null or
 * undefined.
 */
export const toUserStoryAuthor = (author: UserStoryAuthorDto): UserStoryAuthor => ({
  id: author.id,
  name: getAuthorName(author),
  avatarKey: author.avatar,
  profileKey: author.publicSlug ?? author.id,
});

/**
 * A caption of nothing but spaces becomes null, so a screen needs just one test for "no caption".
 * Missing counts become 0, while the liked and viewed flags are taken as they come.
 */
export const toUserStoryView = (story: UserStoryDto): UserStoryView => ({
  id: story.id,
  author: toUserStoryAuthor(story.author),
  mediaUrl: story.mediaUrl,
  isVideo: story.mediaType === 'video',
  caption: story.caption?.trim() || null,
  durationMs: getStoryDurationMs(story.duration),
  createdAt: story.createdAt,
  likesCount: story.likesCount ?? 0,
  commentsCount: story.commentsCount ?? 0,
  viewsCount: story.viewsCount ?? 0,
  isLiked: story.isLiked,
  isViewed: story.isViewed,
});

/**
 * An author without stories counts as having nothing unseen, since `some` is false for an empty
 * list.
 */
export const toUserStoryGroup = ({ author, stories }: UserStoryGroupDto): UserStoryGroup => ({
  author: toUserStoryAuthor(author),
  stories: stories.map(toUserStoryView),
  hasUnseen: stories.some(({ isViewed }) => !isViewed),
});

export function toUserStoryViewerRow({
  user,
  viewedAt,
  liked,
}: UserStoryViewerDto): UserStoryViewerRow {
  // The person's id is taken out and returned as userId; the name, avatar and profile key pass
  // through unchanged.
  const { id, ...person } = toUserStoryAuthor(user);
  return { userId: id, ...person, viewedAt, hasLiked: liked };
}

/** Members' comments may name their author by the display name alone. */
export const toStoryCommentSource = (comment: StoryCommentDto): StoryCommentDto => ({
  ...comment,
  user: {
    ...comment.user,
    pseudonym: comment.user.pseudonym || (comment.user.displayName ?? null),
  },
});

/**
 * Flags of seen, seen, unseen give index 2. When all are seen, or the list is empty, findIndex
 * gives -1 and the result is 0, so with an empty list the index points at nothing.
 */
export const findFirstUnseenIndex = (stories: readonly UserStoryView[]): number =>
  Math.max(
    0,
    stories.findIndex(({ isViewed }) => !isViewed),
  );
