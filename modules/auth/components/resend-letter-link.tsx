/*
 * Shows a link that sends a letter again, with the result of the last attempt under it. It holds
 * no state: the caller passes the command's state in and starts the command from onResend.
 */
import { StyleSheet } from 'react-native';

import { AuthQuietLink } from '@/modules/auth/components/auth-quiet-link';
import type { CommandState } from '@/shared/lib/use-command';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { LiveRegion } from '@/shared/ui/live-region';

type ResendLetterLinkProps = {
  /**
   * Only the three fields that are read here are asked for, so the commands for different letters
   * fit as long as they succeed with a string.
   */
  resend: Pick<CommandState<string>, 'isRunning' | 'isDone' | 'errorMessage'>;
  successMessage: string;
  onResend: () => void;
};

export function ResendLetterLink({ resend, successMessage, onResend }: ResendLetterLinkProps) {
  const { isRunning, isDone, errorMessage } = resend;
  // Either outcome means that a letter was already asked for here, so the wording changes. A first
  // press goes from «Отправить письмо повторно» to «Отправляем…», and after a failure to
  // «Отправить ещё раз» with the error below.
  const label = isDone || errorMessage ? 'Отправить ещё раз' : 'Отправить письмо повторно';

  return (
    <LiveRegion style={styles.region}>
      <AuthQuietLink
        label={isRunning ? 'Отправляем…' : label}
        isDisabled={isRunning}
        onPress={onResend}
      />
      {isDone ? (
        <AppText variant="footnote" tone="tertiary" style={styles.note}>
          {successMessage}
        </AppText>
      ) : null}
      {errorMessage ? (
        <AppText variant="footnote" tone="danger" style={styles.note}>
          {errorMessage}
        </AppText>
      ) : null}
    </LiveRegion>
  );
}

const styles = StyleSheet.create({
  region: { gap: SPACE.xs },
  note: { textAlign: 'center' },
});
