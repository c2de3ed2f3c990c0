/*
 * Keeps the forum list and the loaded message threads in the React Query cache in step with new
 * messages, edits, deletions, reactions and read marks. The list lies under one key and each
 * thread under a key of its own with a shared beginning, so a change can be aimed at one forum or
 * at all threads. Messages are patched through the thread helpers and unread counts straight in
 * the list; the refresh and reload functions mark queries stale so that the server is asked again.
 */
import type { QueryClient, QueryKey } from '@tanstack/react-query';

import { addReaction, type ReactionOwner, removeReaction } from '@/modules/messenger/lib/reactions';
import {
  appendMessage,
  changeMessage,
  listMessages,
  removeMessage,
  replaceMessage,
  type Thread,
} from '@/modules/messenger/lib/thread-cache';
import {
  type Forum,
  type ForumMessage,
  type ForumMessagesPage,
  getChatGetForumsQueryKey,
} from '@/shared/api/generated/endpoints/chat/chat';
import type { MessageReaction } from '@/shared/api/generated/endpoints/direct/direct';
import { patchQueries } from '@/shared/api/patch-queries';

type ForumChange = { forumId: string };

export const FORUMS_KEY = getChatGetForumsQueryKey();

/** Events name a message without its forum: this reaches all threads. */
const FORUM_THREADS = { queryKey: ['forum-threads'] };

export const getForumThreadKey = (forumId: string): QueryKey => [
  ...FORUM_THREADS.queryKey,
  forumId,
];

/** The forum counts its messages, not its pages. */
export function getNextForumPage(
  lastPage: ForumMessagesPage,
  pages: ForumMessagesPage[],
  lastNumber: number,
): number | undefined {
  // Pages can overlap, so distinct ids are counted: pages with the ids 1, 2, 3 and 3, 4, 5 hold
  // five messages, not six, and with a total of 5 nothing more is loaded.
  const ids = new Set(pages.flatMap(({ messages }) => messages.map(({ id }) => id)));
  // An empty last page ends the paging even when fewer ids than the total were found; otherwise
  // the next number would be asked for again and again.
  const hasMore = lastPage.messages.length > 0 && ids.size < (pages[0]?.total ?? 0);
  return hasMore ? lastNumber + 1 : undefined;
}

/**
 * Joins two copies of one message: the fields of the first win, and the later one only adds
 * reactions whose id is new. Reactions a, b and b, c become a, b, c.
 */
function joinReactions(first: ForumMessage, later: ForumMessage): ForumMessage {
  const reactions = first.reactions ?? [];
  const ids = new Set(reactions.map(({ id }) => id));
  return {
    ...first,
    reactions: [...reactions, ...(later.reactions ?? []).filter(({ id }) => !ids.has(id))],
  };
}

export const listForumThreadMessages = (thread: Thread<ForumMessagesPage>): ForumMessage[] =>
  listMessages(thread, joinReactions);

export const appendForumMessage = (
  cache: QueryClient,
  { forumId, message }: ForumChange & { message: ForumMessage },
): void => appendMessage(cache, getForumThreadKey(forumId), message);

export const replaceForumMessage = (cache: QueryClient, message: ForumMessage): void =>
  replaceMessage(cache, FORUM_THREADS, message, ['fileUrl', 'reactions', 'replyToMessage']);

export const removeForumMessage = (cache: QueryClient, messageId: string): void =>
  removeMessage(cache, FORUM_THREADS, messageId);

/**
 * React Query matches keys by their beginning unless told otherwise; `exact` holds the change to
 * this one thread.
 */
const inThread = (forumId: string) => ({ queryKey: getForumThreadKey(forumId), exact: true });

/**
 * Applying the same reaction twice adds it once, as a pair of user and emoji that is already there
 * is left alone.
 */
export const addCachedForumReaction = (
  cache: QueryClient,
  { forumId, reaction }: ForumChange & { reaction: MessageReaction },
): void =>
  changeMessage<ForumMessage>(cache, inThread(forumId), reaction.messageId, (message) => ({
    ...message,
    reactions: addReaction(message.reactions ?? [], reaction),
  }));

export const removeCachedForumReaction = (
  cache: QueryClient,
  { forumId, messageId, removal }: ForumChange & { messageId: string; removal: ReactionOwner },
): void =>
  changeMessage<ForumMessage>(cache, inThread(forumId), messageId, (message) => ({
    ...message,
    reactions: removeReaction(message.reactions ?? [], removal),
  }));

export const clearForumUnread = (cache: QueryClient, forumId: string): void =>
  patchQueries<Forum[]>(cache, { queryKey: FORUMS_KEY, exact: true }, (forums) =>
    forums.map((forum) => (forum.id === forumId ? { ...forum, unreadCount: 0 } : forum)),
  );

/** One message more. A load that is under way may or may not count it: then the server is asked anew. */
export function countForumUnread(cache: QueryClient, forumId: string): void {
  if (cache.isFetching({ queryKey: FORUMS_KEY, exact: true })) {
    void refreshForums(cache);
    return;
  }
  patchQueries<Forum[]>(cache, { queryKey: FORUMS_KEY, exact: true }, (forums) =>
    forums.map((forum) =>
      forum.id === forumId ? { ...forum, unreadCount: forum.unreadCount + 1 } : forum,
    ),
  );
}

export const refreshForums = (cache: QueryClient): Promise<void> =>
  cache.invalidateQueries({ queryKey: FORUMS_KEY });

export const refreshForumThreads = (cache: QueryClient): Promise<void> =>
  cache.invalidateQueries(FORUM_THREADS);

/** Yields what is there now, also when nobody has the forum open any more. */
export async function reloadForumThread(
  cache: QueryClient,
  forumId: string,
): Promise<ForumMessage[]> {
  // The wait matters: the cache is read below only after the refetch has ended.
  await cache.invalidateQueries({ ...inThread(forumId), refetchType: 'all' });
  const thread = cache.getQueryData<Thread<ForumMessagesPage>>(getForumThreadKey(forumId));
  // A forum whose thread isn't in the cache has nothing to refetch and yields an empty list.
  return thread ? listForumThreadMessages(thread) : [];
}
