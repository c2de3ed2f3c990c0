/*
 * Checks which notifications leave the tray and which are presented, depending on the conversation
 * they belong to. The tray is a fixed list returned by a spy, so dismissing an entry doesn't
 * remove it and a repeated clean-up dismisses it again. The first tests call collapseThread
 * directly; the last one moves between screens of a test router and asks the installed handler
 * about each notification.
 */
import { act } from '@testing-library/react-native';
import * as Notifications from 'expo-notifications';
import { router, Stack } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import { AppState } from 'react-native';

import { useOpenThread } from '@/modules/push/lib/open-thread';
import { configurePushPresentation } from '@/modules/push/lib/push-presentation';
import { collapseThread } from '@/modules/push/lib/thread-notifications';

jest.mock('react-native-worklets', () =>
  jest.requireActual('react-native-worklets/lib/module/mock'),
);
jest.mock('react-native-reanimated', () => jest.requireActual('react-native-reanimated/mock'));

const setHandler = jest.spyOn(Notifications, 'setNotificationHandler');
const dismissed = jest.spyOn(Notifications, 'dismissNotificationAsync');
const presented = jest.spyOn(Notifications, 'getPresentedNotificationsAsync');

const notify = (identifier: string, data: object | null = null) =>
  ({ request: { identifier, content: { data } } }) as unknown as Notifications.Notification;

/**
 * Forum replies carry their conversation in JSON details, so entityId, here a constant, must not
 * affect the grouping.
 */
const notifyOfForum = (identifier: string, details: string) =>
  notify(identifier, { type: 'forum_reply', entityId: 'm1', data: details });

/**
 * The last entry has no data: its conversation, direct_message:1, can be read only from the
 * encoded tag in its identifier.
 */
const TRAY = [
  notify('direct 1', { type: 'direct_message', entityId: '1' }),
  notify('direct 1 again', { type: 'direct_message', entityId: '1' }),
  notify('direct 2', { type: 'direct_message', entityId: '2' }),
  notify('ticket 1', { type: 'ticket_updated', entityId: '1' }),
  notifyOfForum('forum 1', '{"forumId":"1"}'),
  notify('app://shown?id=0&tag=direct_message%3A1&x=1'),
];

const getDismissed = () => dismissed.mock.calls.map(([id]) => id);

/**
 * Asks the handler that was installed last, and checks that list and sound follow the banner while
 * the badge stays untouched.
 */
async function isPresented(notification: Notifications.Notification) {
  const behavior = await setHandler.mock.lastCall?.[0]?.handleNotification(notification);
  expect(behavior).toMatchObject({
    shouldShowList: behavior?.shouldShowBanner,
    shouldPlaySound: behavior?.shouldShowBanner,
    shouldSetBadge: false,
  });
  return behavior?.shouldShowBanner;
}

beforeEach(() => {
  dismissed.mockClear();
  presented.mockResolvedValue(TRAY);
  configurePushPresentation();
});

// The newest notification is itself never in the expected list, even when the tray holds it. An
// empty tag is skipped in favour of the next one, and a tag counts only after "?" or "&". Where
// data has a type, it outweighs the tag, so a payment tagged with a forum clears nothing. A
// numeric forumId or broken JSON gives no conversation.
it.each([
  [TRAY[0], ['direct 1 again', 'app://shown?id=0&tag=direct_message%3A1&x=1']],
  [notify('new', { type: 'ticket_updated', entityId: '1' }), ['ticket 1']],
  [notifyOfForum('new', '{"forumId":"1"}'), ['forum 1']],
  [notify('app://new?tag=&tag=direct_message%3A2'), ['direct 2']],
  // Of no conversation
  [notify('tag=forum_reply%3A1'), []],
  [notify('app://new?tag=%E0%A4%A'), []],
  [notify('app://new?tag=forum_reply%3A1', { type: 'payment_received', entityId: '1' }), []],
  [notify('new', { type: 'direct_message' }), []],
  [notifyOfForum('new', '{"forumId":1}'), []],
  [notifyOfForum('new', 'forumId'), []],
])('%j takes %j out of the tray', async (newest, older) => {
  await collapseThread(newest!);
  expect(getDismissed()).toEqual(older);
});

it('leaves the last of several that arrive at once, before the phone lists them', async () => {
  // With an empty tray listing, the dismissals below can't come from what the phone reports.
  presented.mockResolvedValue([]);
  const burst = ['first', 'second', 'third'].map((id) =>
    notify(id, { type: 'direct_message', entityId: 'burst' }),
  );
  await Promise.all(burst.map(collapseThread));
  expect(getDismissed()).toEqual(['first', 'second']);
});

it('keeps quiet about the conversation on screen', async () => {
  // Stands in for a chat screen: the hook is the only part that matters here.
  const Chat = ({ id }: { id: string }) => {
    useOpenThread(`direct_message:${id}`);
    return null;
  };
  await renderRouter({
    _layout: () => <Stack />,
    index: () => <Chat id="1" />,
    'messenger/direct/2': () => <Chat id="2" />,
    settings: () => null,
  });
  // Asks about conversation 1, conversation 2 and a notification of no conversation, in that
  // order.
  const listPresented = async () =>
    Promise.all([isPresented(TRAY[0]!), isPresented(TRAY[2]!), isPresented(notify('other'))]);

  expect(await listPresented()).toEqual([false, true, true]);
  // Opening chat 1 cleared its three entries: two recognised by their data and one by its tag.
  expect(getDismissed()).toHaveLength(3);
  // Chat 1 stays in the stack below but loses focus, so its notifications are shown again.
  await act(() => router.push('/messenger/direct/2'));
  expect(await listPresented()).toEqual([true, false, true]);
  expect(getDismissed().slice(3)).toEqual(['direct 2']);
  // Calls the latest app state listener, the one chat 2 added, as a return to the foreground
  // would.
  await act(async () => jest.mocked(AppState.addEventListener).mock.lastCall?.[1]('active'));
  expect(getDismissed().slice(4)).toEqual(['direct 2']);
  // A screen without a conversation must clear the open one, or chat 2 would stay silent.
  await act(() => router.push('/settings'));
  expect(await listPresented()).toEqual([true, true, true]);
  await act(() => router.dismissAll());
  expect(await listPresented()).toEqual([false, true, true]);
  // 3 for chat 1, 1 for chat 2, 1 for the return to the foreground and 3 for chat 1 again make 8;
  // the settings screen adds none.
  expect(getDismissed()).toHaveLength(8);
});
