/*
 * Checks the auth form schemas by the exact messages they give, so a wrong text, a missing issue
 * or a second one for the same field fails a test. Refused values, accepted addresses and trimming
 * are covered apart.
 */
import type { ZodType } from 'zod';

import {
  artistSchema,
  emailFormSchema,
  newPasswordSchema,
  profileSchema,
  signInSchema,
} from '@/modules/auth/lib/auth-schemas';

/**
 * A successful parse has no error, so the result is an empty list and a refusal that didn't happen
 * shows up as a mismatch.
 */
const getMessages = (schema: ZodType, values: object) =>
  schema.safeParse(values).error?.issues.map(({ message }) => message) ?? [];

const FULL_EMAIL = 'Введите email полностью, например ivan@example.com';
const PROFILE = { firstName: 'Ия', lastName: 'Ли', country: 'RU' };

// The zero-width space case is refused because trim() doesn't count U+200B as white space, so it
// reaches the pattern. The last row lacks accountType: issues of several fields come together, in
// the order of the schema.
it.each<[ZodType, object, string[]]>([
  [signInSchema, { email: '', password: '' }, ['Введите email', 'Введите пароль']],
  [emailFormSchema, { email: '  \t' }, ['Введите email']],
  [emailFormSchema, { email: 'ivan' }, [FULL_EMAIL]],
  [emailFormSchema, { email: 'ivan@localhost' }, [FULL_EMAIL]],
  [emailFormSchema, { email: 'ivan@example.com\u200b' }, [FULL_EMAIL]],
  [newPasswordSchema, { password: 'Password' }, ['Пароль не подходит под требования ниже']],
  [profileSchema, { ...PROFILE, firstName: ' Я ' }, ['Имя — минимум 2 символа']],
  [profileSchema, { ...PROFILE, lastName: '' }, ['Фамилия — минимум 2 символа']],
  [profileSchema, { ...PROFILE, country: undefined }, ['Выберите страну']],
  [profileSchema, { ...PROFILE, country: 'CN' }, ['Выберите страну']],
  [artistSchema, { pseudonym: 'Я' }, ['Псевдоним — минимум 2 символа', 'Выберите тип аккаунта']],
])('%# refuses %j', (schema, values, messages) => {
  expect(getMessages(schema, values)).toEqual(messages);
});

it.each(['ivan@почта.рф', 'ivan.@example.com', 'r&b@example.com'])(
  'lets in whoever has %s from the settings',
  (email) => expect(emailFormSchema.parse({ email })).toEqual({ email }),
);

it('trims texts, but never a password', () => {
  // The single space has to survive as a password: it has length 1, so the minimum is met
  // untrimmed.
  expect(signInSchema.parse({ email: ' ivan@example.com ', password: ' ' })).toEqual({
    email: 'ivan@example.com',
    password: ' ',
  });
  expect(profileSchema.parse({ ...PROFILE, firstName: ' Ия ' })).toEqual(PROFILE);
});
