/*
 * Answers the requests for signing up, signing in and out, and changing or resetting a password.
 * People and sessions live in the state, and resets wait in a set of their own. A Telegram reset
 * takes several calls: the request hands out a token, the answer arrives through the control
 * commands, the app asks for the status, and the last call sets the password. A letter reset is
 * completed by a control command instead.
 */
import { authControl } from '@/server/auth/auth-control';
import {
  createPasswordReset,
  findByToken,
  getPasswordResets,
  isResetOver,
} from '@/server/auth/password-reset';
import { type EndpointsOf, publicGet, publicPost, put } from '@/server/core/endpoint';
import type { Family } from '@/server/core/family';
import { Refusal } from '@/server/core/refusal';
import { createPerson, findByEmail } from '@/server/people/person';
import { getTelegram } from '@/server/people/telegram';
import type * as Auth from '@/shared/api/generated/endpoints/auth/auth';

const endpoints: EndpointsOf<typeof Auth> = {
  authRegister: publicPost('/auth/register', ({ body, state }) => {
    const { password, pseudonym, accountType } = body;
    // The address is lowered before both the search and the storing, so "Ann@x" and "ann@x" make
    // one account.
    const email = body.email.toLowerCase();
    if (findByEmail(state, email)) {
      throw new Refusal(409, 'Аккаунт уже есть', { code: 'USER_EXISTS' });
    }
    state.people.push(
      createPerson({
        password,
        isEmailConfirmed: false,
        profile: { email, pseudonym, accountType },
      }),
    );
    return { email };
  }),

  authLogin: publicPost('/auth/login', ({ body, state }) => {
    const person = findByEmail(state, body.email);
    // An unknown address and a wrong password get the same refusal. The ban and the unconfirmed
    // email are looked at only afterwards, so just someone with the right password hears of them.
    if (!person || person.password !== body.password) {
      throw new Refusal(401, 'Неверный email или пароль', { code: 'INVALID_CREDENTIALS' });
    }
    if (person.isBanned) {
      throw new Refusal(403, 'Аккаунт заблокирован', { code: 'ACCOUNT_BANNED' });
    }
    if (!person.isEmailConfirmed) {
      throw new Refusal(403, 'Email не подтверждён', {
        code: 'EMAIL_NOT_CONFIRMED',
        ...(person.isEmailNamed && { email: person.profile.email }),
      });
    }
    return state.sessions.open(person.profile.id);
  }),

  authRefreshTokens: publicPost('/auth/refresh', ({ body, state }) => {
    // A body without the field gives false, and a token that `refresh` turns down gives null; both
    // end in the 401.
    const tokens = 'refreshToken' in body && state.sessions.refresh(String(body.refreshToken));
    if (!tokens) throw new Refusal(401, 'Refresh token is not valid');
    return tokens;
  }),

  authLogout: publicPost('/auth/logout', ({ body, state }) => {
    if (body.refreshToken) state.sessions.close(body.refreshToken);
  }),

  authChangePassword: put('/auth/change-password', ({ me, body }) => {
    if (me.password !== body.currentPassword) {
      throw new Refusal(400, 'Текущий пароль указан неверно');
    }
    me.password = body.newPassword;
  }),

  authRequestPasswordResetTelegram: publicPost(
    '/auth/password-reset/telegram',
    ({ body, state }) => {
      const person = findByEmail(state, body.email);
      // An unknown address and an account without a linked Telegram are answered alike, and no
      // reset is made.
      if (!person || !getTelegram(person).status.isLinked) return { success: false };
      const reset = createPasswordReset(person, 'telegram');
      getPasswordResets(state).add(reset);
      return { success: true, token: reset.token };
    },
  ),

  authCheckResetStatus: publicGet('/auth/password-reset/status/{token}', ({ path, state }) => {
    // A reset that was confirmed and then ran out still says confirmed, but is no longer valid. An
    // unknown token, or one already used, gives false for both.
    const reset = findByToken(getPasswordResets(state), path.token);
    return {
      confirmed: reset?.answer === 'confirmed',
      valid: reset !== undefined && reset.answer !== 'denied' && !isResetOver(reset),
    };
  }),

  authResetPassword: publicPost('/auth/password-reset/complete', ({ body, state }) => {
    const resets = getPasswordResets(state);
    const reset = findByToken(resets, body.token);
    // This takes in unknown, unanswered and denied resets. As it comes before the check of time,
    // an unanswered reset that has run out is reported as TOKEN_INVALID, not TOKEN_EXPIRED.
    if (reset?.answer !== 'confirmed') {
      throw new Refusal(400, 'Сброс недействителен', { code: 'TOKEN_INVALID' });
    }
    if (isResetOver(reset)) throw new Refusal(400, 'Сброс устарел', { code: 'TOKEN_EXPIRED' });
    reset.person.password = body.newPassword;
    // The token serves once: a second try no longer finds the reset.
    resets.delete(reset);
  }),

  // Nobody learns from the two requests for a letter whether there is such an account.
  authRequestPasswordResetEmail: publicPost('/auth/password-reset/email', ({ body, state }) => {
    const person = findByEmail(state, body.email);
    if (person) getPasswordResets(state).add(createPasswordReset(person, 'letter'));
  }),

  authResendEmailConfirmationPublic: publicPost('/auth/email/resend-public', () => undefined),
};

export const auth = { endpoints, control: authControl } satisfies Family;
