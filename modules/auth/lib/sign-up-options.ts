/*
 * Lists the countries and account types offered at sign-up, and derives the select options from
 * them in the same order.
 */
import type { AccountType } from '@/shared/api/generated/endpoints/user/user';

export const COUNTRY_CODES = [
  'RU',
  'BY',
  'KZ',
  'UA',
  'US',
  'GB',
  'DE',
  'FR',
  'ES',
  'IT',
  'PL',
  'TR',
] as const;

export type CountryCode = (typeof COUNTRY_CODES)[number];

/**
 * The Record type makes a new country code without a name a compile error.
 */
const COUNTRY_NAMES: Record<CountryCode, string> = {
  RU: 'Россия',
  BY: 'Беларусь',
  KZ: 'Казахстан',
  UA: 'Украина',
  US: 'США',
  GB: 'Великобритания',
  DE: 'Германия',
  FR: 'Франция',
  ES: 'Испания',
  IT: 'Италия',
  PL: 'Польша',
  TR: 'Турция',
};

export const COUNTRY_OPTIONS = COUNTRY_CODES.map((value) => ({
  value,
  label: COUNTRY_NAMES[value],
}));

/**
 * `satisfies` checks the values against the API type yet keeps the literal tuple, which the enum
 * schema needs.
 */
export const ACCOUNT_TYPES = ['Artist', 'Manager', 'Label'] as const satisfies AccountType[];

const ACCOUNT_TYPE_NAMES: Record<AccountType, string> = {
  Artist: 'Артист',
  Manager: 'Менеджер',
  Label: 'Лейбл',
};

export const ACCOUNT_TYPE_OPTIONS = ACCOUNT_TYPES.map((value) => ({
  value,
  label: ACCOUNT_TYPE_NAMES[value],
}));
