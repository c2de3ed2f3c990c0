import { releasePushDevice, unregisterPushToken } from '@/modules/push/lib/push-token';
import { useSessionStore } from '@/modules/session/lib/use-session-store';
import { warmStartupQueries } from '@/modules/session/lib/warm-startup-queries';
import { authLogout } from '@/shared/api/generated/endpoints/auth/auth';
import { queryClient } from '@/shared/api/query-client';
import {
  clearSessionTokens,
  getAccessToken,
  getRefreshToken,
  restoreSessionTokens,
  saveSessionTokens,
  type SessionTokens,
} from '@/shared/api/session-tokens';

/** How long sign-out waits for each of its two server calls. */
const FAREWELL_LIMIT_MS = 5000;
/** Waits before a failed deletion of the stored tokens is tried again. */
const DELETION_RETRIES_MS = [500, 3000, 15000];

/** Grows with every sign-in, so that what an older session left behind knows that it is late. */
let sessionNumber = 0;

const wait = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms));

const settleWithin = (work: Promise<unknown>, ms: number) =>
  Promise.race([work.catch(() => undefined), wait(ms)]);

export async function restoreSession(): Promise<void> {
  const { markSignedIn, markSignedOut } = useSessionStore.getState();
  try {
    await restoreSessionTokens();
  } catch {
    markSignedOut();
    return;
  }
  if (getAccessToken() === null && getRefreshToken() === null) {
    markSignedOut();
    return;
  }
  warmStartupQueries(queryClient);
  markSignedIn();
}

export async function startSession(tokens: SessionTokens): Promise<void> {
  sessionNumber += 1;
  try {
    await saveSessionTokens(tokens);
  } catch (error) {
    await clearSessionTokens().catch(() => undefined);
    throw error;
  }
  useSessionStore.getState().markSignedIn();
}

/** Leaves nothing of the user behind but the tokens, which whoever ended the session has cleared. */
export function dropExpiredSession(): void {
  void releasePushDevice();
  queryClient.clear();
  useSessionStore.getState().markSignedOut();
}

async function deleteTokensLater(endedSession: number): Promise<void> {
  for (const delay of DELETION_RETRIES_MS) {
    await wait(delay);
    if (endedSession !== sessionNumber) return;
    try {
      await clearSessionTokens();
      return;
    } catch {
      // The next try follows; the server has already been told to forget this session.
    }
  }
}

/** Signs out. The server's consent is asked for, never waited for without end. */
export async function endSession(): Promise<void> {
  const endedSession = sessionNumber;
  await settleWithin(unregisterPushToken(), FAREWELL_LIMIT_MS);
  const refreshToken = getRefreshToken();
  await settleWithin(
    authLogout(refreshToken ? { refreshToken } : {}, { skipAuthRefresh: true }),
    FAREWELL_LIMIT_MS,
  );
  // The session may have expired meanwhile, and somebody else may have signed in.
  if (endedSession !== sessionNumber) return;
  clearSessionTokens().catch(() => deleteTokensLater(endedSession));
  dropExpiredSession();
}
