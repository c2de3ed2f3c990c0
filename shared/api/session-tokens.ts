import * as SecureStore from 'expo-secure-store';

export type SessionTokens = {
  accessToken: string;
  /** A refresh answer without one leaves the held refresh token in force. */
  refreshToken?: string;
};

const ACCESS_TOKEN_KEY = 'session.access-token';
const REFRESH_TOKEN_KEY = 'session.refresh-token';

// The memory is the truth for every reader; the store only carries the tokens across restarts.
let accessToken: string | null = null;
let refreshToken: string | null = null;
let endedSessions = 0;

/** Tells the sessions of one run apart. */
export const getSessionNumber = (): number => endedSessions;

/** Yields a question: is the session of this moment over? */
export function followSession(): () => boolean {
  const session = endedSessions;
  return () => endedSessions !== session;
}

export const getAccessToken = (): string | null => accessToken;

export const getRefreshToken = (): string | null => refreshToken;

/** Either token is a session: what has expired is found out by the next request. */
export const hasSessionTokens = (): boolean => accessToken !== null || refreshToken !== null;

/** Waits for every write, so that no failure leaves another one under way. */
async function finishAll(writes: Promise<void>[]): Promise<void> {
  await Promise.all(writes.map((write) => write.catch(() => undefined)));
  await Promise.all(writes);
}

/** Whether the next start finds a session, read at once: for what runs before anything is restored. */
export const hasStoredSession = (): boolean =>
  [ACCESS_TOKEN_KEY, REFRESH_TOKEN_KEY].some((key) => SecureStore.getItem(key) !== null);

export async function restoreSessionTokens(): Promise<void> {
  [accessToken, refreshToken] = await Promise.all([
    SecureStore.getItemAsync(ACCESS_TOKEN_KEY),
    SecureStore.getItemAsync(REFRESH_TOKEN_KEY),
  ]);
}

export async function saveSessionTokens(tokens: SessionTokens): Promise<void> {
  accessToken = tokens.accessToken;
  const writes = [SecureStore.setItemAsync(ACCESS_TOKEN_KEY, tokens.accessToken)];
  if (tokens.refreshToken) {
    refreshToken = tokens.refreshToken;
    writes.push(SecureStore.setItemAsync(REFRESH_TOKEN_KEY, tokens.refreshToken));
  }
  await finishAll(writes);
}

export async function clearSessionTokens(): Promise<void> {
  if (hasSessionTokens()) endedSessions += 1;
  accessToken = null;
  refreshToken = null;
  await finishAll([
    SecureStore.deleteItemAsync(ACCESS_TOKEN_KEY),
    SecureStore.deleteItemAsync(REFRESH_TOKEN_KEY),
  ]);
}
