import type { QueryClient, QueryKey } from '@tanstack/react-query';

import { loadMyUserId } from '@/modules/messenger/lib/direct-queries';
import { getVisibleText } from '@/modules/messenger/lib/message-text';
import { type Thread, THREAD_PAGE_SIZE } from '@/modules/messenger/lib/thread-cache';
import { getAnswerInTime } from '@/shared/api/answer-in-time';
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

/** Called before something goes out. Yields the way to list what in the thread may be that. */
export type WatchThread<Message> = () => Promise<() => Promise<Message[]>>;

/** For when the answer was lost, and nobody knows whether the message arrived. */
export function watchThread<Message extends SentMessage>(
  cache: QueryClient,
  { threadKey, loadLatest, isOwn, isSent }: ThreadWatch<Message>,
): WatchThread<Message> {
  return async () => {
    const thread = cache.getQueryData<Thread<{ messages: Message[] }>>(threadKey);
    // Without them nobody can tell what is new.
    const before = thread
      ? Promise.resolve(thread.pages.flatMap(({ messages }) => messages))
      : getAnswerInTime(loadLatest()).catch(() => null);
    await waitBriefly(before);

    return async () => {
      const known = (await before)?.map(({ id }) => id);
      if (!known) return [];
      const [latest, myId] = await Promise.all([loadLatest(), loadMyUserId(cache)]);
      return latest.filter(
        (message) => !known.includes(message.id) && isOwn(message, myId) && isSent(message),
      );
    };
  };
}

/** Finds a text, or a file by its caption, whose line breaks a browser writes in its own way. */
export const isSaying = (text: string) => (message: SentMessage) =>
  getVisibleText(message).replaceAll('\r\n', '\n') === text;
