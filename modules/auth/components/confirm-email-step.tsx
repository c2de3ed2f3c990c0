import { StyleSheet, View } from 'react-native';

import { ResendLetterLink } from '@/modules/auth/components/resend-letter-link';
import { useAuthResendEmailConfirmationPublic } from '@/shared/api/generated/endpoints/auth/auth';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { Button } from '@/shared/ui/button';

interface ConfirmEmailStepProps {
  email: string;
  onReturnToSignIn: () => void;
}

export function ConfirmEmailStep({ email, onReturnToSignIn }: ConfirmEmailStepProps) {
  const resend = useAuthResendEmailConfirmationPublic({ request: { skipAuthRefresh: true } });

  return (
    <View style={styles.step}>
      <AppText variant="callout" tone="tertiary">
        Откройте письмо на <AppText variant="calloutStrong">{email}</AppText>
        {'. Если письма нет\u00a0— отправим повторно.'}
      </AppText>
      <View style={styles.actions}>
        <Button
          label="Вернуться ко входу"
          variant="tintedAccent"
          size="large"
          onPress={onReturnToSignIn}
        />
        <ResendLetterLink
          status={resend.status}
          successMessage="Письмо отправлено повторно. Проверьте папку «Спам», если его нет во входящих."
          onResend={() => resend.mutate({ data: { email } })}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  step: { gap: SPACE.xl },
  actions: { gap: SPACE.md },
});
