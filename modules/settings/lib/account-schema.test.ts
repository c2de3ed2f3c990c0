/*
 * Checks the account rules through tables of changes laid over an untouched form: first the
 * message that each field ends up with, then the update built from the values. A row names only
 * what the member typed, and an empty object means nothing to complain of or nothing to send.
 */
import {
  type AccountFormValues,
  createAccountSchema,
  getAccountChanges,
} from '@/modules/settings/lib/account-schema';

const LONG = 'Л'.repeat(51);
const SAVED = { pseudonym: 'Лея', email: 'leya@example.com' };
const UNCHANGED = { ...SAVED, currentPassword: '', newPassword: '', confirmPassword: '' };

/**
 * Issues are reversed because Object.fromEntries lets a later entry overwrite an earlier one, so
 * the first message of a field wins. With a new email and a new password but no current one, the
 * message about the email is what remains.
 */
function findMessages(changes: Partial<AccountFormValues>, saved = SAVED) {
  const { error } = createAccountSchema(saved).safeParse({ ...UNCHANGED, ...changes });
  const issues = error?.issues.map(({ path, message }) => [path.join(), message]) ?? [];
  // The form shows the first message of a field.
  return Object.fromEntries(issues.reverse());
}

const WRONG_EMAIL = { email: 'Введите корректный email' };
const NO_PASSWORD_FOR_EMAIL = {
  currentPassword: 'Введите текущий пароль, чтобы сменить email',
};
const LENGTH = { pseudonym: 'Псевдоним должен содержать от 2 до 50 символов' };

// Passwords aren't trimmed, so a single blank counts as a current password. A confirmation typed
// alone is enough to start the checks of a new password.
it.each<[Partial<AccountFormValues>, object]>([
  [{}, {}],
  [{ pseudonym: ' ' }, { pseudonym: 'Псевдоним обязателен' }],
  [{ pseudonym: ' Л ' }, LENGTH],
  [{ pseudonym: LONG }, LENGTH],
  [{ email: ' ' }, { email: 'Email обязателен' }],
  [{ email: 'a@b' }, WRONG_EMAIL],
  [{ email: 'a@.b' }, WRONG_EMAIL],
  [{ email: 'a@b.' }, WRONG_EMAIL],
  [{ email: 'a@b@c.d' }, WRONG_EMAIL],
  [{ email: 'a\u00a0a@b.c' }, WRONG_EMAIL],
  [{ email: 'a@b.c\u200b' }, WRONG_EMAIL],
  [{ email: ' LEYA@example.com ' }, {}],
  [{ email: 'a.a@b..c' }, NO_PASSWORD_FOR_EMAIL],
  [{ email: 'a@b.c', currentPassword: ' ' }, {}],
  [
    { email: 'a@b.c', newPassword: 'Password2', confirmPassword: 'Password2' },
    NO_PASSWORD_FOR_EMAIL,
  ],
  [
    { confirmPassword: 'Password2' },
    {
      currentPassword: 'Введите текущий пароль',
      newPassword: 'Введите новый пароль',
      confirmPassword: 'Пароли не совпадают',
    },
  ],
  [
    { currentPassword: 'old', newPassword: 'password2', confirmPassword: 'password2' },
    { newPassword: 'Пароль не подходит под требования ниже' },
  ],
])('judges %j', (changes, messages) => {
  expect(findMessages(changes)).toEqual(messages);
});

// The typed pseudonym equals the saved one, so its length isn't judged.
it('an old pseudonym that is too long bars no other change', () => {
  expect(findMessages({ pseudonym: LONG }, { ...SAVED, pseudonym: LONG })).toEqual({});
});

const PASSWORD = { currentPassword: 'old', newPassword: 'Password2' };

// In the second row the email differs only in case, so the current password isn't sent although it
// was typed. In the third the address is new, and the password goes with it.
it.each<[Partial<AccountFormValues>, object]>([
  [{ pseudonym: ' Лея ', email: 'Leya@example.com ' }, {}],
  [
    { pseudonym: 'лея', email: 'Leya@example.com', currentPassword: 'old' },
    { profile: { pseudonym: 'лея', email: 'Leya@example.com' } },
  ],
  [
    { email: ' new@example.com', currentPassword: 'old' },
    { profile: { pseudonym: 'Лея', email: 'new@example.com', currentPassword: 'old' } },
  ],
  [{ ...PASSWORD, confirmPassword: 'Password2' }, { password: PASSWORD }],
])('of %j sends only what the server does not hold', (changes, sent) => {
  expect(getAccountChanges({ ...UNCHANGED, ...changes }, SAVED)).toEqual(sent);
});
