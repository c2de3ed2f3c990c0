/*
 * Checks the tokens in memory against those in the store after restoring, saving and clearing. The
 * memory belongs to the module and outlives a test, so both sides are emptied before each one.
 */
import * as SecureStore from 'expo-secure-store';

import {
  clearSessionTokens,
  getAccessToken,
  getRefreshToken,
  restoreSessionTokens,
  saveSessionTokens,
} from '@/shared/api/session-tokens';

const getTokens = () => [getAccessToken(), getRefreshToken()];

beforeEach(clearSessionTokens);
afterEach(() => jest.restoreAllMocks());

it('restores what an earlier process stored', async () => {
  await restoreSessionTokens();
  expect(getTokens()).toEqual([null, null]);

  await saveSessionTokens({ accessToken: 'access', refreshToken: 'renewal' });
  const stored = await Promise.all(
    ['session.access-token', 'session.refresh-token'].map((key) => SecureStore.getItemAsync(key)),
  );
  expect(stored).toEqual(['access', 'renewal']);

  // Memory still holds both tokens here, so the restore has to overwrite the access token with
  // null.
  await SecureStore.deleteItemAsync('session.access-token');
  await restoreSessionTokens();
  expect(getTokens()).toEqual([null, 'renewal']);
});

it('does not lose a renewed refresh token when the first write fails', async () => {
  const setItem = jest.spyOn(SecureStore, 'setItemAsync');
  // Only the write of the access token is refused; the other is started before the first is
  // awaited.
  setItem.mockRejectedValueOnce(new Error('The store is locked'));
  await expect(
    saveSessionTokens({ accessToken: 'access', refreshToken: 'renewal' }),
  ).rejects.toThrow('The store is locked');
  expect(getTokens()).toEqual(['access', 'renewal']);
  expect(await SecureStore.getItemAsync('session.refresh-token')).toBe('renewal');
});

it('forgets the tokens before the store has answered', async () => {
  await saveSessionTokens({ accessToken: 'access', refreshToken: 'renewal' });
  // Left unawaited on purpose: the memory is emptied before the first await inside.
  const clearing = clearSessionTokens();
  expect(getTokens()).toEqual([null, null]);
  await clearing;
});
