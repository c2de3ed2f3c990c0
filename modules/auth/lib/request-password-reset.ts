/*
 * Starts a password reset by email or Telegram and reduces the answer to an outcome the screen can
 * switch on. Failures of the requests themselves pass through to the caller.
 */
import {
  authRequestPasswordResetEmail,
  authRequestPasswordResetTelegram,
} from '@/shared/api/generated/endpoints/auth/auth';
import type { RequestOptions } from '@/shared/api/http-client';

export type ResetMethod = 'email' | 'telegram';

export type ResetRequestOutcome =
  { kind: 'email-sent' } | { kind: 'telegram-requested'; token: string };

/** The server knows no such account, or no Telegram account of it; it doesn't tell which. */
export class TelegramResetRejectedError extends Error {}

export async function requestPasswordReset(
  method: ResetMethod,
  email: string,
  options: RequestOptions,
): Promise<ResetRequestOutcome> {
  if (method === 'email') {
    await authRequestPasswordResetEmail({ email }, options);
    return { kind: 'email-sent' };
  }
  const answer = await authRequestPasswordResetTelegram({ email }, options);
  // A missing answer, a failed one and an empty token all end here, so the Telegram outcome always
  // carries a non-empty token.
  if (answer?.success !== true || !answer.token) throw new TelegramResetRejectedError();
  return { kind: 'telegram-requested', token: answer.token };
}
