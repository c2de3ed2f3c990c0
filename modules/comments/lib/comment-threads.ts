import {
  type CommentDepth,
  type CommentGuide,
  getCommentGuides,
} from '@/modules/comments/lib/comment-guides';
import type { PostAuthor } from '@/modules/posts/lib/post';
import { toPostAuthor } from '@/modules/posts/lib/post-mappers';
import type {
  CommentRequest,
  PostCommentDto,
} from '@/shared/api/generated/endpoints/profile-posts/profile-posts';
import type { ImageRef } from '@/shared/api/image-url';

export type PostComment = {
  id: string;
  /** The first comment of its thread; its own id on that one. */
  rootId: string;
  depth: CommentDepth;
  author: PostAuthor;
  text: string;
  createdAt: string;
  isEdited: boolean;
  likesCount: number;
  isLiked: boolean;
  imageUrl: ImageRef | null;
  /** Whom it answers, where the lines beside it no longer tell. */
  replyToName: string | null;
  /** The comment and all answers under it. */
  branchSize: number;
};

/** `replies` stand in the order in which they are drawn. */
export type CommentThread = { root: PostComment; replies: PostComment[] };

/** `count` is how many replies of the thread are hidden. */
export type RepliesToggleRow = {
  kind: 'show-replies' | 'show-more' | 'hide-replies';
  key: string;
  rootId: string;
  count: number;
};

export type DiscussionRow =
  { kind: 'comment'; key: string; comment: PostComment; guides: CommentGuide } | RepliesToggleRow;

/** How many replies of each thread are on show, by the id of its first comment. */
export type ShownReplies = ReadonlyMap<string, number>;

const countBranch = ({ replies }: PostCommentDto): number =>
  replies.reduce((sum, reply) => sum + countBranch(reply), 1);

const toPostComment = (
  comment: PostCommentDto,
  place: Pick<PostComment, 'rootId' | 'depth' | 'replyToName'>,
): PostComment => ({
  id: comment.id,
  author: toPostAuthor(comment.author),
  text: comment.content,
  createdAt: comment.createdAt,
  isEdited: comment.isEdited,
  likesCount: comment.likesCount,
  isLiked: comment.isLiked,
  imageUrl: comment.mediaUrl,
  branchSize: countBranch(comment),
  ...place,
});

const compareAge = (one: { createdAt: string }, other: { createdAt: string }) =>
  Number(one.createdAt > other.createdAt) - Number(one.createdAt < other.createdAt);

/** Everything below an answer, on one level. */
const flattenReplies = (
  { replies }: PostCommentDto,
  rootId: string,
  replyToName: string | null = null,
): PostComment[] =>
  replies.flatMap((reply) => [
    toPostComment(reply, { rootId, depth: 2, replyToName }),
    ...flattenReplies(reply, rootId, toPostAuthor(reply.author).name),
  ]);

export const toCommentThreads = (roots: readonly PostCommentDto[]): CommentThread[] =>
  roots.map((root) => ({
    root: toPostComment(root, { rootId: root.id, depth: 0, replyToName: null }),
    replies: [...root.replies]
      .sort(compareAge)
      .flatMap((reply) => [
        toPostComment(reply, { rootId: root.id, depth: 1, replyToName: null }),
        ...flattenReplies(reply, root.id).sort(compareAge),
      ]),
  }));

function listToggles(rootId: string, shown: number, hidden: number): RepliesToggleRow[] {
  const toggle = (kind: RepliesToggleRow['kind'], ending: string) => ({
    kind,
    key: `${rootId}-${ending}`,
    rootId,
    count: hidden,
  });
  if (shown === 0) return hidden > 0 ? [toggle('show-replies', 'show')] : [];
  return [...(hidden > 0 ? [toggle('show-more', 'more')] : []), toggle('hide-replies', 'hide')];
}

export const toCommentRows = (
  threads: readonly CommentThread[],
  shownReplies: ShownReplies,
): DiscussionRow[] =>
  threads.flatMap(({ root, replies }) => {
    const shown = replies.slice(0, shownReplies.get(root.id) ?? 0);
    const hidden = replies.length - shown.length;
    const comments = [root, ...shown];
    const depths = comments.map(({ depth }) => depth);
    // The line runs on into the toggle below.
    const guides = getCommentGuides(hidden > 0 ? [...depths, 1] : depths);
    return [
      ...comments.map((comment, place) => ({
        kind: 'comment' as const,
        key: comment.id,
        comment,
        guides: guides[place]!,
      })),
      ...listToggles(root.id, shown.length, hidden),
    ];
  });

/** How far its thread must open, in steps, to show a reply; null where there is no such reply. */
export function findHiddenReply(
  threads: readonly CommentThread[],
  commentId: string,
  step: number,
): { rootId: string; shownCount: number } | null {
  for (const { root, replies } of threads) {
    const place = replies.findIndex(({ id }) => id === commentId);
    if (place >= 0) return { rootId: root.id, shownCount: Math.ceil((place + 1) / step) * step };
  }
  return null;
}

export type LikeState = { isLiked: boolean; likesCount: number };

export const toggleLikeState = ({ isLiked, likesCount }: LikeState): LikeState => ({
  isLiked: !isLiked,
  likesCount: Math.max(0, likesCount + (isLiked ? -1 : 1)),
});

/** The same trees, in which one comment has another like; what doesn't hold it stays the same object. */
export function withCommentLike(
  comments: PostCommentDto[],
  commentId: string,
  like: LikeState,
): PostCommentDto[] {
  const changed = comments.map((comment) => {
    if (comment.id === commentId) return { ...comment, ...like };
    const replies = withCommentLike(comment.replies, commentId, like);
    return replies === comment.replies ? comment : { ...comment, replies };
  });
  return changed.some((comment, place) => comment !== comments[place]) ? changed : comments;
}

export type NewComment = {
  text: string;
  /** Null for a first comment. */
  parentCommentId: string | null;
  /** The storage key of an uploaded photo. */
  mediaKey: string | null;
};

export const buildCommentRequest = (
  postId: string,
  { text, parentCommentId, mediaKey }: NewComment,
): CommentRequest => ({
  postId,
  content: text.trim(),
  ...(parentCommentId && { parentCommentId }),
  ...(mediaKey && { mediaKey }),
});
