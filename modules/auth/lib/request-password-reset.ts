import {
  authRequestPasswordResetEmail,
  authRequestPasswordResetTelegram,
} from '@/shared/api/generated/endpoints/auth/auth';

export type ResetMethod = 'email' | 'telegram';

export type ResetRequestOutcome =
  { kind: 'email-sent' } | { kind: 'telegram-requested'; token: string };

/** The server knows no such account, or no Telegram account of it; it doesn't tell which. */
export class TelegramResetRejectedError extends Error {}

const REQUEST = { skipAuthRefresh: true };

export async function requestPasswordReset(
  method: ResetMethod,
  email: string,
): Promise<ResetRequestOutcome> {
  if (method === 'email') {
    await authRequestPasswordResetEmail({ email }, REQUEST);
    return { kind: 'email-sent' };
  }
  const answer = await authRequestPasswordResetTelegram({ email }, REQUEST);
  if (answer?.success !== true || !answer.token) throw new TelegramResetRejectedError();
  return { kind: 'telegram-requested', token: answer.token };
}
