import type { QueryClient, QueryKey } from '@tanstack/react-query';

import { getVisibleText } from '@/modules/messenger/lib/message-text';
import { type Thread, THREAD_PAGE_SIZE } from '@/modules/messenger/lib/thread-cache';

/** The page that holds whatever was written just now. */
export const LATEST_MESSAGES = { page: 1, limit: THREAD_PAGE_SIZE };

type SentMessage = { id: string; message: string; messageType: string };

type ThreadWatch<Message> = {
  threadKey: QueryKey;
  loadLatest: () => Promise<Message[]>;
  isOwn: (message: Message) => boolean;
  isSent: (message: Message) => boolean;
};

/**
 * Called before something goes out. Yields the way to list what in the thread may be that, for when the
 * answer was lost and nobody knows whether it arrived.
 */
export function watchThread<Message extends SentMessage>(
  cache: QueryClient,
  { threadKey, loadLatest, isOwn, isSent }: ThreadWatch<Message>,
): () => Promise<Message[]> {
  const thread = cache.getQueryData<Thread<{ messages: Message[] }>>(threadKey);
  const known = new Set(thread?.pages.flatMap(({ messages }) => messages.map(({ id }) => id)));

  return async () => {
    if (!thread) return [];
    const latest = await loadLatest();
    return latest.filter((message) => !known.has(message.id) && isOwn(message) && isSent(message));
  };
}

/** Finds a text, or a file by its caption. */
export const isSaying = (text: string) => (message: SentMessage) =>
  getVisibleText(message) === text;
