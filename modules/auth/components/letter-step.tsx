import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ResendLetterLink } from '@/modules/auth/components/resend-letter-link';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { Button } from '@/shared/ui/button';

type LetterStepProps = {
  /** Says which letter to look for. */
  children: ReactNode;
  /** The mutation that sends the letter once more. */
  resend: {
    status: 'idle' | 'pending' | 'success' | 'error';
    mutate: (variables: { data: { email: string } }) => void;
  };
  email: string;
  resentMessage: string;
  onReturnToSignIn: () => void;
};

/** The rest is done in the letter: there is only the way back, and another letter. */
export function LetterStep({
  children,
  resend,
  email,
  resentMessage,
  onReturnToSignIn,
}: LetterStepProps) {
  return (
    <View style={styles.step}>
      <AppText variant="callout" tone="tertiary">
        {children}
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
          successMessage={resentMessage}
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
