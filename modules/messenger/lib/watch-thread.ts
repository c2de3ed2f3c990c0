import type { QueryClient, QueryKey } from '@tanstack/react-query';

import { loadMyUserId } from '@/modules/messenger/lib/direct-queries';
import { getVisibleText } from '@/modules/messenger/lib/message-text';
import { type Thread, THREAD_PAGE_SIZE } from '@/modules/messenger/lib/thread-cache';

/** The page that holds whatever was written just now. */
export const LATEST_MESSAGES = { page: 1, limit: THREAD_PAGE_SIZE };

/** The clocks of the phone and the server may differ by as much. */
const CLOCK_ERROR_MS = 10_000;

type SentMessage = { id: string; message: string; messageType: string; createdAt: string };

type ThreadWatch<Message> = {
  threadKey: QueryKey;
  loadLatest: () => Promise<Message[]>;
  isOwn: (message: Message, myId: string) => boolean;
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
  const pressedAt = Date.now();
  const thread = cache.getQueryData<Thread<{ messages: Message[] }>>(threadKey);
  const known = thread?.pages.flatMap(({ messages }) => messages.map(({ id }) => id));
  // Before the thread has loaded, only the clock tells what is new.
  const isNew = ({ id, createdAt }: Message) =>
    known ? !known.includes(id) : Date.parse(createdAt) > pressedAt - CLOCK_ERROR_MS;

  return async () => {
    const [latest, myId] = await Promise.all([loadLatest(), loadMyUserId(cache)]);
    return latest.filter((message) => isNew(message) && isOwn(message, myId) && isSent(message));
  };
}

/** Finds a text, or a file by its caption, whose line breaks a browser writes in its own way. */
export const isSaying = (text: string) => (message: SentMessage) =>
  getVisibleText(message).replaceAll('\r\n', '\n') === text;
