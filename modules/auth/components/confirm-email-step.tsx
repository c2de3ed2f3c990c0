/*
 * Asks a new user to open the confirmation letter, and fills the shared letter step with the
 * matching resend command, its success message and the way back to sign-in.
 */
import { LetterStep } from '@/modules/auth/components/letter-step';
import { useResendConfirmation } from '@/modules/auth/lib/auth-commands';
import { AppText } from '@/shared/ui/app-text';

type ConfirmEmailStepProps = {
  email: string;
  onReturnToSignIn: () => void;
};

/**
 * The address appears in the text and is also what LetterStep passes to the resend command.
 */
export function ConfirmEmailStep({ email, onReturnToSignIn }: ConfirmEmailStepProps) {
  return (
    <LetterStep
      email={email}
      resend={useResendConfirmation()}
      resentMessage="Письмо отправлено повторно. Проверьте папку «Спам», если его нет во входящих."
      onReturnToSignIn={onReturnToSignIn}
    >
      Откройте письмо на <AppText variant="calloutStrong">{email}</AppText>
      {'. Если письма нет\u00a0— отправим повторно.'}
    </LetterStep>
  );
}
