/*
 * Frames the verification page and brings together its two sources, the user's application and the
 * profile. The application's query goes through `QueryView`, which hands its data to the child
 * function.
 */
import { StyleSheet } from 'react-native';

import { useAccountProfile } from '@/modules/account/lib/account-profile';
import { CabinetScreen } from '@/modules/cabinet/components/cabinet-screen';
import { VerificationContent } from '@/modules/verification/components/verification-content';
import { useMyVerification } from '@/modules/verification/lib/use-verification';
import { CONTENT_GUTTER, SPACE } from '@/shared/theme/tokens';
import { QueryView } from '@/shared/ui/query-view';
import { ScrollPage } from '@/shared/ui/scroll-page';

export function VerificationScreen() {
  const query = useMyVerification();
  // Only the application is given to `QueryView`. The profile is not waited for, so the content
  // has to cope with an undefined user id and a null avatar, and is drawn again once the profile
  // is there.
  const { data: profile } = useAccountProfile();

  return (
    <CabinetScreen title="Верификация" isSectionHeader isPlayerHidden>
      <ScrollPage
        keyboardGap={SPACE.xl}
        gutter={CONTENT_GUTTER}
        topSpace={SPACE.xl}
        endSpace={SPACE.xl}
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
      </ScrollPage>
    </CabinetScreen>
  );
}

const styles = StyleSheet.create({
  // The page has the gutter already.
  error: { paddingHorizontal: 0 },
});
