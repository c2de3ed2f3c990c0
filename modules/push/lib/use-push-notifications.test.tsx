/*
 * Mounts the hook with spies on the notifications module, `fetch` and `Linking`, then checks the
 * effects: URLs opened, requests sent, queries invalidated and tray entries dismissed. `tap`
 * writes `lastResponse`, the mocked clear empties it, and the hook sees a change only when it
 * renders again. Listeners are driven by taking the callback out of the latest mock call. `signIn`
 * gives each mount a fresh query client, whereas the state inside the push modules outlives a
 * mount, so `beforeEach` has to reset the registration.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';
import * as Notifications from 'expo-notifications';
import type { PropsWithChildren } from 'react';
import { AppState, Linking } from 'react-native';

import { releasePushDevice } from '@/modules/push/lib/push-token';
import { usePushNotifications } from '@/modules/push/lib/use-push-notifications';

const fetched = jest.spyOn(globalThis, 'fetch');
const openURL = jest.spyOn(Linking, 'openURL');
const readPermission = jest.spyOn(Notifications, 'getPermissionsAsync');
const createChannel = jest.spyOn(Notifications, 'setNotificationChannelAsync');
const dismiss = jest.spyOn(Notifications, 'dismissNotificationAsync');
const onToken = jest.spyOn(Notifications, 'addPushTokenListener');
const onReceived = jest.spyOn(Notifications, 'addNotificationReceivedListener');

/** What the platform keeps of the last tap, also of the one that launched the app. */
let lastResponse: Notifications.NotificationResponse | null = null;
// Reads the variable at render time and triggers no render itself, so a test that taps after
// mounting must call `rerender`.
jest.spyOn(Notifications, 'useLastNotificationResponse').mockImplementation(() => lastResponse);
jest.spyOn(Notifications, 'clearLastNotificationResponse').mockImplementation(() => {
  lastResponse = null;
});

const CENTRE_KEYS = [['/notifications', { unread: true }, 'feed'], ['/notifications/unread-count']];

const push = (data: object, identifier = 'new') =>
  ({ request: { identifier, content: { data } } }) as unknown as Notifications.Notification;

/**
 * Gives each tap its own date: the identifier is 'new' for all of them, so equal data would
 * otherwise make two taps look like one.
 */
let tapCount = 0;

const tap = (data: object, actionIdentifier = Notifications.DEFAULT_ACTION_IDENTIFIER) => {
  tapCount += 1;
  lastResponse = { actionIdentifier, notification: { ...push(data), date: tapCount } };
};

const allow = (granted: boolean) =>
  readPermission.mockResolvedValue({
    granted,
    canAskAgain: false,
  } as Notifications.NotificationPermissionsStatus);

/**
 * `setImmediate` fires after the queued promise callbacks, so a chain of already resolved mocks
 * runs to its end inside `act`.
 */
const settle = () => act(() => new Promise(setImmediate));

/**
 * Keeps the method and what follows '/api', as in 'PUT /notifications/n1/read', so the tests don't
 * depend on the host.
 */
const getSent = () =>
  fetched.mock.calls.map(([url, init]) => `${init?.method} ${String(url).split('/api')[1]}`);

const REGISTRATION = 'POST /notifications/device-token';

async function signIn() {
  // These queries have no observers; an infinite `gcTime` keeps them from being collected and
  // starts no timer that could outlast the test.
  const client = new QueryClient({ defaultOptions: { queries: { gcTime: Infinity } } });
  // Invalidation marks only entries that exist, so both keys need data before the hook runs.
  for (const key of CENTRE_KEYS) client.setQueryData(key, {});
  const wrapper = ({ children }: PropsWithChildren) => (
    <QueryClientProvider client={client}>{children}</QueryClientProvider>
  );
  const { rerender, unmount } = await renderHook(usePushNotifications, { wrapper });
  await settle();
  const isCentreStale = () =>
    CENTRE_KEYS.every((queryKey) => client.getQueryState(queryKey)?.isInvalidated);
  return { rerender, unmount, isCentreStale };
}

beforeEach(async () => {
  // Comes before the mocks are cleared, so that its own calls aren't counted. It also drops the
  // last registration; otherwise the token 't1' would count as registered and send nothing.
  await releasePushDevice();
  // Clears the recorded calls but keeps the implementations, so the two mocks around
  // `lastResponse` go on working.
  jest.clearAllMocks();
  allow(false);
  openURL.mockResolvedValue(undefined);
  fetched.mockImplementation(async () => Response.json({}));
  jest
    .spyOn(Notifications, 'getDevicePushTokenAsync')
    .mockResolvedValue({ type: 'android', data: 't1' });
});

