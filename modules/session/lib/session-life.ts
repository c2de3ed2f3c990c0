import { releasePushDevice, unregisterPushToken } from '@/modules/push/lib/push-token';
import { useSessionStore } from '@/modules/session/lib/use-session-store';
import { warmStartupQueries } from '@/modules/session/lib/warm-startup-queries';
import { authLogout } from '@/shared/api/generated/endpoints/auth/auth';
import { queryClient } from '@/shared/api/query-client';
import {
  clearSessionTokens,
  getRefreshToken,
  followSession,
  hasSessionTokens,
  restoreSessionTokens,
  saveSessionTokens,
  type SessionTokens,
} from '@/shared/api/session-tokens';

/** How long sign-out waits for each of its two server calls. */
const FAREWELL_LIMIT_MS = 3000;
/** Waits before a failed deletion of the stored tokens is tried again. */
const DELETION_RETRIES_MS = [500, 3000, 15000];

const wait = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms));

const settleWithin = (work: Promise<unknown>, ms: number) =>
  Promise.race([work.catch(() => undefined), wait(ms)]);

export async function restoreSession(): Promise<void> {
  const { markSignedIn, markSignedOut } = useSessionStore.getState();
  // A store that can't be read holds nobody's session.
  await restoreSessionTokens().catch(() => undefined);
  if (!hasSessionTokens()) {
    markSignedOut();
    return;
  }
  warmStartupQueries(queryClient);
  markSignedIn();
}

export async function startSession(tokens: SessionTokens): Promise<void> {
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

async function deleteTokens([delay, ...laterDelays] = DELETION_RETRIES_MS): Promise<void> {
  try {
    await clearSessionTokens();
  } catch {
    if (delay === undefined) return;
    await wait(delay);
    // Whoever signed in meanwhile has replaced them.
    if (!hasSessionTokens()) await deleteTokens(laterDelays);
  }
}

/** Signs out. The server's consent is asked for, never waited for without end. */
export async function endSession(): Promise<void> {
  // It may expire meanwhile, and somebody else may sign in.
  const isOver = followSession();

  await settleWithin(unregisterPushToken(), FAREWELL_LIMIT_MS);
  if (isOver()) return;
  const refreshToken = getRefreshToken();
  await settleWithin(
    authLogout(refreshToken ? { refreshToken } : {}, { skipAuthRefresh: true }),
    FAREWELL_LIMIT_MS,
  );
  if (isOver()) return;
  void deleteTokens();
  dropExpiredSession();
}
