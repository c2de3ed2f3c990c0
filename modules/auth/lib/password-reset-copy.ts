/**
 * Describes the password reset as a union of steps, with the texts of each step and the way back.
 * A token lives inside the two steps that need it, so going back to the request drops it, along
 * with any earlier error message.
 */
export type PasswordResetStep =
  | { name: 'request'; errorMessage?: string }
  | { name: 'email-sent' }
  | { name: 'telegram-confirmation'; token: string }
  | { name: 'new-password'; token: string };

/**
 * `email` is read just in the new-password step, where the user sees whose password is being set.
 */
export function getPasswordResetCopy(step: PasswordResetStep, email: string) {
  switch (step.name) {
    case 'request':
      return {
        eyebrow: 'бывает с каждым',
        title: 'Сброс пароля',
        subtitle: 'Введите email вашего аккаунта',
      };
    case 'email-sent':
      return {
        eyebrow: 'осталось чуть-чуть',
        title: 'Проверьте почту',
        subtitle: 'Письмо может прийти в течение пары минут',
      };
    case 'telegram-confirmation':
      return {
        eyebrow: 'это точно вы?',
        title: 'Подтвердите в Telegram',
        subtitle: 'Откройте бота и нажмите «Да, это я»',
      };
    case 'new-password':
      return {
        eyebrow: 'последний шаг',
        title: 'Новый пароль',
        subtitle: `Для аккаунта ${email}`,
      };
  }
}

/** Every later step leads back to the choice of the way; the first one leaves the screen. */
export const getPreviousResetStep = ({ name }: PasswordResetStep): PasswordResetStep | null =>
  name === 'request' ? null : { name: 'request' };
