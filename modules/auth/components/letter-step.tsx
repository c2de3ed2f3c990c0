import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ResendLetterLink } from '@/modules/auth/components/resend-letter-link';
import { type CommandState, useShownCommand } from '@/shared/lib/use-command';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { Button } from '@/shared/ui/button';

type LetterStepProps = {
  /** Says which letter to look for. */
  children: ReactNode;
  /** Sends the letter once more. */
  resend: CommandState<string>;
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
  useShownCommand(resend);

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
          resend={resend}
          successMessage={resentMessage}
          onResend={() => resend.run(email)}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  step: { gap: SPACE.xl },
  actions: { gap: SPACE.md },
});
