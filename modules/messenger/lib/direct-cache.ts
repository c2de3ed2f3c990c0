/*
 * Names the cache keys of direct messages and holds the functions that change what lies under
 * them. A conversation can be cached twice, in the paged lists and on its own, so a change to it
 * goes to both places; messages and reactions live only in the thread of their conversation.
 * Changes make new objects and leave the cached ones untouched, which is how React Query's
 * observers notice them.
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
import type { NumberedPage } from '@/shared/api/envelope';
import {
  type DirectConversation,
  type DirectConversationsPage,
  type DirectMessage,
  getDirectGetConversationByIdQueryKey,
  getDirectGetConversationMessagesQueryKey,
  getDirectGetUnreadCountQueryKey,
  getDirectGetUserConversationsQueryKey,
  type MessageReaction,
} from '@/shared/api/generated/endpoints/direct/direct';
import { patchQueries } from '@/shared/api/patch-queries';
import { patchRecords } from '@/shared/api/patch-records';
import { joinCopies } from '@/shared/lib/join-copies';

/**
 * The part that the changes below have in common: it picks the thread or the conversation to
 * change.
 */
type ConversationChange = { conversationId: string };

/** Reaches the list and the archive, and no single conversation. */
export const DIRECT_LISTS_KEY = getDirectGetUserConversationsQueryKey();

export const DIRECT_UNREAD_KEY = getDirectGetUnreadCountQueryKey();

/**
 * The last part keeps the paged data apart from a plain query with the same parameters, whose data
 * has another shape. It comes at the end, so that DIRECT_LISTS_KEY still matches as a prefix.
 */
export const getDirectListKey = (archived: boolean): QueryKey => [
  ...getDirectGetUserConversationsQueryKey({ archived }),
  'list',
];

/**
 * Ends in a part of its own for the same reason as the list's key: many pages lie here, not one
 * answer.
 */
export const getDirectThreadKey = (conversationId: string): QueryKey => [
  ...getDirectGetConversationMessagesQueryKey(conversationId),
  'thread',
];

export const getDirectConversationKey = (conversationId: string): QueryKey =>
  getDirectGetConversationByIdQueryKey(conversationId);

/** All loaded conversations, each once: at its first place, with its latest content. */
export function listDirectConversations({ pages }: { pages: DirectConversationsPage[] }) {
  // Pages are numbered, so a conversation that moves between two loads can turn up on both: pages
  // A B and B' C give A B' C. The archive's count is taken from the first page and is 0 while no
  // page is loaded.
  return {
    conversations: joinCopies(pages.flatMap((page) => page.conversations)),
    archivedCount: pages[0]?.archivedCount ?? 0,
  };
}

export const listDirectThreadMessages = (
  thread: Thread<NumberedPage<'messages', DirectMessage>>,
): DirectMessage[] => listMessages(thread);

/**
 * With exact, the filter hits this one thread and no query whose key merely begins the same way.
 */
const inThread = (conversationId: string) => ({
  queryKey: getDirectThreadKey(conversationId),
  exact: true,
});

export const appendDirectMessage = (
  cache: QueryClient,
  { conversationId, message }: ConversationChange & { message: DirectMessage },
): void => appendMessage(cache, getDirectThreadKey(conversationId), message);

export const replaceDirectMessage = (
  cache: QueryClient,
  { conversationId, message }: ConversationChange & { message: DirectMessage },
): void =>
  replaceMessage(cache, inThread(conversationId), message, [
    'fileUrl',
    'reactions',
    'replyToMessage',
  ]);

export const removeDirectMessage = (
  cache: QueryClient,
  { conversationId, messageId }: ConversationChange & { messageId: string },
): void => removeMessage(cache, inThread(conversationId), messageId);

/**
 * The reaction itself names its message. A message that came without reactions starts from an
 * empty list.
 */
export const addCachedReaction = (
  cache: QueryClient,
  { conversationId, reaction }: ConversationChange & { reaction: MessageReaction },
): void =>
  changeMessage<DirectMessage>(cache, inThread(conversationId), reaction.messageId, (message) => ({
    ...message,
    reactions: addReaction(message.reactions ?? [], reaction),
  }));

/**
 * Needs no reaction id: the user and the emoji together tell which one goes.
 */
export const removeCachedReaction = (
  cache: QueryClient,
  {
    conversationId,
    messageId,
    removal,
  }: ConversationChange & { messageId: string; removal: ReactionOwner },
): void =>
  changeMessage<DirectMessage>(cache, inThread(conversationId), messageId, (message) => ({
    ...message,
    reactions: removeReaction(message.reactions ?? [], removal),
  }));

/** The conversation stays in its list until the lists load again. */
export function updateCachedConversation(
  cache: QueryClient,
  { conversationId, patch }: ConversationChange & { patch: Partial<DirectConversation> },
): void {
  // Others are returned as they are, the same object, so only the conversation with this id gets a
  // new one.
  const update = (conversation: DirectConversation) =>
    conversation.id === conversationId ? { ...conversation, ...patch } : conversation;
  // Covers the list and the archive alike, as both keys begin with this one. An archived
  // conversation gets its flag here but doesn't move from one to the other.
  patchRecords(cache, { queryKey: DIRECT_LISTS_KEY }, 'conversations', update);
  patchQueries(cache, { queryKey: getDirectConversationKey(conversationId), exact: true }, update);
}

/** Ends once the lists and the count that are on screen are new. */
export const refreshDirectConversations = (cache: QueryClient): Promise<unknown> =>
  Promise.all(
    [DIRECT_LISTS_KEY, DIRECT_UNREAD_KEY].map((queryKey) => cache.invalidateQueries({ queryKey })),
  );
