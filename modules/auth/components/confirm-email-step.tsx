import { LetterStep } from '@/modules/auth/components/letter-step';
import { useAuthResendEmailConfirmationPublic } from '@/shared/api/generated/endpoints/auth/auth';
import { AppText } from '@/shared/ui/app-text';

type ConfirmEmailStepProps = {
  email: string;
  onReturnToSignIn: () => void;
};

export function ConfirmEmailStep({ email, onReturnToSignIn }: ConfirmEmailStepProps) {
  const resend = useAuthResendEmailConfirmationPublic({ request: { skipAuthRefresh: true } });

  return (
    <LetterStep
      email={email}
      resend={resend}
      resentMessage="Письмо отправлено повторно. Проверьте папку «Спам», если его нет во входящих."
      onReturnToSignIn={onReturnToSignIn}
    >
      Откройте письмо на <AppText variant="calloutStrong">{email}</AppText>
      {'. Если письма нет\u00a0— отправим повторно.'}
    </LetterStep>
  );
}
