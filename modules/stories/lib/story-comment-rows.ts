import type { StoryCommentDto } from '@/shared/api/generated/endpoints/stories/stories';
import type { ImageRef } from '@/shared/api/image-url';

/** One line of the discussion of a story: a comment, then all answers under it. */
export type StoryCommentRow = {
  id: string;
  authorId: string;
  authorName: string;
  avatarKey: ImageRef | null;
  /** Plain text. */
  text: string;
  createdAt: string;
  isReply: boolean;
  /** Whom an answer to an answer is for. */
  replyToName: string | null;
};

/** The comment that everything above this one answers in the end. */
function findRoot(
  comment: StoryCommentDto,
  byId: ReadonlyMap<string, StoryCommentDto>,
): StoryCommentDto {
  const passed = new Set<StoryCommentDto>();
  let root = comment;
  while (!passed.has(root)) {
    passed.add(root);
    const parent = root.parentId ? byId.get(root.parentId) : undefined;
    if (!parent) return root;
    root = parent;
  }
  // Comments that answer one another in a ring have no first one: each of them stands alone.
  return root;
}

const toRow = (comment: StoryCommentDto, root: StoryCommentDto): StoryCommentRow => ({
  id: comment.id,
  authorId: comment.user.id,
  authorName: comment.user.pseudonym?.trim() || 'Пользователь',
  avatarKey: comment.user.avatar ?? null,
  text: comment.content,
  createdAt: comment.createdAt,
  isReply: comment !== root,
  replyToName:
    comment !== root && comment.parentId !== root.id ? (comment.replyTo?.pseudonym ?? null) : null,
});

export function toStoryCommentRows(comments: readonly StoryCommentDto[]): StoryCommentRow[] {
  const byId = new Map(comments.map((comment) => [comment.id, comment]));
  const branches = new Map<StoryCommentDto, StoryCommentRow[]>();
  const ordered = [...comments].sort(
    (one, other) => Date.parse(one.createdAt) - Date.parse(other.createdAt),
  );
  const roots = ordered.map((comment) => findRoot(comment, byId));
  // An answer may be dated before the comment that it stands under.
  for (const [place, comment] of ordered.entries()) {
    if (roots[place] === comment) branches.set(comment, [toRow(comment, comment)]);
  }
  for (const [place, comment] of ordered.entries()) {
    const root = roots[place]!;
    if (root !== comment) branches.get(root)?.push(toRow(comment, root));
  }
  return [...branches.values()].flat();
}
