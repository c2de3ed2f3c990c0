import { StyleSheet, View } from 'react-native';

import { AuthQuietLink } from '@/modules/auth/components/auth-quiet-link';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';

const LABELS = {
  idle: 'Отправить письмо повторно',
  pending: 'Отправляем…',
  success: 'Отправить ещё раз',
  error: 'Отправить ещё раз',
};

type ResendLetterLinkProps = {
  /** Of the latest request for a letter. */
  status: keyof typeof LABELS;
  successMessage: string;
  onResend: () => void;
};

export function ResendLetterLink({ status, successMessage, onResend }: ResendLetterLinkProps) {
  return (
    <View aria-live="polite" style={styles.region}>
      <AuthQuietLink label={LABELS[status]} isDisabled={status === 'pending'} onPress={onResend} />
      {status === 'success' ? (
        <AppText variant="footnote" tone="tertiary" style={styles.note}>
          {successMessage}
        </AppText>
      ) : null}
      {status === 'error' ? (
        <AppText variant="footnote" tone="danger" style={styles.note}>
          Не удалось отправить письмо. Попробуйте ещё раз через минуту.
        </AppText>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  region: { gap: SPACE.xs },
  note: { textAlign: 'center' },
});
