import type { QueryClient, QueryKey } from '@tanstack/react-query';

import { loadMyUserId } from '@/modules/messenger/lib/direct-queries';
import { getVisibleText } from '@/modules/messenger/lib/message-text';
import { type Thread, THREAD_PAGE_SIZE } from '@/modules/messenger/lib/thread-cache';
import { waitBriefly } from '@/shared/lib/command';

/** The page that holds whatever was written just now. */
export const LATEST_MESSAGES = { page: 1, limit: THREAD_PAGE_SIZE };

type SentMessage = { id: string; message: string; messageType: string };

type ThreadWatch<Message> = {
  threadKey: QueryKey;
  loadLatest: () => Promise<Message[]>;
  isOwn: (message: Message, myId: string) => boolean;
  isSent: (message: Message) => boolean;
};

/** Yields undefined where nobody can tell what has come since. */
export type WatchThread<Message> = () => Promise<(() => Promise<Message[]>) | undefined>;

/**
 * To be called before something goes out. Yields the way to list what in the thread may be that, for when
 * the answer was lost and nobody knows whether it arrived.
 */
export function watchThread<Message extends SentMessage>(
  cache: QueryClient,
  { threadKey, loadLatest, isOwn, isSent }: ThreadWatch<Message>,
): WatchThread<Message> {
  return async () => {
    const thread = cache.getQueryData<Thread<{ messages: Message[] }>>(threadKey);
    const before = thread
      ? thread.pages.flatMap(({ messages }) => messages)
      : await waitBriefly(loadLatest().catch(() => undefined));
    if (!before) return undefined;
    const known = new Set(before.map(({ id }) => id));

    return async () => {
      const [latest, myId] = await Promise.all([loadLatest(), loadMyUserId(cache)]);
      return latest.filter(
        (message) => !known.has(message.id) && isOwn(message, myId) && isSent(message),
      );
    };
  };
}

/** Finds a text, or a file by its caption. */
export const isSaying = (text: string) => (message: SentMessage) =>
  getVisibleText(message) === text;
