import { useAccountProfile } from '@/modules/account/lib/account-profile';
import { CabinetScreen } from '@/modules/cabinet/components/cabinet-screen';
import { PublicProfileEditor } from '@/modules/settings/components/public-profile-editor';
import { PAGE_GUTTER } from '@/shared/theme/tokens';
import { QueryView } from '@/shared/ui/query-view';

/** What others see of the member, for the member to edit. */
export const PublicProfileSettingsScreen = () => (
  <CabinetScreen title="Профиль" isSectionHeader isPlayerHidden gutter={PAGE_GUTTER}>
    <QueryView query={useAccountProfile()} errorMessage="Ошибка загрузки профиля" waitingDelay={0}>
      {(profile) => <PublicProfileEditor profile={profile} />}
    </QueryView>
  </CabinetScreen>
);
