/**
 * Keeps the password rules as data, each a label with its test, so that a checklist and the
 * overall verdict work from the same list.
 */
const MIN_PASSWORD_LENGTH = 8;

export type PasswordRule = { label: string; isMetBy: (password: string) => boolean };

/** What a new password must have, in the order of the checklist. */
export const PASSWORD_RULES: readonly PasswordRule[] = [
  {
    label: `Минимум ${MIN_PASSWORD_LENGTH} символов`,
    // Counts UTF-16 units: "Passw0🎹" is 6 + 2 = 8 and passes.
    isMetBy: (password) => password.length >= MIN_PASSWORD_LENGTH,
  },
  { label: 'Строчные буквы (a-z)', isMetBy: (password) => /[a-z]/.test(password) },
  { label: 'Заглавные буквы (A-Z)', isMetBy: (password) => /[A-Z]/.test(password) },
  { label: 'Цифры (0-9)', isMetBy: (password) => /[0-9]/.test(password) },
];

export const isPasswordStrong = (password: string): boolean =>
  PASSWORD_RULES.every(({ isMetBy }) => isMetBy(password));
