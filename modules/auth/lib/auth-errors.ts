/*
 * Turns whatever a failed auth request threw into text for the user. A caller passes the caught
 * value and a fallback: anything but an ApiError yields the fallback, a network failure its own
 * message, a known server code its text from the table, and the rest goes to the shared message
 * reader. Sign-in takes the same path, except that an unconfirmed email becomes an outcome of its
 * own that carries the address.
 */
import type { AuthErrorCode } from '@/shared/api/generated/endpoints/auth/auth';
import { ApiError, getErrorMessage, isNetworkFailure } from '@/shared/api/http-client';
import { ENV } from '@/shared/config/env';

const RESET_EXPIRED = 'Время на сброс вышло. Запросите сброс заново';

export const AUTH_ERROR_MESSAGES: Record<AuthErrorCode, string> = {
  INVALID_CREDENTIALS: 'Неверный email или пароль',
  ACCOUNT_BANNED: `Аккаунт заблокирован. Напишите на ${ENV.supportEmail}`,
  USER_EXISTS: 'Аккаунт с таким email уже есть. Войдите или восстановите пароль',
  USER_NOT_FOUND: 'Аккаунт с таким email не найден',
  INVALID_EMAIL: 'Проверьте email',
  INVALID_PSEUDONYM: 'Такой псевдоним использовать нельзя',
  INVALID_ACCOUNT_TYPE: 'Выберите тип аккаунта',
  TOKEN_EXPIRED: RESET_EXPIRED,
  TOKEN_INVALID: RESET_EXPIRED,
  EMAIL_NOT_CONFIRMED: 'Подтвердите email, чтобы войти',
};

export const SIGN_IN_FAILED_MESSAGE = 'Не удалось войти. Попробуйте ещё раз';

/**
 * Object.hasOwn leaves inherited keys out: with `in`, a code of 'toString' would pass and give a
 * function instead of a text.
 */
const isKnownCode = (code: unknown): code is AuthErrorCode =>
  typeof code === 'string' && Object.hasOwn(AUTH_ERROR_MESSAGES, code);

/** The text of a failed request of the signed-out pages. */
export function getAuthErrorMessage(error: unknown, fallback: string): string {
  if (!(error instanceof ApiError)) return fallback;
  if (isNetworkFailure(error)) return error.message;
  const code = error.data?.code;
  return isKnownCode(code) ? AUTH_ERROR_MESSAGES[code] : getErrorMessage(error.data, fallback);
}

export type SignInFailure =
  { kind: 'email-not-confirmed'; email: string } | { kind: 'message'; message: string };

export function getSignInFailure(error: unknown, typedEmail: string): SignInFailure {
  // Has to come before the general path, because this code also has a text in the table and would
  // end up as a plain message.
  if (error instanceof ApiError && error.data?.code === 'EMAIL_NOT_CONFIRMED') {
    const { email } = error.data;
    // The server's address wins; a missing, empty or non-string one gives way to the typed one.
    return {
      kind: 'email-not-confirmed',
      email: typeof email === 'string' && email ? email : typedEmail,
    };
  }
  return { kind: 'message', message: getAuthErrorMessage(error, SIGN_IN_FAILED_MESSAGE) };
}
