/*
 * Shows one member's public page, found from the address parameters either by slug or by a
 * mentioned handle. One query feeds both the body and the picture behind it. A missing profile
 * replaces the body with a note, while the query's other states go to `QueryView`. Body and
 * backdrop share a scroll value, and the backdrop's ref is handed to the body as its glass target.
 */
import { useRef } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';

import { CabinetScreen } from '@/modules/cabinet/components/cabinet-screen';
import { ProfileBackdrop } from '@/modules/public-profile/components/profile-backdrop';
import { ProfileBody } from '@/modules/public-profile/components/profile-body';
import {
  isProfileMissing,
  type ProfileTarget,
  usePublicProfile,
} from '@/modules/public-profile/lib/profile-queries';
import { getImageUrlForSize } from '@/shared/api/image-url';
import { useAddressParams } from '@/shared/navigation/use-address-params';
import { usePalette } from '@/shared/theme/appearance';
import { PAGE_GUTTER } from '@/shared/theme/tokens';
import { ContentReveal } from '@/shared/ui/content-reveal';
import { CircleUserSolidIcon } from '@/shared/ui/icons/circle-user-solid-icon';
import { QueryView } from '@/shared/ui/query-view';
import { QuietEmpty } from '@/shared/ui/quiet-empty';

type ProfileParams = { slug: string; lookup?: string };

/**
 * Only the exact word 'mention' makes the slug a handle; with no `lookup`, or any other, it is
 * taken as the public address.
 */
const toTarget = ({ slug, lookup }: ProfileParams): ProfileTarget =>
  lookup === 'mention' ? { kind: 'mention', handle: slug } : { kind: 'slug', slug };

/** A member's page, as everybody sees it. */
export function ProfileScreen() {
  const query = usePublicProfile(toTarget(useAddressParams<ProfileParams>()));
  const isMissing = isProfileMissing(query.error);
  const scrollY = useSharedValue(0);
  // Passed to the body only when a backdrop is drawn, since otherwise nothing fills the ref.
  const backdrop = useRef<ViewInstance>(null);
  const { overviewShade } = usePalette();
  // A failed refetch leaves the earlier data in the query, so without this check the picture of a
  // profile that has since gone would stay behind the note.
  const profile = isMissing ? undefined : query.data?.profile;
  // `||` lets an empty banner give way to the avatar as well.
  const image = profile?.banner || profile?.avatar;
  // The light look has no pictures behind its pages.
  const hasBackdrop = overviewShade !== null && getImageUrlForSize(image, 1) !== null;

  return (
    <CabinetScreen
      title="Публичный профиль"
      isSectionHeader
      gutter={PAGE_GUTTER}
      backdrop={
        hasBackdrop ? (
          <ProfileBackdrop image={image} scrollY={scrollY} targetRef={backdrop} />
        ) : null
      }
    >
      {isMissing ? (
        <View style={styles.missing}>
          <QuietEmpty
            icon={CircleUserSolidIcon}
            title="Профиль не найден"
            text="Профиль не найден или скрыт владельцем"
          />
        </View>
      ) : (
        <QueryView query={query} errorMessage="Ошибка загрузки профиля">
          {(loaded) => (
            <ContentReveal>
              <ProfileBody
                loaded={loaded}
                scrollY={scrollY}
                glassTarget={hasBackdrop ? backdrop : undefined}
                onRefresh={query.refetch}
              />
            </ContentReveal>
          )}
        </QueryView>
      )}
    </CabinetScreen>
  );
}

const styles = StyleSheet.create({ missing: { flex: 1, justifyContent: 'center' } });
