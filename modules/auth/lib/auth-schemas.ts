/*
 * Holds the validation rules of the signed-out forms together with the messages users see. Each
 * form has an object schema built from shared field schemas, and the value types are inferred from
 * them, so a changed rule changes the type too.
 */
import { z } from 'zod';

import { EMAIL_ADDRESS } from '@/modules/account/lib/email-address';
import { isPasswordStrong } from '@/modules/account/lib/password-rules';
import { ACCOUNT_TYPES, COUNTRY_CODES } from '@/modules/auth/lib/sign-up-options';

const MIN_NAME_LENGTH = 2;

export const EXAMPLE_EMAIL = 'ivan@example.com';

/**
 * Trimming runs before the length check, so ' Я ' counts as 1 and is refused.
 */
const nameSchema = (fieldName: string) =>
  z.string().trim().min(MIN_NAME_LENGTH, `${fieldName} — минимум ${MIN_NAME_LENGTH} символа`);

/**
 * `abort` stops at the first failure: an empty email gets one message, not the pattern's as well.
 */
export const emailSchema = z
  .string()
  .trim()
  .min(1, { error: 'Введите email', abort: true })
  .regex(EMAIL_ADDRESS, `Введите email полностью, например ${EXAMPLE_EMAIL}`);

export const signInSchema = z.object({
  email: emailSchema,
  password: z.string().min(1, 'Введите пароль'),
});

export const emailFormSchema = z.object({ email: emailSchema });

export const newPasswordSchema = z.object({
  password: z.string().refine(isPasswordStrong, 'Пароль не подходит под требования ниже'),
});

export const profileSchema = z.object({
  firstName: nameSchema('Имя'),
  lastName: nameSchema('Фамилия'),
  country: z.enum(COUNTRY_CODES, 'Выберите страну'),
});

export type ProfileValues = z.infer<typeof profileSchema>;

export const artistSchema = z.object({
  pseudonym: nameSchema('Псевдоним'),
  accountType: z.enum(ACCOUNT_TYPES, 'Выберите тип аккаунта'),
});

export type ArtistValues = z.infer<typeof artistSchema>;
