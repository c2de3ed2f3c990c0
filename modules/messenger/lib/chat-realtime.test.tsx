/*
 * Runs the realtime hooks for support, direct messages and forums over one query cache and checks
 * what an event does there: which queries go stale, which are changed in place and which requests
 * leave. Events enter through emitRealtimeEvent, while fetch and the clock are replaced. Delays
 * are pinned by stepping the clock short of them and then past them, so a new delay in a hook
 * needs new steps here.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';

import { DIRECT_SETTINGS_KEY } from '@/modules/messenger/lib/direct-actions';
import { DIRECT_UNREAD_KEY, getDirectConversationKey } from '@/modules/messenger/lib/direct-cache';
import { FORUMS_KEY } from '@/modules/messenger/lib/forum-cache';
import { markChatClosed, markChatOpen } from '@/modules/messenger/lib/open-chats';
import { SUPPORT_CHATS_KEY } from '@/modules/messenger/lib/support-cache';
import { useDirectRealtime } from '@/modules/messenger/lib/use-direct-realtime';
import { useForumRealtime } from '@/modules/messenger/lib/use-forum-realtime';
import { useSupportRealtime } from '@/modules/messenger/lib/use-support-realtime';
import { getUserGetProfileQueryKey } from '@/shared/api/generated/endpoints/user/user';
import { emitRealtimeEvent } from '@/shared/api/realtime-events';

const fetched = jest.spyOn(globalThis, 'fetch');
const getSent = () =>
  fetched.mock.calls.map(([url, init]) => `${init?.method} ${String(url).split('/api')[1]}`);

let cache: QueryClient;

const hear = (type: string, payload?: unknown) => act(() => emitRealtimeEvent({ type, payload }));
/**
 * The async form lets promise callbacks run as the clock moves, so wait(0) is enough to carry an
 * answered request through.
 */
const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
/**
 * Undefined for a query that the cache doesn't hold, so toBe(false) also proves that the query is
 * there.
 */
const isStale = (queryKey: readonly unknown[]) => cache.getQueryState(queryKey)?.isInvalidated;

const message = {
  id: '1',
  senderId: 'sonya',
  message: 'Привет',
  createdAt: '',
  messageType: 'text',
};
const forumMessage = (userId: string) => ({ ...message, user: { id: userId } });

beforeEach(async () => {
  jest.useFakeTimers();
  fetched.mockReset().mockImplementation(async () => new Response('{}'));
  // Seeded data neither ages nor gets collected, so a stale mark can only come from an
  // invalidation.
  cache = new QueryClient({
    defaultOptions: { queries: { gcTime: Infinity, staleTime: Infinity } },
  });
  // Makes "artist" the user of these tests; the id sits inside the envelope, where useMyUserId
  // looks for it.
  cache.setQueryData(getUserGetProfileQueryKey(), { data: { id: 'artist' } });
  cache.setQueryData(SUPPORT_CHATS_KEY, []);
  cache.setQueryData(DIRECT_UNREAD_KEY, 0);
  cache.setQueryData(FORUMS_KEY, [{ id: 'beats', unreadCount: 0 }]);
  await renderHook(
    () => {
      useSupportRealtime();
      useDirectRealtime();
      useForumRealtime();
    },
    {
      wrapper: ({ children }: PropsWithChildren) => (
        <QueryClientProvider client={cache}>{children}</QueryClientProvider>
      ),
    },
  );
});

afterEach(() => jest.useRealTimers());

it('the chat on screen is read before the list of chats loads again', async () => {
  markChatOpen('support', 'one');
  let answer = () => {};
  fetched.mockImplementation(
    () => new Promise((resolve) => (answer = () => resolve(new Response('{}')))),
  );
  await hear('support.message', { chatId: 'one', message });
  await wait(0);
  expect(getSent()).toEqual(['POST /support/chat/one/read']);
  expect(isStale(SUPPORT_CHATS_KEY)).toBe(false);
  answer();
  await wait(0);
  expect(isStale(SUPPORT_CHATS_KEY)).toBe(true);

  markChatClosed('support', 'another');
  await hear('support.message', { chatId: 'another', message });
  await wait(0);
  expect(getSent()).toHaveLength(1);
  // The mark doesn't live in the query cache, which is new for each test, so it has to be taken
  // back by hand.
  markChatClosed('support', 'one');
});

