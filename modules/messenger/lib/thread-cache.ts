import type { InfiniteData, QueryClient, QueryFilters, QueryKey } from '@tanstack/react-query';

import { patchQueries } from '@/shared/api/patch-queries';
import { patchRecords } from '@/shared/api/patch-records';
import { joinCopies } from '@/shared/lib/join-copies';

type ThreadMessage = { id: string };

type ThreadPage<Message> = {
  /** The oldest first. */
  messages: Message[];
  /** Where the server counts the whole thread. */
  total?: number;
};

/** The loaded pages of a thread; the first one holds its latest messages. */
export type Thread<Page> = Pick<InfiniteData<Page, number>, 'pages'>;

export const THREAD_PAGE_SIZE = 50;

type AnyThread<Message> = InfiniteData<ThreadPage<Message>, number>;

/**
 * The whole thread, the oldest message first and each once. What a page repeats of an older one keeps
 * its place there; `join` says what it adds.
 */
export function listMessages<Message extends ThreadMessage>(
  { pages }: Thread<ThreadPage<Message>>,
  join: (first: Message, later: Message) => Message = (first) => first,
): Message[] {
  const messages = [...pages].reverse().flatMap((page) => page.messages);
  return joinCopies(messages, join);
}

/** Puts a new message at the end of a loaded thread, unless it is there. */
export const appendMessage = <Message extends ThreadMessage>(
  cache: QueryClient,
  queryKey: QueryKey,
  message: Message,
): void =>
  patchQueries<AnyThread<Message>>(cache, { queryKey, exact: true }, (thread) => {
    const [latest, ...older] = thread.pages;
    if (!latest || listMessages(thread).some(({ id }) => id === message.id)) return thread;
    const total = latest.total === undefined ? {} : { total: latest.total + 1 };
    const page = { ...latest, ...total, messages: [...latest.messages, message] };
    return { ...thread, pages: [page, ...older] };
  });

export const changeMessage = <Message extends ThreadMessage>(
  cache: QueryClient,
  filters: QueryFilters,
  id: string,
  change: (message: Message) => Message,
): void =>
  patchRecords<Message>(cache, filters, 'messages', (message) =>
    message.id === id ? change(message) : message,
  );

/** Takes over a newer record of a message; the named fields keep their values where it has none. */
export const replaceMessage = <Message extends ThreadMessage>(
  cache: QueryClient,
  filters: QueryFilters,
  message: Message,
  keptFields: readonly (keyof Message)[],
): void =>
  changeMessage<Message>(cache, filters, message.id, (old) => {
    const kept = keptFields
      .filter((field) => message[field] == null)
      .map((field) => [field, old[field]]);
    return { ...old, ...message, ...Object.fromEntries(kept) };
  });

/** The thread loads again: what was older has moved up on its pages. */
export function removeMessage(cache: QueryClient, filters: QueryFilters, id: string): void {
  patchRecords<ThreadMessage>(cache, filters, 'messages', (message) =>
    message.id === id ? null : message,
  );
  void cache.invalidateQueries(filters);
}
