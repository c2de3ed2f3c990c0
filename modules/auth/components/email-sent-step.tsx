/*
 * Tells the user what to do after asking for a reset letter, with a resend command and the way
 * back to sign-in supplied to the shared letter step.
 */
import { LetterStep } from '@/modules/auth/components/letter-step';
import { useResendResetLetter } from '@/modules/auth/lib/auth-commands';
import { AppText } from '@/shared/ui/app-text';

type EmailSentStepProps = {
  email: string;
  onReturnToSignIn: () => void;
};

/**
 * The wording stays conditional: it does not say whether an account exists for the address.
 */
export function EmailSentStep({ email, onReturnToSignIn }: EmailSentStepProps) {
  return (
    <LetterStep
      email={email}
      resend={useResendResetLetter()}
      resentMessage="Запрос отправлен повторно. Проверьте папку «Спам», если письма нет во входящих."
      onReturnToSignIn={onReturnToSignIn}
    >
      Если аккаунт <AppText variant="calloutStrong">{email}</AppText> есть, мы отправили на него
      ссылку. Она действует час. Задайте по ней новый пароль, потом войдите здесь.
    </LetterStep>
  );
}
