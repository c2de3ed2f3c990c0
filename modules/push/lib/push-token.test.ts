/*
 * Exercises registering, unregistering and releasing a device, with the platform's token call and
 * fetch replaced by spies. Each test compares three things: the connection state, the token in
 * SecureStore and the requests sent. Most of the races are staged by holding back an answer or a
 * token, starting the next operation, and only then letting the first one finish. Fake time makes
 * the waits exact.
 */
import * as Notifications from 'expo-notifications';
import * as SecureStore from 'expo-secure-store';

import {
  registerPushToken,
  releasePushDevice,
  unregisterPushToken,
  usePushConnection,
} from '@/modules/push/lib/push-token';

const readToken = jest.spyOn(Notifications, 'getDevicePushTokenAsync');
const fetchMock = jest.spyOn(globalThis, 'fetch');

const getState = () => usePushConnection.getState().connection;
const getStoredToken = () => SecureStore.getItemAsync('push.deviceToken');
/**
 * Shows each request as its method and body, such as DELETE {"token":"t1"}, so order and content
 * are compared together.
 */
const getSent = () => fetchMock.mock.calls.map(([, init]) => `${init?.method} ${init?.body}`);
const deviceToken = (data: string) => ({ type: 'android', data }) as const;

/** Requests that wait until the test answers them, the oldest first. */
function holdAnswers() {
  // Answers are handed out in the order of the requests; answering with none waiting does nothing.
  const waiting: ((response: Response) => void)[] = [];
  fetchMock.mockImplementation(() => new Promise((resolve) => waiting.push(resolve)));
  return (status: number) => waiting.shift()?.(Response.json({}, { status }));
}

beforeEach(async () => {
  jest.useFakeTimers();
  // Brings the module back to idle with no stored token, since its state outlasts a test. It runs
  // before the spies are reset, so nothing it calls is counted.
  await releasePushDevice();
  fetchMock.mockReset().mockImplementation(async () => Response.json({}));
  readToken.mockReset().mockResolvedValue(deviceToken('t1'));
});

afterEach(() => jest.useRealTimers());

it('tells the server of a token once', async () => {
  await registerPushToken();
  // The token is already stored as registered, so this second call sends nothing.
  await registerPushToken();
  expect(getSent()).toEqual(['POST {"token":"t1","platform":"android"}']);
  expect([getState(), await getStoredToken()]).toEqual(['connected', 't1']);

  await registerPushToken('t2');
  expect(getSent()).toHaveLength(2);
  expect(await getStoredToken()).toBe('t2');
});

it('joins a second registration to the running one, whose failure is shared', async () => {
  const answer = holdAnswers();
  const outcomes = Promise.allSettled([registerPushToken(), registerPushToken('t1')]);
  // Advancing by 0 ms moves no clock but lets the token read settle, so the request is waiting
  // before it is answered.
  await jest.advanceTimersByTimeAsync(0);
  expect(getState()).toBe('connecting');
  // One answer settles both calls; had the second sent a request of its own, it would still be
  // waiting.
  answer(500);
  expect(await outcomes).toMatchObject([{ reason: { status: 500 } }, { reason: { status: 500 } }]);
  expect([getState(), await getStoredToken()]).toEqual(['serverFailed', null]);

  // A failed registration must not stay the running one, or this retry would join it and never
  // send the second request.
  const retry = registerPushToken();
  await jest.advanceTimersByTimeAsync(0);
  answer(200);
  await retry;
  expect(getSent()).toHaveLength(2);
  expect(getState()).toBe('connected');
});

it('reports a device without push service', async () => {
  readToken.mockRejectedValue(new Error('SERVICE_NOT_AVAILABLE'));
  await expect(registerPushToken()).rejects.toThrow('SERVICE_NOT_AVAILABLE');
  expect(getState()).toBe('noGoogle');

  // A token passed in is registered without reading it from the platform, which still fails here.
  await registerPushToken('t1');
  // The read fails again, but the server already knows t1, so the state stays connected.
  await expect(registerPushToken()).rejects.toThrow('SERVICE_NOT_AVAILABLE');
  expect(getState()).toBe('connected');
});

