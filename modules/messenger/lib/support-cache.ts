/*
 * Keeps the cached support chats and their threads in step with single changes, so that a new
 * message or title needs no reload. Chats are held in two kinds of lists, the full one and the
 * search results, and each thread has an entry of its own. The thread functions pass the work on
 * to `thread-cache` with the key of one chat, while the chat functions patch the lists.
 */
import type { QueryClient, QueryKey } from '@tanstack/react-query';

import {
  appendMessage,
  listMessages,
  removeMessage,
  replaceMessage,
  type Thread,
} from '@/modules/messenger/lib/thread-cache';
import {
  getSupportGetChatMessagesQueryKey,
  getSupportGetUserChatsQueryKey,
  getSupportSearchUserChatsQueryKey,
  type SupportChat,
  type SupportMessage,
  type SupportMessagesPage,
} from '@/shared/api/generated/endpoints/support/support';
import { patchQueries } from '@/shared/api/patch-queries';

type ChatChange = { chatId: string };

export const SUPPORT_CHATS_KEY = getSupportGetUserChatsQueryKey();

/** Reaches every search, whatever was searched for. */
export const SUPPORT_SEARCH_KEY = getSupportSearchUserChatsQueryKey();

/** Reaches the threads of all chats. */
export const SUPPORT_THREADS_KEY = getSupportGetChatMessagesQueryKey();

const CHAT_LISTS = [{ queryKey: SUPPORT_CHATS_KEY, exact: true }, { queryKey: SUPPORT_SEARCH_KEY }];

/**
 * The added last part keeps the paged thread from sharing a cache entry with a query under the
 * generated key itself, which it still begins with.
 */
export const getSupportThreadKey = (chatId: string): QueryKey => [
  ...getSupportGetChatMessagesQueryKey({ chatId }),
  'thread',
];

export const listThreadMessages = (thread: Thread<SupportMessagesPage>): SupportMessage[] =>
  listMessages(thread);

const inThread = (chatId: string) => ({ queryKey: getSupportThreadKey(chatId), exact: true });

export const appendThreadMessage = (
  cache: QueryClient,
  { chatId, message }: ChatChange & { message: SupportMessage },
): void => appendMessage(cache, getSupportThreadKey(chatId), message);

export const replaceThreadMessage = (
  cache: QueryClient,
  { chatId, message }: ChatChange & { message: SupportMessage },
): void => replaceMessage(cache, inThread(chatId), message, ['replyToMessage', 'release']);

export const removeThreadMessage = (
  cache: QueryClient,
  { chatId, messageId }: ChatChange & { messageId: string },
): void => removeMessage(cache, inThread(chatId), messageId);

/**
 * Merges the patch over the chat wherever it is listed: `{ title: 'B' }` changes the title and
 * keeps the other fields. A list without the chat gains nothing, and a search result keeps it even
 * if the new title no longer matches.
 */
export function updateCachedChat(
  cache: QueryClient,
  { chatId, patch }: ChatChange & { patch: Partial<SupportChat> },
): void {
  for (const filters of CHAT_LISTS) {
    patchQueries<SupportChat[]>(cache, filters, (chats) =>
      chats.map((chat) => (chat.id === chatId ? { ...chat, ...patch } : chat)),
    );
  }
}

/** Puts a new chat before the others. */
export function addCachedChat(cache: QueryClient, chat: SupportChat): void {
  // Outside of the change: what is no chat fails here, and not in the list.
  const { id } = chat;
  // Dropping the same id first means that a chat added twice is listed once, at the front. Search
  // results stay as they are.
  patchQueries<SupportChat[]>(cache, { queryKey: SUPPORT_CHATS_KEY, exact: true }, (chats) => [
    chat,
    ...chats.filter((other) => other.id !== id),
  ]);
}

/** Ends once the lists that are on screen are new. */
export const refreshSupportChats = (cache: QueryClient): Promise<unknown> =>
  Promise.all(CHAT_LISTS.map((filters) => cache.invalidateQueries(filters)));
