import { type EndpointsOf, publicGet, publicPost, put } from '@/server/core/endpoint';
import { Refusal } from '@/server/core/refusal';
import { createSecret } from '@/server/core/secrets';
import { createAccount } from '@/server/state/account';
import type { State } from '@/server/state/state';
import type * as Auth from '@/shared/api/generated/endpoints/auth/auth';

const findByEmail = ({ accounts }: State, email: string) =>
  accounts.find(({ profile }) => profile.email.toLowerCase() === email.trim().toLowerCase());

function requireByEmail(state: State, email: string) {
  const account = findByEmail(state, email);
  if (!account) throw new Refusal(404, 'Аккаунт не найден', { code: 'USER_NOT_FOUND' });
  return account;
}

export const auth: EndpointsOf<typeof Auth> = {
  authRegister: publicPost('/auth/register', ({ body, state }) => {
    const { email, password, pseudonym, accountType } = body;
    if (findByEmail(state, email)) {
      throw new Refusal(409, 'Аккаунт уже есть', { code: 'USER_EXISTS' });
    }
    state.accounts.push(
      createAccount({
        password,
        isEmailConfirmed: false,
        profile: { email, pseudonym, accountType },
      }),
    );
    return { email };
  }),

  authLogin: publicPost('/auth/login', ({ body, state }) => {
    const account = findByEmail(state, body.email);
    if (!account || account.password !== body.password) {
      throw new Refusal(401, 'Неверный email или пароль', { code: 'INVALID_CREDENTIALS' });
    }
    if (account.isBanned) {
      throw new Refusal(403, 'Аккаунт заблокирован', { code: 'ACCOUNT_BANNED' });
    }
    if (!account.isEmailConfirmed) {
      const { email } = account.profile;
      throw new Refusal(403, 'Email не подтверждён', { code: 'EMAIL_NOT_CONFIRMED', email });
    }
    return state.sessions.open(account.profile.id);
  }),

  authRefreshTokens: publicPost('/auth/refresh', ({ body, state }) => {
    const tokens = 'refreshToken' in body && state.sessions.refresh(String(body.refreshToken));
    if (!tokens) throw new Refusal(401, 'Refresh token is not valid');
    return tokens;
  }),

  authLogout: publicPost('/auth/logout', ({ body, state }) => {
    if (body.refreshToken) state.sessions.close(body.refreshToken);
  }),

  authChangePassword: put('/auth/change-password', ({ account, body }) => {
    if (account.password !== body.currentPassword) {
      throw new Refusal(400, 'Текущий пароль указан неверно');
    }
    account.password = body.newPassword;
  }),

  authRequestPasswordResetTelegram: publicPost(
    '/auth/password-reset/telegram',
    ({ body, state }) => {
      const account = findByEmail(state, body.email);
      if (!account?.telegram.isLinked) return { success: false };
      const token = createSecret();
      state.passwordResets.push({ token, accountId: account.profile.id, answer: 'none' });
      return { success: true, token };
    },
  ),

  authCheckResetStatus: publicGet('/auth/password-reset/status/{token}', ({ path, state }) => {
    const reset = state.passwordResets.find(({ token }) => token === path.token);
    return {
      confirmed: reset?.answer === 'confirmed',
      valid: reset !== undefined && reset.answer !== 'denied',
    };
  }),

  authResetPassword: publicPost('/auth/password-reset/complete', ({ body, state }) => {
    const reset = state.passwordResets.find(({ token }) => token === body.token);
    const account = state.accounts.find(({ profile }) => profile.id === reset?.accountId);
    if (!account || reset?.answer !== 'confirmed') {
      throw new Refusal(400, 'Сброс недействителен', { code: 'TOKEN_INVALID' });
    }
    account.password = body.newPassword;
    state.passwordResets = state.passwordResets.filter((other) => other !== reset);
  }),

  authRequestPasswordResetEmail: publicPost('/auth/password-reset/email', ({ body, state }) => {
    requireByEmail(state, body.email);
  }),

  authResendEmailConfirmationPublic: publicPost('/auth/email/resend-public', ({ body, state }) => {
    requireByEmail(state, body.email);
  }),
};
