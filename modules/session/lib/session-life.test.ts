/*
 * Checks how a session is restored, started and ended when the token store or the network lets it
 * down. Requests and stored reads and deletions are spied on, and the results are read from the
 * session store. That store is not reset between tests, so each test begins with the status the
 * one before it left.
 */
import * as SecureStore from 'expo-secure-store';

import { endSession, restoreSession, startSession } from '@/modules/session/lib/session-life';
import { useSessionStore } from '@/modules/session/lib/use-session-store';
import { clearSessionTokens, getAccessToken } from '@/shared/api/session-tokens';

jest.mock('@/modules/session/lib/warm-startup-queries');
jest.mock('expo-network', () => ({
  addNetworkStateListener: () => ({ remove: () => {} }),
  getNetworkStateAsync: async () => ({ isConnected: true }),
}));

const fetched = jest.spyOn(globalThis, 'fetch');
const readStored = jest.spyOn(SecureStore, 'getItemAsync');
const deleteStored = jest.spyOn(SecureStore, 'deleteItemAsync');

const getStatus = () => useSessionStore.getState().status;
const sentBodies = () => fetched.mock.calls.map(([, init]) => init?.body);

const ANN = { accessToken: 'ann-access', refreshToken: 'ann-refresh' };
const BEN = { accessToken: 'ben-access', refreshToken: 'ben-refresh' };

beforeEach(() => {
  // The time limits and retry waits of the session code pass only when a test advances the clock.
  jest.useFakeTimers();
  // Requests fail unless a test sets another answer. The reset also forgets earlier calls, so
  // `sentBodies` covers the current test alone.
  fetched.mockReset().mockRejectedValue(new TypeError('Network request failed'));
});

it('a store that cannot be read starts signed out', async () => {
  readStored.mockRejectedValue(new Error('Keystore lost'));
  await restoreSession();
  // Later tests read the store again, so the failing read must not outlive this call.
  readStored.mockRestore();
  expect(getStatus()).toBe('signed-out');
});

it('an answer without tokens starts no session', async () => {
  // `as never` gets a string past the type check. The rejection has to come before the session is
  // marked as signed in.
  await expect(startSession('<p>Wi-Fi</p>' as never)).rejects.toThrow();
  expect(getStatus()).toBe('signed-out');
});

it('tokens that could not be deleted are deleted later', async () => {
  await startSession(ANN);
  deleteStored.mockRejectedValueOnce(new Error('Busy')).mockRejectedValueOnce(new Error('Busy'));
  const ending = endSession();
  // Even if both farewell calls used up their 3000 ms, the retries after 500 and 3000 ms would
  // fall at 9500 ms, still inside this span.
  await jest.advanceTimersByTimeAsync(10000);
  await ending;
  expect(getStatus()).toBe('signed-out');
  // Tokens left in the store would turn the status back to signed-in here.
  await restoreSession();
  expect(getStatus()).toBe('signed-out');
});

it('a sign-out that ends late leaves the next user alone', async () => {
  await startSession(ANN);
  // A request that never settles keeps the sign-out waiting until its own 3000 ms limit.
  fetched.mockReturnValue(new Promise(() => {}));
  const ending = endSession();
  await jest.advanceTimersByTimeAsync(100);
  expect(sentBodies()).toEqual([JSON.stringify({ refreshToken: ANN.refreshToken })]);
  // Another request of the first user found the session expired.
  await clearSessionTokens();
  // Ben signs in while Ann's sign-out still waits. Once the wait ends, `isOver()` has to stop it
  // before it deletes tokens or marks anybody signed out.
  await startSession(BEN);
  await jest.advanceTimersByTimeAsync(10000);
  await ending;
  expect(getStatus()).toBe('signed-in');
  expect(getAccessToken()).toBe(BEN.accessToken);
  expect(sentBodies()).toHaveLength(1);
});
