/** A reset that the user confirms in the Telegram bot. */
export type PasswordReset = {
  token: string;
  accountId: string;
  answer: 'none' | 'confirmed' | 'denied';
};
