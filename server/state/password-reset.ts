import { createSecret } from '@/server/core/secrets';

/** A reset that the user completes by a letter, or confirms in the Telegram bot. */
export type PasswordReset = {
  token: string;
  accountId: string;
  way: 'letter' | 'telegram';
  answer: 'none' | 'confirmed' | 'denied';
  ends: number;
};

const LIFE_MS = 60 * 60 * 1000;

export const createPasswordReset = (
  accountId: string,
  way: PasswordReset['way'],
): PasswordReset => ({
  token: createSecret(),
  accountId,
  way,
  answer: 'none',
  ends: Date.now() + LIFE_MS,
});

export const isResetOver = ({ ends }: PasswordReset): boolean => ends <= Date.now();
