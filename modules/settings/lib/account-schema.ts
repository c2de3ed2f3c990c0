/*
 * Turns the account form's values into messages or into an update. createAccountSchema makes a zod
 * issue of each problem that findProblems yields, and getAccountChanges picks out what differs
 * from the saved account. Both rest on isSameEmail and wantsNewPassword, so they agree on what
 * counts as a change. getAccountChanges validates nothing, so its values must have passed the
 * schema first.
 */
import { z } from 'zod';

import type { AccountChanges } from '@/modules/account/lib/account-profile';
import { EMAIL_ADDRESS } from '@/modules/account/lib/email-address';
import { isPasswordStrong } from '@/modules/account/lib/password-rules';
import { PSEUDONYM_MAX_LENGTH, PSEUDONYM_MIN_LENGTH } from '@/modules/account/lib/pseudonym-length';
import type { UserProfile } from '@/shared/api/generated/endpoints/user/user';

export type AccountFormValues = {
  pseudonym: string;
  email: string;
  currentPassword: string;
  newPassword: string;
  confirmPassword: string;
};

type SavedAccount = Pick<AccountFormValues, 'pseudonym' | 'email'>;

export const createAccountValues = ({
  pseudonym,
  email,
}: Pick<UserProfile, 'pseudonym' | 'email'>): AccountFormValues => ({
  pseudonym: pseudonym ?? '',
  email: email ?? '',
  currentPassword: '',
  newPassword: '',
  confirmPassword: '',
});

export const isSameEmail = (one: string, other: string): boolean =>
  one.trim().toLowerCase() === other.trim().toLowerCase();

/**
 * Either field counts, so a confirmation without a new password is reported instead of ignored.
 */
const wantsNewPassword = ({ newPassword, confirmPassword }: AccountFormValues): boolean =>
  newPassword !== '' || confirmPassword !== '';

/**
 * Both limits are inclusive. The length is in UTF-16 units, so most emoji count as two or more.
 */
const isPseudonymFitting = ({ length }: string): boolean =>
  length >= PSEUDONYM_MIN_LENGTH && length <= PSEUDONYM_MAX_LENGTH;

/** A field shows the first message that it gets. What the server took once bars no other change. */
function* findProblems(
  values: AccountFormValues,
  saved: SavedAccount,
): Generator<[field: keyof AccountFormValues, message: string]> {
  const pseudonym = values.pseudonym.trim();
  const email = values.email.trim();
  const { currentPassword, newPassword, confirmPassword } = values;

  if (!pseudonym) yield ['pseudonym', 'Псевдоним обязателен'];
  else if (pseudonym !== saved.pseudonym && !isPseudonymFitting(pseudonym)) {
    yield ['pseudonym', 'Псевдоним должен содержать от 2 до 50 символов'];
  }

  // At most one of these three is yielded, and the last lands on currentPassword, since that is
  // the field left to fill.
  if (!email) yield ['email', 'Email обязателен'];
  else if (!EMAIL_ADDRESS.test(email)) yield ['email', 'Введите корректный email'];
  else if (!isSameEmail(email, saved.email) && !currentPassword) {
    yield ['currentPassword', 'Введите текущий пароль, чтобы сменить email'];
  }

  // The current password may be missed twice, here and for a new email; both are yielded, and the
  // order puts the email's message first.
  if (!wantsNewPassword(values)) return;
  if (!currentPassword) yield ['currentPassword', 'Введите текущий пароль'];
  if (!newPassword) yield ['newPassword', 'Введите новый пароль'];
  else if (!isPasswordStrong(newPassword)) {
    yield ['newPassword', 'Пароль не подходит под требования ниже'];
  }
  // Stands apart from the checks above, so a mismatch is reported along with a weak or missing
  // password.
  if (newPassword !== confirmPassword) yield ['confirmPassword', 'Пароли не совпадают'];
}

/**
 * z.custom without a check accepts any value, so all the rules come from findProblems. The saved
 * account is fixed when the schema is made; after a save, a new schema is needed to compare with
 * the new values.
 */
export const createAccountSchema = (saved: SavedAccount) =>
  z.custom<AccountFormValues>().superRefine((values, context) => {
    for (const [field, message] of findProblems(values, saved)) {
      context.addIssue({ code: 'custom', path: [field], message });
    }
  });

/** What the server doesn't hold yet. */
export function getAccountChanges(values: AccountFormValues, saved: SavedAccount): AccountChanges {
  const { currentPassword, newPassword } = values;
  const pseudonym = values.pseudonym.trim();
  const email = values.email.trim();
  const isEmailChanged = !isSameEmail(email, saved.email);
  const changes: AccountChanges = {};

  // The email comes first because only a changed address carries the current password. Either way
  // the profile holds both fields: a new email alone still sends the pseudonym.
  if (isEmailChanged) changes.profile = { pseudonym, email, currentPassword };
  else if (pseudonym !== saved.pseudonym) changes.profile = { pseudonym, email };
  if (wantsNewPassword(values)) changes.password = { currentPassword, newPassword };
  return changes;
}
