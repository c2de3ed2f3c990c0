import {
  type QueryKey,
  useQuery,
  useQueryClient,
  type UseQueryResult,
} from '@tanstack/react-query';

import { isJustWritten } from '@/modules/comments/lib/find-written-comment';
import { loadMyUserId } from '@/modules/messenger/lib/direct-queries';
import type { StoryCommentRow } from '@/modules/stories/lib/story-comment-rows';
import type { ApiEnvelope } from '@/shared/api/envelope';
import type {
  StoryCommentDto,
  storiesAddComment,
  storiesDeleteComment,
  storiesGetComments,
} from '@/shared/api/generated/endpoints/stories/stories';
import { toDeletion } from '@/shared/lib/deletion';
import { type CommandState, useCommand } from '@/shared/lib/use-command';

export const STORY_COMMENT_MAX_LENGTH = 2000;

export type NewStoryComment = {
  /** As it was typed. */
  text: string;
  parentCommentId: string | null;
};

/** The comments of one story, and what can be done about them. */
export type StoryCommentsController = {
  comments: UseQueryResult<StoryCommentRow[]>;
  add: CommandState<NewStoryComment>;
  /** Takes the id of a comment. */
  remove: CommandState<string>;
};

/** The house's and the members' stories have their comments in families of their own. */
export type StoryCommentOperations = {
  getKey: (storyId: string) => QueryKey;
  load: typeof storiesGetComments;
  add: typeof storiesAddComment;
  remove: typeof storiesDeleteComment;
  toRows: (answer: ApiEnvelope<StoryCommentDto[]>) => StoryCommentRow[];
};

/** `story` names the story in the whole app; its id comes last. */
export function useStoryDiscussion(
  story: readonly [family: string, id: string],
  { getKey, load, add, remove, toRows }: StoryCommentOperations,
): StoryCommentsController {
  const client = useQueryClient();
  const [, id] = story;
  const queryKey = getKey(id);
  const discussion = { subject: [...story, 'comments'], waitsFor: [queryKey] };

  const comments = useQuery({
    queryKey,
    queryFn: ({ signal }) => load(id, { signal }),
    select: toRows,
  });

  // As the press finds them: by the time of the question they may have loaded again.
  const knownIds = new Set(comments.data?.map((comment) => comment.id));

  const adding = useCommand({
    ...discussion,
    name: 'add',
    send: ({ text, parentCommentId }: NewStoryComment, run) =>
      add(id, { content: text.trim(), ...(parentCommentId && { parentCommentId }) }, run),
    wasCarriedOut: async ({ text }, run) => {
      const [{ data }, authorId] = await Promise.all([load(id, run), loadMyUserId(client)]);
      return data.some(
        (comment) =>
          !knownIds.has(comment.id) &&
          isJustWritten({ ...comment, authorId: comment.user.id }, { text, authorId }, run),
      );
    },
    texts: { failed: 'Не удалось отправить комментарий' },
  });

  const removal = useCommand({
    ...discussion,
    name: 'remove',
    ...toDeletion((commentId: string, run) => remove(commentId, run)),
    texts: { anyFailure: 'Не удалось удалить комментарий' },
  });

  return { comments, add: adding, remove: removal };
}
