/*
 * Builds the settings hub: the member's identity on top, then sections of rows that lead to the
 * separate settings pages, and signing out at the end. One profile query feeds both the backdrop
 * and the hub, which mounts only once the profile is loaded. Verification and the count of pending
 * requests come from queries of their own and fill in their rows when they arrive, without holding
 * up the page. Blocked community access removes the rows for the public profile.
 */
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { useAccountProfile } from '@/modules/account/lib/account-profile';
import { useCommunityAccess } from '@/modules/account/lib/use-community-access';
import { CabinetScreen } from '@/modules/cabinet/components/cabinet-screen';
import { getProfileHref } from '@/modules/public-profile/lib/profile-href';
import { usePendingReleaseRequestCount } from '@/modules/release-requests/lib/release-requests-queries';
import { useSignOut } from '@/modules/session/lib/use-sign-out';
import { CoverBackdrop } from '@/modules/settings/components/cover-backdrop';
import { ProfileImageActions } from '@/modules/settings/components/profile-image-actions';
import { SettingsHero } from '@/modules/settings/components/settings-hero';
import {
  describeOwnPage,
  describeVerification,
  PAGE_IS_PRIVATE,
} from '@/modules/settings/lib/settings-hub-texts';
import { useProfileImageChange } from '@/modules/settings/lib/use-profile-image-change';
import {
  selectVerificationStatus,
  useMyVerification,
} from '@/modules/verification/lib/use-verification';
import type { UserProfile } from '@/shared/api/generated/endpoints/user/user';
import { formatCount } from '@/shared/lib/format-count';
import { useOpenInTab } from '@/shared/navigation/use-focus-layer';
import { usePalette } from '@/shared/theme/appearance';
import { PAGE_GUTTER, PILL_RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { BellSolidIcon } from '@/shared/ui/icons/bell-solid-icon';
import { BookSolidIcon } from '@/shared/ui/icons/book-solid-icon';
import { ChatSolidIcon } from '@/shared/ui/icons/chat-solid-icon';
import { CircleUserSolidIcon } from '@/shared/ui/icons/circle-user-solid-icon';
import { DoorOutSolidIcon } from '@/shared/ui/icons/door-out-solid-icon';
import { EyeOpenSolidIcon } from '@/shared/ui/icons/eye-open-solid-icon';
import { GlobeSolidIcon } from '@/shared/ui/icons/globe-solid-icon';
import { MusicAlbumSolidIcon } from '@/shared/ui/icons/music-album-solid-icon';
import { ShieldCheckSolidIcon } from '@/shared/ui/icons/shield-check-solid-icon';
import { UserSettingsSolidIcon } from '@/shared/ui/icons/user-settings-solid-icon';
import { LeaveEditorDialog } from '@/shared/ui/leave-editor-dialog';
import { QueryView } from '@/shared/ui/query-view';
import { ScrollPage } from '@/shared/ui/scroll-page';
import { SettingsRow, SettingsSection } from '@/shared/ui/settings-list';

export function SettingsScreen() {
  // The whole query goes to QueryView for waiting and errors, while its data is also read here
  // because the backdrop lies outside that view.
  const query = useAccountProfile();
  const { data: profile } = query;

  // The backdrop prefers the banner and falls back to the avatar when the banner is null. Before
  // the profile is loaded both are undefined, so CoverBackdrop has to be given an absent image
  // too.
  return (
    <CabinetScreen
      title="Настройки"
      isSectionHeader
      gutter={PAGE_GUTTER}
      isPlayerHidden
      backdrop={<CoverBackdrop image={profile?.banner ?? profile?.avatar} />}
    >
      <ScrollPage gap={SPACE.xl} endSpace={SPACE.xl}>
        <QueryView
          query={query}
          errorMessage="Ошибка загрузки профиля"
          errorStyle={styles.error}
          waitingDelay={0}
        >
          {(loaded) => <SettingsHub profile={loaded} />}
        </QueryView>
      </ScrollPage>
    </CabinetScreen>
  );
}

/**
 * Takes a loaded profile, so its fields are read without checks for undefined; the hooks below
 * therefore start only after the profile has arrived.
 */
function SettingsHub({ profile }: { profile: UserProfile }) {
  const router = useRouter();
  const openInTab = useOpenInTab();
  // Blocked access hides both ways to the public profile, the "my profile" row and the editor row,
  // and drops direct messages from the notifications text. The other rows stay.
  const { isBlocked } = useCommunityAccess();
  // One instance per image, created here because the avatar's is shared: a press on the picture in
  // the hero and a press on the chip start the same change, and both show it as busy. Separate
  // instances in the two components would not share that state.
  const avatar = useProfileImageChange('avatar');
  const cover = useProfileImageChange('banner');
  // Undefined until the query gives data. The row then spreads false, which adds no props, so it
  // appears without a status and never shows a guessed one.
  const { data: verification } = useMyVerification();
  // The default covers waiting and failure alike: with 0 the badge is left out, so it appears only
  // for a known count above zero.
  const { data: pendingCount = 0 } = usePendingReleaseRequestCount();
  // The slug decides where "my profile" leads: with one it opens the page itself, and without one
  // it opens the editor, as there is no address to build a link from.
  const { publicSlug, isPublicProfile, publicProfileViewCount } = profile;
  // The views text is both the condition for showing the eye and count and their spoken label, so
  // the two appear together. The visible number is formatted separately from
  // publicProfileViewCount.
  const ownPage = describeOwnPage(profile);

  return (
    <>
      <View style={styles.identity}>
        <SettingsHero profile={profile} avatar={avatar} />
        <ProfileImageActions
          avatar={avatar}
          cover={cover}
          hasAvatar={profile.avatar !== null}
          hasCover={profile.banner !== null}
        />
      </View>
      {isBlocked ? null : (
        <SettingsSection gutter={PAGE_GUTTER}>
          <SettingsRow
            icon={CircleUserSolidIcon}
            title="Мой профиль"
            meta={ownPage.meta}
            accessory={ownPage.views && <ProfileViews count={publicProfileViewCount} />}
            accessoryLabel={ownPage.views}
            onPress={() =>
              router.push(publicSlug ? getProfileHref(publicSlug) : '/settings/public-profile')
            }
          />
        </SettingsSection>
      )}
      <SettingsSection title="Аккаунт" gutter={PAGE_GUTTER}>
        <SettingsRow
          icon={UserSettingsSolidIcon}
          title="Основное"
          onPress={() => router.push('/settings/general')}
        />
        {isBlocked ? null : (
          <SettingsRow
            icon={GlobeSolidIcon}
            title="Профиль"
            meta={isPublicProfile ? 'Страница открыта всем по ссылке' : PAGE_IS_PRIVATE}
            onPress={() => router.push('/settings/public-profile')}
          />
        )}
        <SettingsRow
          icon={ShieldCheckSolidIcon}
          title="Верификация"
          {...(verification !== undefined &&
            describeVerification(selectVerificationStatus(verification)))}
          onPress={() => router.push('/settings/verification')}
        />
        <SettingsRow
          icon={BellSolidIcon}
          title="Уведомления"
          meta={isBlocked ? 'Письма на почту' : 'Директ и письма на почту'}
          onPress={() => router.push('/settings/notifications')}
        />
      </SettingsSection>
      <SettingsSection title="Музыка" gutter={PAGE_GUTTER}>
        <SettingsRow
          icon={MusicAlbumSolidIcon}
          title="Релизы"
          meta="Чужие релизы с вами"
          accessory={pendingCount > 0 && <PendingCount count={pendingCount} />}
          onPress={() => router.push('/settings/releases')}
        />
      </SettingsSection>
      <SettingsSection title="Помощь" gutter={PAGE_GUTTER}>
        <SettingsRow
          icon={BookSolidIcon}
          title="База знаний"
          onPress={() => router.push('/knowledge')}
        />
        <SettingsRow
          icon={ChatSolidIcon}
          title="Поддержка"
          onPress={() => openInTab('/messenger')}
        />
      </SettingsSection>
      <SignOutSection />
    </>
  );
}

/**
 * A press does not always end the session at once: useSignOut can raise isAsking, and the dialog
 * then passes the answer back through leave or stay.
 */
function SignOutSection() {
  // While isSigningOut is true the row is disabled and its title changes, which prevents a second
  // press from starting another sign-out.
  const { isSigningOut, isAsking, signOut, leave, stay } = useSignOut();
  return (
    <SettingsSection gutter={PAGE_GUTTER}>
      <SettingsRow
        icon={DoorOutSolidIcon}
        title={isSigningOut ? 'Выходим…' : 'Выйти'}
        tone="danger"
        isDisabled={isSigningOut}
        onPress={signOut}
      />
      {isAsking ? <LeaveEditorDialog onLeave={leave} onStay={stay} /> : null}
    </SettingsSection>
  );
}

/**
 * The count is drawn as it is, without shortening, so the pill widens with the number of digits.
 */
function PendingCount({ count }: { count: number }) {
  const palette = usePalette();
  return (
    <View style={[styles.count, { backgroundColor: palette.tabSelected }]}>
      <AppText variant="composerCounter" style={{ color: palette.handwriting }}>
        {count}
      </AppText>
    </View>
  );
}

/**
 * The icon and the number share one faint colour. Unlike the pending count, the number goes
 * through formatCount.
 */
function ProfileViews({ count }: { count: number }) {
  const { coverTextFaint } = usePalette();
  return (
    <View style={styles.views}>
      <EyeOpenSolidIcon size={14} color={coverTextFaint} />
      <AppText variant="composerChip" style={{ color: coverTextFaint }}>
        {formatCount(count)}
      </AppText>
    </View>
  );
}

/**
 * Used as both the minimum width and the minimum height, so a one-digit count is at least 22 wide
 * and does not become a narrow upright pill. It has to stand above the styles, which read it as
 * soon as the module loads; the components may stand higher, since they read the styles only when
 * rendered.
 */
const COUNT_HEIGHT = 22;

/**
 * The hub's scroll page has no gutter of its own, so the error and the identity block add
 * PAGE_GUTTER here, while the sections receive it as a prop.
 */
const styles = StyleSheet.create({
  error: { paddingHorizontal: PAGE_GUTTER },
  identity: { gap: SPACE.xl, paddingHorizontal: PAGE_GUTTER },
  count: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: COUNT_HEIGHT,
    minHeight: COUNT_HEIGHT,
    paddingHorizontal: SPACE.sm,
    borderRadius: PILL_RADIUS,
  },
  views: { flexDirection: 'row', alignItems: 'center', gap: SPACE.xs, flexShrink: 0 },
});
