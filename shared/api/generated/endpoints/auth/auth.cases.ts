/*
 * Sample calls of the account operations: registration, login, sessions, passwords and the
 * confirmation of an email address. Each entry ties an operation's name to the method and address
 * it sends, along with the body or the query that the sample passes.
 */
import type { OperationCase } from '@/shared/api/generated/endpoints/operation-case';

/**
 * A body goes under `data` and never shows in `sends`, while `params` become the query:
 * `authConfirmEmailGet` turns `{ token: 'letter' }` into `?token=letter`, whereas
 * `authConfirmEmail` posts a body to the same path. `{id}` and `{token}` stay unfilled in the
 * paths. An entry without `data` or `params` sends neither, as `authLogoutAll` does, unlike
 * `authLogout` with its refresh token.
 */
export const cases: OperationCase[] = [
  {
    name: 'authRegister',
    sends: 'POST /auth/register',
    data: { email: 'artist@example.com', acceptPrivacyPolicy: true },
  },
  {
    name: 'authLogin',
    sends: 'POST /auth/login',
    data: { email: 'artist@example.com', password: 'text' },
  },
  { name: 'authRefreshTokens', sends: 'POST /auth/refresh', data: { any: 1 } },
  { name: 'authLogout', sends: 'POST /auth/logout', data: { refreshToken: 'text' } },
  { name: 'authLogoutAll', sends: 'POST /auth/logout-all' },
  { name: 'authListSessions', sends: 'GET /auth/sessions' },
  { name: 'authRevokeSession', sends: 'DELETE /auth/sessions/{id}' },
  {
    name: 'authChangePassword',
    sends: 'PUT /auth/change-password',
    data: { currentPassword: 'text', newPassword: 'text' },
  },
  { name: 'authVerifyToken', sends: 'GET /auth/verify' },
  { name: 'authMe', sends: 'GET /auth/me' },
  {
    name: 'authRequestPasswordResetTelegram',
    sends: 'POST /auth/password-reset/telegram',
    data: { email: 'artist@example.com' },
  },
  {
    name: 'authConfirmPasswordReset',
    sends: 'POST /auth/password-reset/confirm',
    data: { any: 1 },
  },
  { name: 'authCheckResetStatus', sends: 'GET /auth/password-reset/status/{token}' },
  { name: 'authDenyPasswordReset', sends: 'POST /auth/password-reset/deny', data: { any: 1 } },
  {
    name: 'authResetPassword',
    sends: 'POST /auth/password-reset/complete',
    data: { token: 'text', newPassword: 'text' },
  },
  {
    name: 'authRequestPasswordResetEmail',
    sends: 'POST /auth/password-reset/email',
    data: { email: 'artist@example.com' },
  },
  { name: 'authConfirmEmail', sends: 'POST /auth/email/confirm', data: { any: 1 } },
  {
    name: 'authConfirmEmailGet',
    sends: 'GET /auth/email/confirm?token=letter',
    params: { token: 'letter' },
  },
  { name: 'authResendEmailConfirmation', sends: 'POST /auth/email/resend' },
  {
    name: 'authResendEmailConfirmationPublic',
    sends: 'POST /auth/email/resend-public',
    data: { email: 'artist@example.com' },
  },
];
