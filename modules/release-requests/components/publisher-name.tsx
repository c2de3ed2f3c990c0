import { useRouter } from 'expo-router';

import { useCommunityAccess } from '@/modules/account/lib/use-community-access';
import { getProfileHref } from '@/modules/public-profile/lib/profile-href';
import type { TrustedPublisher } from '@/shared/api/generated/endpoints/release-profiles/release-profiles';
import { usePalette } from '@/shared/theme/appearance';
import { AppText } from '@/shared/ui/app-text';

/** Leads to the publisher's profile when there is one that the user may see. */
export function PublisherName({ publisher: { name, slug } }: { publisher: TrustedPublisher }) {
  const router = useRouter();
  const palette = usePalette();
  const { isBlocked } = useCommunityAccess();
  const link = slug && !isBlocked ? getProfileHref(slug) : null;

  return (
    <AppText
      variant="contentNameSmall"
      numberOfLines={1}
      style={{ color: palette.contentText }}
      {...(link && { role: 'link', onPress: () => router.push(link) })}
    >
      {name}
    </AppText>
  );
}
