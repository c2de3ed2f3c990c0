/*
 * Plays a user through the permission dialog under fake time, with the permission calls of
 * expo-notifications and fetch replaced by spies. A test sets the answers, then openApp mounts the
 * prompt, ends the launch and waits out the delay, and press taps a button and lets the work
 * behind it settle. Results are read from the heading on screen and from the snooze moment in
 * SecureStore. The setup doesn't take the launch signal back, so the test that needs it pending
 * stands first.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import * as Notifications from 'expo-notifications';
import * as SecureStore from 'expo-secure-store';

import { finishLaunch } from '@/modules/launch/lib/launch-signals';
import { PushPermissionPrompt } from '@/modules/push/components/push-permission-prompt';
import { registerPushToken, releasePushDevice } from '@/modules/push/lib/push-token';

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);
jest.mock('react-native-worklets', () =>
  jest.requireActual('react-native-worklets/lib/module/mock'),
);
jest.mock('react-native-reanimated', () => jest.requireActual('react-native-reanimated/mock'));

const readPermission = jest.spyOn(Notifications, 'getPermissionsAsync');
const askPermission = jest.spyOn(Notifications, 'requestPermissionsAsync');
const fetched = jest.spyOn(globalThis, 'fetch');

/**
 * The cast is enough because the permission code reads just these two fields.
 */
const status = (granted: boolean, canAskAgain: boolean) =>
  ({ granted, canAskAgain }) as Notifications.NotificationPermissionsStatus;

const HOUR = 60 * 60 * 1000;
/**
 * Has to match the key that the snooze module writes, or the tests would seed and read a different
 * entry.
 */
const SNOOZE_KEY = 'push.promptSnoozedAt';
const getSnooze = () => SecureStore.getItem(SNOOZE_KEY);
const snoozeHoursAgo = (hours: number) =>
  SecureStore.setItem(SNOOZE_KEY, String(Date.now() - hours * HOUR));

/**
 * The async form also lets promises settle between timers, and act applies the state updates they
 * cause.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const press = async (label: string) => {
  await fireEvent.press(screen.getByText(label));
  await pass(1000);
};
const isOpen = () => screen.queryByRole('heading') !== null;

async function openApp() {
  await render(<PushPermissionPrompt />);
  finishLaunch();
  await pass(1500);
}

beforeEach(async () => {
  // With queueMicrotask left real, callbacks queued through it run without advancing the clock.
  jest.useFakeTimers({ doNotFake: ['queueMicrotask'] });
  // The connection state and the stored token live outside the component, so a device connected in
  // one test would otherwise count as connected in the next.
  await releasePushDevice();
  await SecureStore.deleteItemAsync(SNOOZE_KEY);
  readPermission.mockReset().mockResolvedValue(status(false, true));
  askPermission.mockReset().mockResolvedValue(status(true, true));
  // Builds a new Response for each call, because a body can be read only once.
  fetched.mockReset().mockImplementation(async () => Response.json({}));
  jest
    .spyOn(Notifications, 'getDevicePushTokenAsync')
    .mockResolvedValue({ type: 'android', data: 't1' });
});

afterEach(() => jest.useRealTimers());

it('waits until the app has been on screen for a moment', async () => {
  await render(<PushPermissionPrompt />);
  await pass(10000);
  expect(isOpen()).toBe(false);
  await act(finishLaunch);
  // 1499 ms and then 1 ms more pin the delay to exactly 1500 ms, counted from the end of the
  // launch and not from mounting.
  await pass(1499);
  expect(isOpen()).toBe(false);
  await pass(1);
  expect(isOpen()).toBe(true);
});

// The snooze lasts 336 hours: a refusal 335 hours ago still silences the prompt, one 337 hours ago
// doesn't. A garbled moment counts as no refusal.
it.each([
  ['the system can ask', () => {}, true],
  ['push is allowed', () => readPermission.mockResolvedValue(status(true, true)), false],
  ['push is blocked', () => readPermission.mockResolvedValue(status(false, false)), false],
  ['the permission is unknown', () => readPermission.mockRejectedValue(new Error('Off')), false],
  ['it was declined lately', () => snoozeHoursAgo(14 * 24 - 1), false],
  ['it was declined long ago', () => snoozeHoursAgo(14 * 24 + 1), true],
  ['the moment of the refusal is garbled', () => SecureStore.setItem(SNOOZE_KEY, 'x'), true],
])('when %s', async (_, arrange, isExpected) => {
  arrange();
  await openApp();
  expect(isOpen()).toBe(isExpected);
});

// Turning down the system's own request, or a failure of that request, puts the prompt off just
// like the cancel button.
it.each([
  ['Не сейчас', () => {}],
  ['Включить', () => askPermission.mockResolvedValue(status(false, true))],
  ['Включить', () => askPermission.mockRejectedValue(new Error('Off'))],
])('a refusal by «%s» is remembered', async (label, arrange) => {
  arrange();
  await openApp();
  await press(label);
  expect(isOpen()).toBe(false);
  // A missing entry would give Number(null), which is 0, and fail here too.
  expect(Number(getSnooze())).toBeGreaterThan(Date.now() - HOUR);
});

it('stays until the device is registered, and comes back when a later registration fails', async () => {
  fetched.mockImplementation(async () => Response.json({}, { status: 500 }));
  await openApp();
  await press('Включить');
  screen.getByText('Уведомления не подключились');
  screen.getByText('Не удалось подключить уведомления. Попробуйте ещё раз.');

  // Keeps the resolver of the pending request, so the test can look at the busy state before the
  // server answers.
  let answer = (_: Response) => {};
  fetched.mockImplementation(() => new Promise((resolve) => (answer = resolve)));
  await press('Повторить');
  screen.getByText('Включаем…');
  answer(Response.json({}));
  await pass(1000);
  expect(isOpen()).toBe(false);
  // The dialog went away because the device connected, not through its close handler, so no snooze
  // was written.
  expect(getSnooze()).toBeNull();

  fetched.mockImplementation(async () => Response.json({}, { status: 500 }));
  // A token other than the registered t1 forces a new request, whose failure opens the dialog
  // again.
  registerPushToken('t2').catch(() => undefined);
  await pass(1000);
  expect(isOpen()).toBe(true);
});

it('is closed after a failed registration without being put off', async () => {
  fetched.mockImplementation(async () => Response.json({}, { status: 500 }));
  await openApp();
  await press('Включить');
  await press('Закрыть');
  expect(isOpen()).toBe(false);
  expect(getSnooze()).toBeNull();
});
