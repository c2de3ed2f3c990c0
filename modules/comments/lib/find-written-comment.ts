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
/** The clocks of the phone and the server may differ by as much. */
const CLOCK_ERROR_MS = 2 * 60_000;

const listTree = (comments: readonly PostCommentDto[]): PostCommentDto[] =>
  comments.flatMap((comment) => [comment, ...listTree(comment.replies)]);

type SentComment = Pick<NewComment, 'text'> & { authorId: string | null };

/** Whether a comment is the one that was sent before the answer was lost. */
export const isJustWritten = (
  { content, createdAt, authorId }: { content: string; createdAt: string; authorId: string },
  sent: SentComment,
  { pressedAt }: Pick<CommandRun, 'pressedAt'>,
): boolean =>
  authorId === sent.authorId &&
  content === sent.text.trim() &&
  Date.parse(createdAt) > pressedAt - CLOCK_ERROR_MS;

/**
 * The comments of one page as the server has them now: of the one that holds the named comment, as far as
 * `queryKey` has loaded it, or of the last.
 */
async function readPageOf(
  client: QueryClient,
  queryKey: QueryKey,
  { id, kind }: Pick<Post, 'id' | 'kind'>,
  commentId: string | null,
  run: CommandRun,
): Promise<PostCommentDto[]> {
  const loaded =
    client.getQueryData<InfiniteData<ApiEnvelope<PostCommentsPage>>>(queryKey)?.pages ?? [];
  const place = loaded.findIndex(({ data }) =>
    listTree(data.comments).some((comment) => comment.id === commentId),
  );
  const load = async (page: number) =>
    (await COMMENT_OPERATIONS[kind].load(id, { page, limit: COMMENTS_PAGE_SIZE }, run)).data;
  const page = await load(place + 1 || 1);
  const isLast = commentId !== null || page.totalPages <= 1;
  return listTree((isLast ? page : await load(page.totalPages)).comments);
}

/** What to ask after a lost answer about the comments of a post. */
export const createCommentSearch = (
  client: QueryClient,
  queryKey: QueryKey,
  post: Pick<Post, 'id' | 'kind'>,
) => ({
  /** A comment that is on show, as the server has it now. */
  find: async (commentId: string, run: CommandRun): Promise<PostCommentDto | undefined> =>
    (await readPageOf(client, queryKey, post, commentId, run)).find(({ id }) => id === commentId),

  /**
   * The id of a new comment, if the server has it all the same. `knownIds` are those of the discussion
   * as it was at the press: by now it may have loaded again.
   */
  findWritten: async (
    { parentCommentId, ...sent }: SentComment & Pick<NewComment, 'parentCommentId'>,
    knownIds: ReadonlySet<string>,
    run: CommandRun,
  ): Promise<string | false> => {
    // An answer stands where its parent does, a new first comment on the last page.
    const comments = await readPageOf(client, queryKey, post, parentCommentId, run);
    const found = comments.find(
      (comment) =>
        !knownIds.has(comment.id) &&
        isJustWritten({ ...comment, authorId: comment.author.id }, sent, run),
    );
    return found?.id ?? false;
  },
});
