/*
 * Checks how failed auth requests turn into the texts and states that the screens show. One table
 * covers the general messages, another the address of an unconfirmed email, and a last test covers
 * a failure on the phone itself.
 */
import { getAuthErrorMessage, getSignInFailure } from '@/modules/auth/lib/auth-errors';
import { NETWORK_FAILURE } from '@/shared/api/error-messages';
import { ApiError, createNetworkFailure } from '@/shared/api/http-client';

/**
 * The error's own message differs from every expected text, so a test fails if it leaks through.
 */
const refuse = (data: Record<string, unknown>) =>
  new ApiError(403, data, 'Недостаточно прав для этого действия');

const FALLBACK = 'Не вышло';
const EXPIRED = 'Время на сброс вышло. Запросите сброс заново';

// A known code wins over the server's message. The 'toString' row guards against finding a
// property that every object inherits, and a list of messages is joined with '; '.
it.each([
  [new Error('Хранилище недоступно'), FALLBACK],
  [createNetworkFailure(), NETWORK_FAILURE],
  [refuse({ code: 'TOKEN_INVALID', message: 'Код устарел' }), EXPIRED],
  [refuse({ code: 'toString', message: 'Forbidden' }), FALLBACK],
  [refuse({ code: 7, message: ['Первое', 'Второе'] }), 'Первое; Второе'],
])('%# explains a refused request', (error, message) => {
  expect(getAuthErrorMessage(error, FALLBACK)).toBe(message);
});

// An empty or absent address gives way to the typed one, whose leading space is kept as it is.
it.each([
  ['server@example.com', 'server@example.com'],
  ['', ' typed@example.com'],
  [undefined, ' typed@example.com'],
])('asks to confirm the address when the server names "%s"', (email, shown) => {
  const failure = getSignInFailure(
    refuse({ code: 'EMAIL_NOT_CONFIRMED', email }),
    ' typed@example.com',
  );
  expect(failure).toEqual({ kind: 'email-not-confirmed', email: shown });
});

it('says that signing in failed when the phone could not keep the session', () => {
  expect(getSignInFailure(new Error('Keystore'), '')).toEqual({
    kind: 'message',
    message: 'Не удалось войти. Попробуйте ещё раз',
  });
});
