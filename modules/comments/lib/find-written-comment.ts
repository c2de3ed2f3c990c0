import type { InfiniteData, QueryClient, QueryKey } from '@tanstack/react-query';

import { COMMENT_OPERATIONS } from '@/modules/comments/lib/comment-operations';
import type { NewComment } from '@/modules/comments/lib/comment-threads';
import type { Post } from '@/modules/posts/lib/post';
import type { ApiEnvelope } from '@/shared/api/envelope';
import type {
  PostCommentDto,
  PostCommentsPage,
} from '@/shared/api/generated/endpoints/profile-posts/profile-posts';
import type { CommandRun } from '@/shared/lib/command';

export const COMMENTS_PAGE_SIZE = 20;
/** Longer than a command waits for its answer, for clocks that differ. */
const RECENT_MS = 2 * 60_000;

const listTree = (comments: readonly PostCommentDto[]): PostCommentDto[] =>
  comments.flatMap((comment) => [comment, ...listTree(comment.replies)]);

type SentComment = Pick<NewComment, 'text'> & { authorId: string | null };

/** Whether a comment is the one that was sent before the answer was lost. */
export const isJustWritten = (
  { content, createdAt, authorId }: { content: string; createdAt: string; authorId: string },
  sent: SentComment,
): boolean =>
  authorId === sent.authorId &&
  content === sent.text.trim() &&
  Date.now() - Date.parse(createdAt) < RECENT_MS;

/**
 * After a lost answer: the id of the comment, if the server has it all the same. `knownIds` are those
 * of the discussion as it was at the press: by now it may have loaded again.
 */
export async function findWrittenComment(
  client: QueryClient,
  queryKey: QueryKey,
  { id, kind }: Pick<Post, 'id' | 'kind'>,
  { parentCommentId, ...sent }: SentComment & Pick<NewComment, 'parentCommentId'>,
  knownIds: ReadonlySet<string>,
  run: CommandRun,
): Promise<string | false> {
  const loaded =
    client.getQueryData<InfiniteData<ApiEnvelope<PostCommentsPage>>>(queryKey)?.pages ?? [];
  const pages = loaded.map(({ data }) => listTree(data.comments));
  const parentPage = pages.findIndex((page) =>
    page.some(({ id: each }) => each === parentCommentId),
  );

  const load = async (page: number) =>
    (await COMMENT_OPERATIONS[kind].load(id, { page, limit: COMMENTS_PAGE_SIZE }, run)).data;
  // An answer stands where its parent does, a new first comment on the last page.
  let page = await load(parentPage + 1 || 1);
  if (!parentCommentId && page.totalPages > 1) page = await load(page.totalPages);

  const found = listTree(page.comments).find(
    (comment) =>
      !knownIds.has(comment.id) && isJustWritten({ ...comment, authorId: comment.author.id }, sent),
  );
  return found?.id ?? false;
}