it('still registers a token that comes after the watchdog', async () => {
  // The token takes 20 seconds, 5 more than the moment at which the state is checked for giving
  // up.
  readToken.mockImplementation(
    () => new Promise((resolve) => setTimeout(() => resolve(deviceToken('late')), 20000)),
  );
  const registration = registerPushToken();
  await jest.advanceTimersByTimeAsync(15000);
  // The state already reports the failure, yet the registration goes on and can still replace it.
  expect(getState()).toBe('noGoogle');
  await jest.advanceTimersByTimeAsync(5000);
  await registration;
  expect([getState(), await getStoredToken()]).toEqual(['connected', 'late']);
});

it.each([
  ['while the token is read', 0],
  ['while the server is asked', 1],
])('keeps nothing of a registration whose user signed out %s', async (_, requestCount) => {
  // With a request count of 0 the sign-out falls into the token read, with 1 into the pending
  // POST.
  const answer = holdAnswers();
  if (requestCount === 0) {
    readToken.mockImplementation(
      () => new Promise((resolve) => setTimeout(() => resolve(deviceToken('t1')), 1000)),
    );
  }
  const registration = registerPushToken();
  await jest.advanceTimersByTimeAsync(0);
  await unregisterPushToken();
  // Lets the delayed token arrive after the sign-out, when it must no longer lead to a request.
  await jest.advanceTimersByTimeAsync(1000);
  answer(200);
  await registration;
  // An exact count also shows that the sign-out sent no DELETE, as no token had been stored yet.
  expect(getSent()).toHaveLength(requestCount);
  expect([getState(), await getStoredToken()]).toEqual(['idle', null]);
});

it('makes the server forget the stored token at sign-out', async () => {
  // With no stored token there is nothing for the server to forget, so no request goes out.
  await unregisterPushToken();
  expect(getSent()).toEqual([]);

  await registerPushToken();
  // The server refuses the DELETE, and the device must still end up idle and without a token.
  fetchMock.mockReset().mockResolvedValue(Response.json({}, { status: 500 }));
  await unregisterPushToken();
  expect(getSent()).toEqual(['DELETE {"token":"t1"}']);
  expect([getState(), await getStoredToken()]).toEqual(['idle', null]);
});

it('leaves the next user the own token when the farewell to the last one is slow', async () => {
  await registerPushToken();
  const answer = holdAnswers();
  const farewell = unregisterPushToken();
  // Gets the DELETE as far as its held answer before fetch is changed for the next user.
  await jest.advanceTimersByTimeAsync(0);
  fetchMock.mockImplementation(async () => Response.json({}));
  await registerPushToken('next');
  // The late answer belongs to the old token, so finishing that sign-out must not wipe the new
  // one.
  answer(200);
  await farewell;
  expect(await getStoredToken()).toBe('next');
});

it('frees the device without the server, whatever the platform fails at', async () => {
  await registerPushToken();
  fetchMock.mockClear();
  const steps = [
    jest.spyOn(Notifications, 'unregisterForNotificationsAsync'),
    jest.spyOn(Notifications, 'dismissAllNotificationsAsync'),
  ];
  // Both steps fail once; each is still called, so the failure of one doesn't keep the other from
  // running.
  steps.forEach((step) => step.mockRejectedValueOnce(new Error('Failed')));
  await releasePushDevice();
  steps.forEach((step) => expect(step).toHaveBeenCalledTimes(1));
  expect(getSent()).toEqual([]);
  expect([getState(), await getStoredToken()]).toEqual(['idle', null]);
});

it('reads the token of the next user when the platform has taken back the last one', async () => {
  let endRelease = () => {};
  const unregister = jest.spyOn(Notifications, 'unregisterForNotificationsAsync');
  // Holds the release open until endRelease is called, so the next registration starts in the
  // middle of it.
  unregister.mockReturnValueOnce(new Promise((resolve) => (endRelease = resolve)));
  void releasePushDevice();
  const registration = registerPushToken();
  await jest.advanceTimersByTimeAsync(0);
  // A token read now could be the one that the platform is about to take back, so the registration
  // has to wait.
  expect(readToken).not.toHaveBeenCalled();
  endRelease();
  await registration;
  expect(getState()).toBe('connected');
});
