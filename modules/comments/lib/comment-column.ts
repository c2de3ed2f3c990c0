import type { CommentDepth } from '@/modules/comments/lib/comment-guides';

type Column = { avatarLeft: number; avatarSize: number; avatarTop: number; bodyLeft: number };

/** Where the parts of a comment stand at each depth, from the inner edge of the row's gutter. */
export const COMMENT_COLUMN: Record<CommentDepth, Column> = {
  0: { avatarLeft: 0, avatarSize: 32, avatarTop: 12, bodyLeft: 44 },
  1: { avatarLeft: 44, avatarSize: 24, avatarTop: 9, bodyLeft: 78 },
  2: { avatarLeft: 78, avatarSize: 20, avatarTop: 11, bodyLeft: 108 },
};

export const COMMENT_BODY_TOP = 12;

/** How far from the row's inner edge the middle of the avatar stands. */
export const getAvatarCenter = (depth: CommentDepth): number =>
  COMMENT_COLUMN[depth].avatarLeft + COMMENT_COLUMN[depth].avatarSize / 2;
