import { Hono } from 'hono';

import type { VerificationApplication } from '@/modules/verification/lib/verification-api';
import type { Fault } from '@/server/core/faults';
import type { LoggedRequest } from '@/server/core/request-log';
import { listAllReleases } from '@/server/releases/all-releases';
import { advanceRelease, returnRelease } from '@/server/releases/release-stages';
import { isResetOver } from '@/server/state/password-reset';
import type { State } from '@/server/state/state';
import type { OpenedApplication } from '@/server/verification/open-application';
import type { RealtimeEvent } from '@/shared/api/realtime-events';

function requireAccount({ accounts }: State, email: string) {
  const account = accounts.find(({ profile }) => profile.email === email);
  if (!account) throw new Error(`No account ${email}`);
  return account;
}

function requireRelease(state: State, id: string) {
  const release = listAllReleases(state).find((other) => other.id === id);
  if (!release) throw new Error(`No release ${id}`);
  return release;
}

/**
 * What tests and developers do to the service from outside. A request is named by its method and
 * path, in which "*" stands for any text: "GET /api/releases/*".
 */
export const createControl = (getState: () => State, reset: () => void) => ({
  /** Forgets everything but the seeds. */
  reset,

  /** Spoils the next requests of that name. */
  fault: (request: string, fault: Fault): void => getState().faults.add(request, fault),

  requests: (request?: string): LoggedRequest[] => getState().log.find(request),

  expireAccessTokens: (): void => getState().sessions.expireAccessTokens(),

  /** From now on a token refresh answers without a refresh token. */
  keepRefreshTokens: (): void => {
    getState().sessions.areRefreshTokensRotated = false;
  },

  /** Sends an event to everybody, or to one account. */
  publish: (event: RealtimeEvent, email?: string): void => {
    const state = getState();
    state.realtime.publish(event, email && requireAccount(state, email).profile.id);
  },

  /** Sends through the event stream what need not be an event. */
  publishText: (text: string): void => getState().realtime.sendText(text),

  dropStreams: (): void => getState().realtime.drop(),

  /** Follows the link in the letter that sign-up sends. */
  confirmEmail: (email: string): void => {
    requireAccount(getState(), email).isEmailConfirmed = true;
  },

  /** Sends the link code to the Telegram bot. */
  linkTelegram: (email: string, telegramUsername: string): void => {
    requireAccount(getState(), email).telegram = {
      isLinked: true,
      telegramUsername,
      linkedAt: new Date().toISOString(),
      botStarted: true,
    };
  },

  /** Answers the password reset that waits in the Telegram bot. */
  answerPasswordReset: (email: string, answer: 'confirmed' | 'denied'): void => {
    const state = getState();
    const { id } = requireAccount(state, email).profile;
    for (const reset of state.passwordResets) {
      if (reset.accountId === id && reset.way === 'telegram') reset.answer = answer;
    }
  },

  /** Follows the link in the letter that a password reset sends, and sets the password there. */
  completeLetterReset: (email: string, password: string): void => {
    const state = getState();
    const account = requireAccount(state, email);
    const letter = state.passwordResets.find(
      (reset) =>
        reset.accountId === account.profile.id && reset.way === 'letter' && !isResetOver(reset),
    );
    if (!letter) throw new Error(`No reset letter to ${email}`);
    account.password = password;
    state.passwordResets = state.passwordResets.filter((reset) => reset !== letter);
  },

  /** An hour passes for every password reset under way. */
  expirePasswordResets: (): void => {
    for (const reset of getState().passwordResets) reset.ends = 0;
  },

  /** Reviews somebody's identity, with or without an application; null forgets that there was any. */
  reviewVerification: (
    email: string,
    review: Omit<VerificationApplication, 'created_at'> | null,
  ): void => {
    const account = requireAccount(getState(), email);
    const created_at = account.verification?.created_at ?? new Date().toISOString();
    account.verification = review && { created_at, ...review };
  },

  /** The latest application of somebody as a moderator reads it. */
  readVerification: (email: string): OpenedApplication | null =>
    requireAccount(getState(), email).openedVerification,

  /** Moderators or platforms take the next step with a release, or with the change it waits for. */
  advanceRelease: (id: string): void => advanceRelease(requireRelease(getState(), id)),

  /** A moderator returns a release, or declines the change that it waits for. */
  returnRelease: (id: string, reviewNotes: string): void =>
    returnRelease(requireRelease(getState(), id), reviewNotes),

  /** The list of readers changes while each of the next applications is on its way. */
  changeScanReaders: (times = 1): void => {
    getState().scanReaders.changesToCome = times;
  },
});

export type Control = ReturnType<typeof createControl>;

/** Takes `/<command>` with the list of its arguments as a JSON body, when it has any. */
export const controlPath = (control: Control): Hono =>
  new Hono()
    .all('/:command', async (context) => {
      const name = context.req.param('command');
      if (!Object.hasOwn(control, name)) throw new Error(`No command ${name}`);
      const command = control[name as keyof Control] as (...values: unknown[]) => unknown;
      const text = await context.req.text();
      return context.json(command(...(text ? JSON.parse(text) : [])) ?? null);
    })
    .onError((error, context) => context.text(`${error.message}\n`, 400));
