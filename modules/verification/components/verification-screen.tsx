import { StyleSheet } from 'react-native';
import { KeyboardAwareScrollView } from 'react-native-keyboard-controller';

import { useAccountProfile } from '@/modules/account/lib/account-profile';
import { CabinetScreen } from '@/modules/cabinet/components/cabinet-screen';
import { VerificationContent } from '@/modules/verification/components/verification-content';
import { useMyVerification } from '@/modules/verification/lib/use-verification';
import { CONTENT_GUTTER, SPACE } from '@/shared/theme/tokens';
import { useBottomSpace } from '@/shared/ui/bottom-inset';
import { QueryView } from '@/shared/ui/query-view';

export function VerificationScreen() {
  const query = useMyVerification();
  const { data: profile } = useAccountProfile();
  const paddingBottom = useBottomSpace() + SPACE.xl;

  return (
    <CabinetScreen title="Верификация" isSectionHeader isPlayerHidden>
      <KeyboardAwareScrollView
        bottomOffset={SPACE.xl}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.content, { paddingBottom }]}
      >
        <QueryView
          query={query}
          errorMessage="Ошибка при получении статуса верификации"
          errorStyle={styles.error}
        >
          {(verification) => (
            <VerificationContent
              verification={verification}
              userId={profile?.id}
              avatar={profile?.avatar ?? null}
            />
          )}
        </QueryView>
      </KeyboardAwareScrollView>
    </CabinetScreen>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingTop: SPACE.xl, paddingHorizontal: CONTENT_GUTTER },
  // The page has the gutter already.
  error: { paddingHorizontal: 0 },
});
