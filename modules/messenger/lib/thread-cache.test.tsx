/*
 * Exercises the thread cache through the forum functions, with a real `QueryClient` and one-letter
 * messages, so that a whole thread reads as a string such as 'bcdef'. Pages are stored newest
 * first but read oldest first. The tests cover messages that are added, edited and removed, also
 * while a load is under way, and the trimming once a thread is no longer on screen.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';

import {
  appendForumMessage,
  getForumThreadKey,
  getNextForumPage,
  listForumThreadMessages,
  removeForumMessage,
  replaceForumMessage,
} from '@/modules/messenger/lib/forum-cache';
import { useLatestPageOnly } from '@/modules/messenger/lib/use-latest-page-only';
import type { ForumMessage, ForumMessagesPage } from '@/shared/api/generated/endpoints/chat/chat';

const KEY = getForumThreadKey('1');

const makeMessage = (id: string, given: Partial<ForumMessage> = {}): ForumMessage => ({
  id,
  user: { id: 'mint', pseudonym: null, publicSlug: null, avatar: null },
  message: id,
  messageType: 'text',
  createdAt: '2026-01-01T12:00:00Z',
  ...given,
});

/** The newest page first, as the server sends them. */
const makeThread = (total: number, ...pages: string[]) => ({
  pages: pages.map((ids): ForumMessagesPage => ({
    messages: ids.split('').map((id) => makeMessage(id)),
    total,
  })),
  pageParams: pages.map((_, index) => index + 1),
});

type Thread = ReturnType<typeof makeThread>;

let cache: QueryClient;

/**
 * Undefined as long as the cache holds no thread, which differs from an empty one.
 */
const read = () => {
  const thread = cache.getQueryData<Thread>(KEY);
  return thread && listForumThreadMessages(thread);
};

const readIds = () =>
  read()
    ?.map(({ id }) => id)
    .join('');

const append = (id: string) =>
  appendForumMessage(cache, { forumId: '1', message: makeMessage(id) });

beforeEach(() => {
  // A new client for each test keeps threads from leaking into the next. With an infinite `gcTime`
  // no cleanup timer is started for entries that nobody observes.
  cache = new QueryClient({ defaultOptions: { queries: { gcTime: Infinity } } });
});

// Appending to a thread that isn't cached creates nothing. Afterwards 'f' comes twice but stands
// there once. The pages then hold five messages, as many as the old total, so a page 3 is expected
// because 'f' has raised the total as well.
it('a new message stands at the end, once, and counts', () => {
  append('f');
  expect(read()).toBeUndefined();

  cache.setQueryData(KEY, makeThread(5, 'de', 'bc'));
  append('f');
  append('f');
  expect(readIds()).toBe('bcdef');
  const { pages } = cache.getQueryData<Thread>(KEY)!;
  expect(getNextForumPage(pages[1]!, pages, 2)).toBe(3);
});

// Both messages come before the load ends. The loaded page already has 'd' and counts it in its
// total of 4, so 'e' alone is added and the total becomes 5.
it('a message that comes while its thread loads outlives the load', async () => {
  const { promise, resolve } = Promise.withResolvers<Thread>();
  const load = cache.fetchQuery({ queryKey: KEY, queryFn: () => promise });
  append('d');
  append('e');
  resolve(makeThread(4, 'bcd'));
  await load;
  expect(readIds()).toBe('bcde');
  expect(cache.getQueryData<Thread>(KEY)?.pages[0]?.total).toBe(5);
});

// Message 'b' is on both pages, with two reactions on the newer and one of the same on the older.
// It must be listed once, with each reaction once.
it('an older page repeats nothing, and adds the reactions that it knows', () => {
  const react = (id: string) =>
    ({ id, messageId: 'b', userId: id, emoji: '👍', createdAt: '' }) as const;
  const thread = makeThread(4, 'bcd', 'ab');
  thread.pages[0]!.messages[0]!.reactions = [react('1'), react('2')];
  thread.pages[1]!.messages[1]!.reactions = [react('1')];
  const messages = listForumThreadMessages(thread);
  expect(messages.map(({ id }) => id).join('')).toBe('abcd');
  expect(messages[1]?.reactions?.map(({ id }) => id)).toEqual(['1', '2']);
});

// The second event has null for the file and no reactions; the null must not wipe the address that
// was stored before.
it('an edited message keeps what its event leaves out', () => {
  cache.setQueryData(KEY, makeThread(1, 'a'));
  replaceForumMessage(cache, makeMessage('a', { fileUrl: 'https://files/1', reactions: [] }));
  replaceForumMessage(cache, makeMessage('a', { message: 'Новый текст', fileUrl: null }));
  expect(read()).toMatchObject([{ message: 'Новый текст', fileUrl: 'https://files/1' }]);
});

// The removal is given a message id without its forum, so the other thread is marked stale too.
// Writing data to a query normally clears that mark, hence the check that it outlives an append.
it('a deleted message is gone at once, and all threads load again', () => {
  cache.setQueryData(KEY, makeThread(3, 'abc'));
  cache.setQueryData(getForumThreadKey('2'), makeThread(1, 'x'));
  removeForumMessage(cache, 'b');
  expect(readIds()).toBe('ac');
  expect(cache.getQueryState(getForumThreadKey('2'))?.isInvalidated).toBe(true);
  append('d');
  expect(cache.getQueryState(KEY)?.isInvalidated).toBe(true);
});

// Both pages stay while the hook is mounted; the cut to 'cd', the first and newest page, comes
// with the unmount.
it('a thread that nobody reads any more keeps its latest page alone', async () => {
  cache.setQueryData(KEY, makeThread(4, 'cd', 'ab'));
  const { unmount } = await renderHook(() => useLatestPageOnly(KEY), {
    wrapper: ({ children }: PropsWithChildren) => (
      <QueryClientProvider client={cache}>{children}</QueryClientProvider>
    ),
  });
  expect(readIds()).toBe('abcd');
  await unmount();
  expect(readIds()).toBe('cd');
});
