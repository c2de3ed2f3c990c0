/*
 * Keeps the password resets under way and tells when one is over. Running out removes nothing from
 * the set: a reset stays until it is completed, so whoever finds one has to ask `isResetOver` as
 * well.
 */
import { createSecret } from '@/server/core/secrets';
import { createSlice } from '@/server/core/slices';
import type { Person } from '@/server/people/person';

/** A reset that the user completes by a letter, or confirms in the Telegram bot. */
export type PasswordReset = {
  token: string;
  person: Person;
  way: 'letter' | 'telegram';
  answer: 'none' | 'confirmed' | 'denied';
  ends: number;
};

const LIFE_MS = 60 * 60 * 1000;

export const getPasswordResets = createSlice(() => new Set<PasswordReset>());

export const createPasswordReset = (person: Person, way: PasswordReset['way']): PasswordReset => ({
  token: createSecret(),
  person,
  way,
  answer: 'none',
  ends: Date.now() + LIFE_MS,
});

export const findByToken = (resets: Set<PasswordReset>, token: string) =>
  [...resets].find((reset) => reset.token === token);

/**
 * A reset is over at the very millisecond of `ends`, and an `ends` of 0 is always over.
 */
export const isResetOver = ({ ends }: PasswordReset): boolean => ends <= Date.now();
