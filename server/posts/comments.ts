/*
 * Keeps the comments of posts as trees and finds, counts, pages, adds, edits and deletes them.
 * Each comment carries its own replies, to any depth, so counting, searching and describing
 * recurse into them. A lookup takes one or more discussions and refuses with 404 if the id is
 * nowhere. It returns the kept objects and not copies, so a push, an edit or a splice changes the
 * post itself.
 */
import { randomUUID } from 'node:crypto';

import { numberPage } from '@/server/core/answers';
import { Refusal } from '@/server/core/refusal';
import type { State } from '@/server/core/state';
import { describeAuthor, requireCommunityAccess } from '@/server/people/community';
import type { Person } from '@/server/people/person';
import { describeLikes, type Likes, seedLikes } from '@/server/posts/likes';
import type {
  CommentRequest,
  PostCommentDto,
  PostCommentsPage,
} from '@/shared/api/generated/endpoints/profile-posts/profile-posts';

export type KeptComment = {
  id: string;
  authorId: string;
  content: string;
  createdAt: string;
  isEdited: boolean;
  mediaKey: string | null;
  likes: Likes;
  replies: KeptComment[];
};

/** The comments of one post, the oldest first. */
export type Discussion = { comments: KeptComment[] };

/**
 * What is given wins over the defaults, so a caller can set the id, date or replies. A key given
 * as undefined would win too, so addComment turns a missing mediaKey into null first.
 */
export const makeComment = (
  given: Partial<KeptComment> & Pick<KeptComment, 'authorId' | 'content'>,
): KeptComment => ({
  id: randomUUID(),
  createdAt: new Date().toISOString(),
  isEdited: false,
  mediaKey: null,
  likes: seedLikes(),
  replies: [],
  ...given,
});

/**
 * Replies count as comments: one comment with two replies, one of them answered once, gives 1 + (1
 * + 1) + 1 = 4.
 */
export const countComments = (comments: readonly KeptComment[]): number =>
  comments.reduce((sum, { replies }) => sum + 1 + countComments(replies), 0);

/** The list in which the comment stands. */
function findSiblings(comments: KeptComment[], id: string): KeptComment[] | undefined {
  // The list is returned and not the comment, because deleteComment has to cut the comment out of
  // it.
  if (comments.some((comment) => comment.id === id)) return comments;
  for (const { replies } of comments) {
    const siblings = findSiblings(replies, id);
    if (siblings) return siblings;
  }
  return undefined;
}

function requireSiblings(discussions: readonly Discussion[], id: string): KeptComment[] {
  for (const { comments } of discussions) {
    const siblings = findSiblings(comments, id);
    if (siblings) return siblings;
  }
  throw new Refusal(404, 'Комментарий не найден');
}

/**
 * The ! holds because requireSiblings returns only a list that contains the id.
 */
export const requireComment = (discussions: readonly Discussion[], id: string): KeptComment =>
  requireSiblings(discussions, id).find((comment) => comment.id === id)!;

const describeComment = (state: State, comment: KeptComment, me: Person): PostCommentDto => ({
  id: comment.id,
  content: comment.content,
  createdAt: comment.createdAt,
  isEdited: comment.isEdited,
  mediaUrl: comment.mediaKey,
  author: describeAuthor(state, comment.authorId),
  replies: comment.replies.map((reply) => describeComment(state, reply, me)),
  ...describeLikes(comment.likes, me),
});

export function pageComments(
  state: State,
  { comments }: Discussion,
  me: Person,
  query: { page?: string; limit?: string },
): PostCommentsPage {
  // The limit counts top-level comments; each of them brings all its replies along.
  const page = numberPage('comments', comments, query);
  return { ...page, comments: page.comments.map((comment) => describeComment(state, comment, me)) };
}

/**
 * Text may be blank only if there is media. The limit counts the text as sent, blanks included,
 * and a text of exactly maxLength passes.
 */
function requireContent({ content, mediaKey }: Partial<CommentRequest>, maxLength: number): string {
  if (!content?.trim() && !mediaKey) throw new Refusal(400, 'Напишите комментарий');
  if ((content?.length ?? 0) > maxLength) {
    throw new Refusal(400, `Комментарий длиннее ${maxLength} символов`);
  }
  return content ?? '';
}

export function addComment(
  discussion: Discussion,
  me: Person,
  body: CommentRequest,
  maxLength: number,
): { id: string } {
  requireCommunityAccess(me);
  const { parentCommentId, mediaKey = null } = body;
  const comment = makeComment({
    authorId: me.profile.id,
    content: requireContent(body, maxLength),
    mediaKey,
  });
  // The parent is sought in this discussion alone, so a reply cannot land under another post. An
  // unknown parent gives 404 before anything is added.
  const place = parentCommentId ? requireComment([discussion], parentCommentId).replies : null;
  (place ?? discussion.comments).push(comment);
  return { id: comment.id };
}

function requireOwnComment(discussions: readonly Discussion[], me: Person, id: string) {
  const comment = requireComment(discussions, id);
  if (comment.authorId !== me.profile.id) throw new Refusal(403, 'Это не ваш комментарий');
  return comment;
}

export function editComment(
  discussions: readonly Discussion[],
  me: Person,
  id: string,
  content: string,
  maxLength: number,
): void {
  requireCommunityAccess(me);
  const comment = requireOwnComment(discussions, me, id);
  const { mediaKey } = comment;
  // The kept mediaKey is passed along, so a comment with media may lose its text. A refused text
  // leaves both content and isEdited as they were.
  comment.content = requireContent({ content, mediaKey: mediaKey ?? undefined }, maxLength);
  comment.isEdited = true;
}

/** Whatever was answered to it goes as well. */
export function deleteComment(discussions: readonly Discussion[], me: Person, id: string): void {
  const comment = requireOwnComment(discussions, me, id);
  const siblings = requireSiblings(discussions, id);
  siblings.splice(siblings.indexOf(comment), 1);
}
