import type { QueryKey } from '@tanstack/react-query';

import type { WatchThread } from '@/modules/messenger/lib/watch-thread';
import { SessionOverError } from '@/shared/api/http-client';
import { followSession } from '@/shared/api/session-tokens';
import { findUnheard, isUnheard, sendOnce } from '@/shared/lib/lost-answer';

/** Messages whose press is known: none of them is taken for what another press has sent. */
const heardIds = new Set<string>();

type Sending<Message> = {
  /** Names what is sent in the whole app. */
  wish: QueryKey;
  send: () => Promise<Message>;
  /** For after a lost answer (`watchThread`). */
  watch?: WatchThread<Message>;
};

/**
 * Sends a text, a file or a release to a chat once: what went out unheard is looked for in the thread, at
 * once and before the same is sent again.
 */
export async function sendMessage<Message extends { id: string }>({
  wish,
  send,
  watch,
}: Sending<Message>): Promise<Message> {
  const isSessionOver = followSession();
  // What went out unheard before knows better what stood there.
  const listLikely = isUnheard(wish) ? undefined : await watch?.();
  if (isSessionOver()) throw new SessionOverError();
  const find = listLikely && (async () => (await listLikely()).find(({ id }) => !heardIds.has(id)));
  const message = await sendOnce(send, find, { wish });
  heardIds.add(message.id);
  return message;
}

/** Yields what seemed lost if it has arrived all the same. */
export async function findMessage<Message extends { id: string }>(
  wish: QueryKey,
): Promise<Message | undefined> {
  const message = await findUnheard<Message>(wish);
  if (message) heardIds.add(message.id);
  return message;
}
