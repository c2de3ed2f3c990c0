/*
 * Registers accounts, signs people in and out, and changes or resets their passwords. Accounts are
 * looked up by email through one helper, and tokens are left to the session store in the shared
 * state. A reset takes several calls: a request puts a record into the shared list, a status call
 * reports on it by its token, and completion sets the password only if that record is confirmed
 * and not yet over. The record's answer is only read here, never set.
 */
import { type EndpointsOf, publicGet, publicPost, put } from '@/server/core/endpoint';
import { Refusal } from '@/server/core/refusal';
import { createAccount, isSameEmail } from '@/server/state/account';
import { createPasswordReset, isResetOver } from '@/server/state/password-reset';
import type { State } from '@/server/state/state';
import type * as Auth from '@/shared/api/generated/endpoints/auth/auth';

const findByEmail = ({ accounts }: State, email: string) =>
  accounts.find(({ profile }) => isSameEmail(profile.email, email));

export const auth: EndpointsOf<typeof Auth> = {
  authRegister: publicPost('/auth/register', ({ body, state }) => {
    const { password, pseudonym, accountType } = body;
    // The profile and the answer both carry the email in lower case, whatever the letters typed.
    const email = body.email.toLowerCase();
    // This has to come before the push, since the list itself would take a second account with the
    // same email.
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
    // An unknown email and a wrong password get the same refusal, so the answer does not tell
    // which it was. The ban and confirmation checks come later, so they are reported only after
    // the right password.
    if (!account || account.password !== body.password) {
      throw new Refusal(401, 'Неверный email или пароль', { code: 'INVALID_CREDENTIALS' });
    }
    if (account.isBanned) {
      throw new Refusal(403, 'Аккаунт заблокирован', { code: 'ACCOUNT_BANNED' });
    }
    if (!account.isEmailConfirmed) {
      throw new Refusal(403, 'Email не подтверждён', {
        code: 'EMAIL_NOT_CONFIRMED',
        ...(account.isEmailNamed && { email: account.profile.email }),
      });
    }
    return state.sessions.open(account.profile.id);
  }),

  authRefreshTokens: publicPost('/auth/refresh', ({ body, state }) => {
    // A body without a refreshToken leaves false here and ends in the same 401 as a token the
    // store gives nothing for.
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
      // An unknown email and an account with no Telegram linked get the same answer, and no reset
      // is recorded.
      if (!account?.telegram.isLinked) return { success: false };
      const reset = createPasswordReset(account.profile.id, 'telegram');
      state.passwordResets.push(reset);
      return { success: true, token: reset.token };
    },
  ),

  authCheckResetStatus: publicGet('/auth/password-reset/status/{token}', ({ path, state }) => {
    // An unknown token is no error here: it is neither confirmed nor valid. A reset still waiting
    // for its answer is valid but not confirmed.
    const reset = state.passwordResets.find(({ token }) => token === path.token);
    return {
      confirmed: reset?.answer === 'confirmed',
      valid: reset !== undefined && reset.answer !== 'denied' && !isResetOver(reset),
    };
  }),

  authResetPassword: publicPost('/auth/password-reset/complete', ({ body, state }) => {
    const reset = state.passwordResets.find(({ token }) => token === body.token);
    const account = state.accounts.find(({ profile }) => profile.id === reset?.accountId);
    // An unknown token leaves reset undefined, so it is refused here together with resets that are
    // denied or still waiting.
    if (!account || reset?.answer !== 'confirmed') {
      throw new Refusal(400, 'Сброс недействителен', { code: 'TOKEN_INVALID' });
    }
    if (isResetOver(reset)) throw new Refusal(400, 'Сброс устарел', { code: 'TOKEN_EXPIRED' });
    account.password = body.newPassword;
    // Dropping the record lets a token work once: a second call no longer finds it.
    state.passwordResets = state.passwordResets.filter((other) => other !== reset);
  }),

  // Nobody learns from the two requests for a letter whether there is such an account.
  authRequestPasswordResetEmail: publicPost('/auth/password-reset/email', ({ body, state }) => {
    const account = findByEmail(state, body.email);
    if (account) state.passwordResets.push(createPasswordReset(account.profile.id, 'letter'));
  }),

  authResendEmailConfirmationPublic: publicPost('/auth/email/resend-public', () => undefined),
};