const FORUM_REPLY = { type: 'forum_reply', data: '{"forumId":"f 1","messageId":"m1"}' };

it.each([
  [{ type: 'payment_received', notificationId: 'n1' }, 'vuduvu://payments', 'n1'],
  [FORUM_REPLY, 'vuduvu://messenger/forum/f%201?messageId=m1', null],
  [{ type: 'release_approved', notificationId: 'n1' }, 'vuduvu://notifications', null],
  [{ type: 'not_known_yet', notificationId: 'n1' }, 'vuduvu://notifications', null],
  [{ notificationId: 'n1' }, null, null],
])('a tap on %j that launched the app opens %s', async (data, url, readId) => {
  tap(data);
  const { rerender, isCentreStale } = await signIn();
  // The second render must add nothing: the expected lists hold one URL and at most one request.
  await rerender(undefined);
  expect(openURL.mock.calls).toEqual(url ? [[url]] : []);
  expect(getSent()).toEqual(readId ? [`PUT /notifications/${readId}/read`] : []);
  expect(isCentreStale()).toBe(readId !== null);
});

it('answers each later tap on a notification itself', async () => {
  const { rerender, isCentreStale } = await signIn();
  // An action other than the default one is not a tap on the notification itself, so nothing
  // opens.
  tap({ type: 'payment_received' }, 'reply');
  await rerender(undefined);
  expect(openURL).not.toHaveBeenCalled();

  // A failed "read" request must still leave the centre stale, so that it is fetched again.
  fetched.mockImplementation(async () => Response.json({}, { status: 500 }));
  tap({ type: 'payment_received', notificationId: 'n1' });
  await rerender(undefined);
  await settle();
  expect(openURL).toHaveBeenCalledTimes(1);
  expect(isCentreStale()).toBe(true);

  // When the link can't be opened the notification stays unread: 'n2' is absent from the requests
  // below.
  openURL.mockRejectedValue(new Error('No app'));
  tap({ type: 'payment_received', notificationId: 'n2' });
  await rerender(undefined);
  await settle();
  expect(getSent()).toEqual(['PUT /notifications/n1/read']);
});

it('ignores a tap that Android reports again when it starts the app anew', async () => {
  tap({ type: 'payment_received' });
  // Kept aside because the hook clears `lastResponse` as soon as it handles the tap.
  const reported = lastResponse;
  const { unmount } = await signIn();
  expect(openURL).toHaveBeenCalledTimes(1);
  await unmount();
  lastResponse = reported;
  await signIn();
  expect(openURL).toHaveBeenCalledTimes(1);
  // The repeated tap is cleared although it was refused.
  expect(lastResponse).toBeNull();
});

it('registers the device once push is allowed, whatever becomes of the channels', async () => {
  createChannel.mockRejectedValueOnce(new Error('No channels'));
  const { unmount } = await signIn();
  expect(getSent()).toEqual([]);

  const changeAppState = jest.mocked(AppState.addEventListener).mock.lastCall?.[1];
  allow(true);
  // Permission is already granted here, yet only the return to 'active' may lead to a
  // registration.
  changeAppState?.('background');
  await settle();
  expect(getSent()).toEqual([]);
  changeAppState?.('active');
  await settle();
  expect(getSent()).toEqual([REGISTRATION]);

  // A token that the platform announces is registered without asking for permission again; 't2'
  // differs from 't1', so it needs a request of its own.
  allow(false);
  onToken.mock.lastCall?.[0]({ type: 'android', data: 't2' });
  await settle();
  expect(getSent()).toEqual([REGISTRATION, REGISTRATION]);

  // Unmounts while the permission is still being read. A late registration would show up as a
  // third request, since the device would answer 't1' and the last registered token is 't2'.
  allow(true);
  changeAppState?.('active');
  await unmount();
  await settle();
  expect(getSent()).toHaveLength(2);
});

it('refreshes the notification centre and tidies the tray when a push arrives', async () => {
  const { isCentreStale } = await signIn();
  const message = { type: 'direct_message', entityId: '1' };
  jest
    .spyOn(Notifications, 'getPresentedNotificationsAsync')
    .mockResolvedValue([push(message, 'old'), push(message)]);
  onReceived.mock.lastCall?.[0](push(message));
  await settle();
  expect(isCentreStale()).toBe(true);
  // Both presented notifications belong to the same conversation, and the one that has just
  // arrived is spared.
  expect(dismiss.mock.calls).toEqual([['old']]);
});
