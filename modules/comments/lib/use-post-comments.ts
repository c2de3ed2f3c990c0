/*
 * Joins the paged comments of one post with the commands that create, edit, delete and like them.
 * The pages cached under one query key are the shared state: the feed builds its threads from
 * them, and likes are written straight into them. A command's `send` makes the request, while
 * `wasCarriedOut` searches for the effect it should have had. Creating and deleting also move the
 * comment count kept on the cached post.
 */
import { useQueryClient } from '@tanstack/react-query';

import { COMMENT_OPERATIONS } from '@/modules/comments/lib/comment-operations';
import {
  buildCommentRequest,
  type LikeState,
  type NewComment,
  type PostComment,
  toCommentThreads,
  toggleLikeState,
  withCommentLike,
} from '@/modules/comments/lib/comment-threads';
import {
  COMMENTS_PAGE_SIZE,
  createCommentSearch,
} from '@/modules/comments/lib/find-written-comment';
import { loadToEnd } from '@/modules/comments/lib/load-to-end';
import { loadMyUserId } from '@/modules/messenger/lib/direct-queries';
import type { Post, PostKind } from '@/modules/posts/lib/post';
import { patchPosts } from '@/modules/posts/lib/post-lists';
import { getPostQueryKey } from '@/modules/posts/lib/post-query';
import type { PostCommentDto } from '@/shared/api/generated/endpoints/profile-posts/profile-posts';
import { patchRecords } from '@/shared/api/patch-records';
import { usePagedList } from '@/shared/api/use-paged-list';
import { startCommand, waitBriefly } from '@/shared/lib/command';
import { toDeletion } from '@/shared/lib/deletion';
import { useCommand } from '@/shared/lib/use-command';

export const COMMENT_MAX_LENGTH: Record<PostKind, number> = { profile: 500, ecosystem: 1000 };

/** The discussion of a post, and all that can be done in it. */
export function usePostComments({ id, kind }: Pick<Post, 'id' | 'kind'>) {
  const client = useQueryClient();
  const operations = COMMENT_OPERATIONS[kind];
  // Nested under the post's own key, so a prefix match on the post reaches its comments too.
  const queryKey = [...getPostQueryKey(id), 'comments'];
  const discussion = { subject: queryKey, waitsFor: [queryKey] };

  const feed = usePagedList({
    queryKey,
    list: 'comments',
    pageSize: COMMENTS_PAGE_SIZE,
    loadPage: ({ signal, ...page }) => operations.load(id, page, { signal }),
    // Pages are flattened first, so threads are built from all loaded comments at once, not page
    // by page.
    select: (pages) => toCommentThreads(pages.flatMap(({ comments }) => comments)),
  });

  const search = createCommentSearch(client, queryKey, { id, kind });
  const threads = feed.data ?? [];
  const knownIds = new Set(
    threads.flatMap(({ root, replies }) => [root, ...replies]).map((comment) => comment.id),
  );

  // Does nothing when the post is not cached. The floor covers a cached count that lags behind: 3
  // with a change of -5 gives 0, not -2.
  const changeCount = (change: number) => {
    const post = client.getQueryData<Post>(getPostQueryKey(id));
    if (post)
      patchPosts(client, (each) => each.id === id, {
        commentsCount: Math.max(0, post.commentsCount + change),
      });
  };

  const create = useCommand({
    subject: queryKey,
    name: 'create',
    reads: [queryKey],
    // Only a root comment has the list loaded to its end; a reply returns its id right after the
    // count is raised.
    send: async (comment: NewComment, run) => {
      const { data } = await operations.create(buildCommentRequest(id, comment), run);
      changeCount(1);
      if (!comment.parentCommentId) {
        const load = (page: number) =>
          operations.load(id, { page, limit: COMMENTS_PAGE_SIZE }, run);
        // The comment is there, whether it can be shown or not.
        await waitBriefly(loadToEnd(client, queryKey, load).catch(() => undefined));
      }
      return data.id;
    },
    // `send` reaches its own `changeCount` only after a response, so a comment found by this
    // search is counted here.
    wasCarriedOut: async (comment, run) => {
      const authorId = await loadMyUserId(client);
      const writtenId = await search.findWritten({ ...comment, authorId }, knownIds, run);
      if (writtenId) changeCount(1);
      return writtenId;
    },
    texts: { failed: 'Не удалось отправить комментарий' },
  });

  const edit = useCommand({
    ...discussion,
    name: 'edit',
    send: ({ commentId, text }: { commentId: string; text: string }, run) =>
      operations.update(commentId, { content: text.trim() }, run),
    // Compares with the same trimmed text that was sent. A comment that is not found yields
    // undefined, which counts as not saved.
    wasCarriedOut: async ({ commentId, text }, run) =>
      (await search.find(commentId, run))?.content === text.trim(),
    texts: { failed: 'Не удалось сохранить комментарий' },
  });

  const remove = useCommand({
    ...discussion,
    name: 'remove',
    ...toDeletion(
      (comment: PostComment, run) => operations.remove(comment.id, run),
      (comment) => changeCount(-comment.branchSize),
    ),
    texts: { anyFailure: 'Не удалось удалить комментарий' },
  });

  const writeLike = (commentId: string, like: LikeState) =>
    patchRecords<PostCommentDto>(
      client,
      { queryKey, exact: true },
      'comments',
      (comment) => withCommentLike([comment], commentId, like)[0]!,
    );

  // The subject includes the comment's id, so likes on different comments are separate commands.
  const toggleLike = (comment: PostComment) =>
    void startCommand(
      client,
      {
        subject: [...queryKey, comment.id, 'like'],
        name: 'toggle',
        isExclusive: true,
        // The request carries no wanted state; the server flips the like, and its answer replaces
        // the shown guess.
        send: async (_: LikeState, run) => {
          const { liked, likesCount } = (await operations.toggleLike(comment.id, run)).data;
          writeLike(comment.id, { isLiked: liked, likesCount });
        },
        wasCarriedOut: async ({ isLiked }, run) =>
          (await search.find(comment.id, run))?.isLiked === isLiked,
        // The undo restores the values captured at the press, then reloads the list because those
        // may be outdated by now.
        show: (like) => {
          writeLike(comment.id, like);
          return () => {
            const { isLiked, likesCount } = comment;
            writeLike(comment.id, { isLiked, likesCount });
            void client.invalidateQueries({ queryKey, exact: true });
          };
        },
        texts: { anyFailure: 'Не получилось поставить лайк. Попробуйте ещё раз' },
      },
      toggleLikeState(comment),
    );

  return { feed, create, edit, remove, toggleLike };
}
