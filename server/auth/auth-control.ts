import { getPasswordResets, isResetOver } from '@/server/auth/password-reset';
import type { State } from '@/server/core/state';
import { requirePerson } from '@/server/people/person';

export const authControl = {
  expireAccessTokens: ({ sessions }: State): void => sessions.expireAccessTokens(),

  /** From now on a token refresh answers without a refresh token. */
  keepRefreshTokens: ({ sessions }: State): void => {
    sessions.areRefreshTokensRotated = false;
  },

  /** Follows the link in the letter that sign-up sends. */
  confirmEmail: (state: State, email: string): void => {
    requirePerson(state, email).isEmailConfirmed = true;
  },

  /** Answers the password reset that waits in the Telegram bot. */
  answerPasswordReset: (state: State, email: string, answer: 'confirmed' | 'denied'): void => {
    const person = requirePerson(state, email);
    for (const reset of getPasswordResets(state)) {
      if (reset.person === person && reset.way === 'telegram') reset.answer = answer;
    }
  },

  /** Follows the link in the letter that a password reset sends, and sets the password there. */
  completeLetterReset: (state: State, email: string, password: string): void => {
    const person = requirePerson(state, email);
    const resets = getPasswordResets(state);
    const letter = [...resets].find(
      (reset) => reset.person === person && reset.way === 'letter' && !isResetOver(reset),
    );
    if (!letter) throw new Error(`No reset letter to ${email}`);
    person.password = password;
    resets.delete(letter);
  },

  /** An hour passes for every password reset under way. */
  expirePasswordResets: (state: State): void => {
    for (const reset of getPasswordResets(state)) reset.ends = 0;
  },
};
