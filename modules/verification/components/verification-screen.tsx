import { ActivityIndicator, StyleSheet } from 'react-native';
import { KeyboardAwareScrollView } from 'react-native-keyboard-controller';

import { useAccountProfile } from '@/modules/account/lib/account-profile';
import { CabinetScreen } from '@/modules/cabinet/components/cabinet-screen';
import { VerificationContent } from '@/modules/verification/components/verification-content';
import { useMyVerification } from '@/modules/verification/lib/use-verification';
import { usePalette } from '@/shared/theme/appearance';
import { CONTENT_GUTTER, SPACE } from '@/shared/theme/tokens';
import { useBottomSpace } from '@/shared/ui/bottom-inset';
import { LoadError } from '@/shared/ui/load-error';

export function VerificationScreen() {
  const { data: verification, error, refetch } = useMyVerification();
  const { data: profile } = useAccountProfile();
  const { accent } = usePalette();
  const paddingBottom = useBottomSpace() + SPACE.xl;

  return (
    <CabinetScreen title="Верификация" isSectionHeader isPlayerHidden>
      <KeyboardAwareScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.content, { paddingBottom }]}
      >
        {verification !== undefined ? (
          <VerificationContent
            verification={verification}
            userId={profile?.id}
            avatar={profile?.avatar ?? null}
          />
        ) : error ? (
          <LoadError
            error={error}
            fallbackMessage="Ошибка при получении статуса верификации"
            onRetry={refetch}
            style={styles.error}
          />
        ) : (
          <ActivityIndicator color={accent} style={styles.spinner} />
        )}
      </KeyboardAwareScrollView>
    </CabinetScreen>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingTop: SPACE.xl, paddingHorizontal: CONTENT_GUTTER },
  // The page has the gutter already.
  error: { paddingHorizontal: 0 },
  spinner: { marginTop: SPACE.xxxl },
});