it('a burst of direct messages asks for the lists once, after it', async () => {
  const invalidate = jest.spyOn(cache, 'invalidateQueries');
  for (const id of ['1', '2', '3']) {
    await hear('direct.message', { conversationId: 'one', message: { ...message, id } });
    // Messages come at 0, 200 and 400 ms; at 600 the count is still fresh, at 700 it is stale. So
    // the wait starts anew with each message and lasts more than 200 and at most 300 ms.
    await wait(200);
  }
  expect(isStale(DIRECT_UNREAD_KEY)).toBe(false);
  await wait(100);
  expect(isStale(DIRECT_UNREAD_KEY)).toBe(true);
  // One pass over the lists and the unread count makes two calls; a pass for each message would
  // make six.
  expect(invalidate).toHaveBeenCalledTimes(2);
});

it('a closed forum counts what others write, an open one is read after the last message', async () => {
  const getUnread = () =>
    cache.getQueryData<{ unreadCount: number }[]>(FORUMS_KEY)?.[0]?.unreadCount;
  for (const userId of ['artist', 'sonya', 'mint']) {
    await hear('forum.message', { forumId: 'beats', message: forumMessage(userId) });
  }
  expect(getUnread()).toBe(2);

  markChatOpen('forum', 'beats');
  // The last of these comes at 2000 ms: nothing has been sent by 2500, and one read has gone out
  // by 3000.
  for (let count = 0; count < 5; count++) {
    await hear('forum.message', { forumId: 'beats', message: forumMessage('mint') });
    await wait(500);
  }
  expect(getSent()).toEqual([]);
  await wait(500);
  expect(getSent()).toEqual(['POST /chat/forums/beats/read']);
  expect(getUnread()).toBe(0);
  markChatClosed('forum', 'beats');
});

it('what the user has set elsewhere is taken over; a flag that is missing is off', async () => {
  const key = getDirectConversationKey('one');
  cache.setQueryData(key, { id: 'one', archived: true, notificationsEnabled: true });
  // The event doesn't name archived, which turns it off; muted is kept the other way round, as
  // notificationsEnabled.
  await hear('direct.conversation_state', { conversationId: 'one', muted: true });
  expect(cache.getQueryData(key)).toMatchObject({ archived: false, notificationsEnabled: false });
  expect(isStale(key)).toBe(false);

  // Answered before the change, but long on its way.
  const load = new Promise((resolve) => setTimeout(resolve, 1000, true));
  // Should the change cancel this load, its promise rejects, and the catch keeps that from failing
  // the test.
  cache.fetchQuery({ queryKey: DIRECT_SETTINGS_KEY, queryFn: () => load }).catch(() => undefined);
  await hear('direct.notification_settings', { enabled: false });
  await hear('direct.notification_settings', { enabled: 'true' });
  await wait(1000);
  expect(cache.getQueryData(DIRECT_SETTINGS_KEY)).toBe(false);
});

// The payloads lack a needed member, have one of the wrong type or are null. "constructor" is a
// name that plain objects inherit, so a handler looked up by type without care would be found for
// it.
it.each([
  ['support.message', { chatId: 'one', message: { id: '1' } }],
  ['direct.message', { conversationId: 1, message }],
  ['direct.reaction', { conversationId: 'one', messageId: '1', action: 'remove', userId: 'mint' }],
  ['forum.message', { forumId: 'beats', message }],
  ['forum.message_deleted', null],
  ['constructor', {}],
])('an event "%s" with %j is none', async (type, payload) => {
  const invalidate = jest.spyOn(cache, 'invalidateQueries');
  await hear(type, payload);
  await wait(2000);
  expect(invalidate).not.toHaveBeenCalled();
  expect(getSent()).toEqual([]);
});
