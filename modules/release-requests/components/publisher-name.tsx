/*
 * Shows a publisher's name, as a link to the public profile where that can be opened and as plain
 * text otherwise.
 */
import { useRouter } from 'expo-router';
import { Pressable, StyleSheet } from 'react-native';

import { useCommunityAccess } from '@/modules/account/lib/use-community-access';
import { getProfileHref } from '@/modules/public-profile/lib/profile-href';
import type { TrustedPublisher } from '@/shared/api/generated/endpoints/release-profiles/release-profiles';
import { usePalette } from '@/shared/theme/appearance';
import { AppText } from '@/shared/ui/app-text';
import { OVERVIEW_PRESSED_OPACITY } from '@/shared/ui/overview-layout';
import { verticalTouchSlop } from '@/shared/ui/touch-slop';

/**
 * Only the touch slop is worked out from this. The text doesn't take its height from here, so a
 * change of its variant has to be matched by hand.
 */
const LINE_HEIGHT = 17;

/** Leads to the publisher's profile when there is one that the user may see. */
export function PublisherName({ publisher: { name, slug } }: { publisher: TrustedPublisher }) {
  const router = useRouter();
  const { contentText } = usePalette();
  const { isBlocked } = useCommunityAccess();

  const text = (
    <AppText variant="contentNameSmall" numberOfLines={1} style={{ color: contentText }}>
      {name}
    </AppText>
  );
  // Without a slug there is no address to build. Both cases return the very element that the link
  // wraps, so the name looks the same either way.
  if (!slug || isBlocked) return text;
  return (
    <Pressable
      role="link"
      hitSlop={verticalTouchSlop(LINE_HEIGHT)}
      onPress={() => router.push(getProfileHref(slug))}
      style={({ pressed }) => [styles.link, pressed && styles.pressed]}
    >
      {text}
    </Pressable>
  );
}

/**
 * `flex-start` keeps the link as wide as its text; stretched, it would also take presses on the
 * empty rest of the line.
 */
const styles = StyleSheet.create({
  link: { alignSelf: 'flex-start' },
  pressed: { opacity: OVERVIEW_PRESSED_OPACITY },
});
