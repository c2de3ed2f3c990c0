import type { QueryKey } from '@tanstack/react-query';

import { findUnheard, sendOnce } from '@/shared/lib/lost-answer';

/** Messages whose press is known: none of them is taken for what another press has sent. */
const heardIds = new Set<string>();

type Sending<Message> = {
  /** Names what is sent in the whole app. */
  wish: QueryKey;
  send: () => Promise<Message>;
  /** After a lost answer: what in the thread may be it (`watchThread`). */
  listLikely?: () => Promise<Message[]>;
};

/**
 * Sends a text, a file or a release to a chat once: what went out unheard is looked for in the thread, at
 * once and before the same is sent again.
 */
export async function sendMessage<Message extends { id: string }>({
  wish,
  send,
  listLikely,
}: Sending<Message>): Promise<Message> {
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
