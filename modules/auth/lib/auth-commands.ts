/*
 * Defines the commands behind signing in, signing up, resetting a password and sending letters
 * again. Each hook gives useCommand a subject and a name, a function that sends the request, and
 * the texts for its results. Every request goes out with the session refresh turned off. Screens
 * run the commands and read their state, and some pass a callback for the result.
 */
import { getAuthErrorMessage, SIGN_IN_FAILED_MESSAGE } from '@/modules/auth/lib/auth-errors';
import {
  requestPasswordReset,
  type ResetMethod,
  type ResetRequestOutcome,
  TelegramResetRejectedError,
} from '@/modules/auth/lib/request-password-reset';
import { startSession } from '@/modules/session/lib/session-life';
import {
  authLogin,
  authRegister,
  authRequestPasswordResetEmail,
  authResendEmailConfirmationPublic,
  authResetPassword,
} from '@/shared/api/generated/endpoints/auth/auth';
import { hasSessionTokens } from '@/shared/api/session-tokens';
import type { CommandRun } from '@/shared/lib/command';
import { useCommand } from '@/shared/lib/use-command';

/** None of them has a session to renew. */
const toRequest = (run: CommandRun) => ({ ...run, skipAuthRefresh: true });

/**
 * Builds the failure text from the error, with the given fallback for errors that have no better
 * explanation.
 */
const sayAuthError = (fallback: string) => ({
  failed: (error: Error) => getAuthErrorMessage(error, fallback),
});

/** Runs until the phone keeps the session; when it can't, signing in has failed. */
export const useSignIn = () =>
  useCommand({
    subject: ['session'],
    name: 'sign-in',
    send: async (credentials: Parameters<typeof authLogin>[0], run) => {
      // The tokens are checked after this wait, not before it, because the session may have
      // appeared meanwhile.
      const tokens = await authLogin(credentials, toRequest(run));
      // An answer that seemed lost may come when a later press has long signed somebody in.
      if (!hasSessionTokens()) await startSession(tokens);
    },
    texts: sayAuthError(SIGN_IN_FAILED_MESSAGE),
  });

export const useSignUp = (onDone: (email: string) => void) =>
  useCommand({
    subject: ['sign-up'],
    name: 'register',
    send: (body: Parameters<typeof authRegister>[0], run) => authRegister(body, toRequest(run)),
    onDone: (account, body) => onDone(account?.email ?? body.email),
    texts: sayAuthError('Не удалось создать аккаунт'),
  });

export const useRequestPasswordReset = (onDone: (outcome: ResetRequestOutcome) => void) =>
  useCommand({
    subject: ['password-reset'],
    name: 'request',
    send: ({ method, email }: { method: ResetMethod; email: string }, run) =>
      requestPasswordReset(method, email, toRequest(run)),
    // An empty outcome calls nothing, so the caller doesn't have to handle one.
    onDone: (outcome) => outcome && onDone(outcome),
    texts: {
      // The Telegram rejection is recognised by its class before the general lookup, since it
      // needs a text about the account and not about trying later.
      failed: (error) =>
        error instanceof TelegramResetRejectedError
          ? 'Не нашли аккаунт с\u00a0таким email, или к\u00a0нему не\u00a0привязан Telegram'
          : getAuthErrorMessage(
              error,
              'Не удалось отправить запрос. Попробуйте ещё раз через минуту',
            ),
    },
  });

/**
 * Sent to the endpoint as it is, so the field names have to match the request body.
 */
export type PasswordReset = { token: string; newPassword: string };

export const useResetPassword = () =>
  useCommand({
    subject: ['password-reset'],
    name: 'complete',
    send: (reset: PasswordReset, run) => authResetPassword(reset, toRequest(run)),
    texts: {
      done: 'Пароль изменён',
      ...sayAuthError('Не удалось изменить пароль. Попробуйте ещё раз'),
    },
  });

/**
 * Shared by both letter commands, which show it for any failure instead of explaining the error.
 */
const LETTER_FAILED = 'Не удалось отправить письмо. Попробуйте ещё раз через минуту.';

export const useResendConfirmation = () =>
  useCommand({
    subject: ['letter'],
    name: 'confirmation',
    send: (email: string, run) => authResendEmailConfirmationPublic({ email }, toRequest(run)),
    texts: { anyFailure: LETTER_FAILED },
  });

export const useResendResetLetter = () =>
  useCommand({
    subject: ['letter'],
    name: 'password-reset',
    // Calls the email endpoint directly, as a repeated letter has no choice of method and no
    // outcome to tell apart.
    send: (email: string, run) => authRequestPasswordResetEmail({ email }, toRequest(run)),
    texts: { anyFailure: LETTER_FAILED },
  });
