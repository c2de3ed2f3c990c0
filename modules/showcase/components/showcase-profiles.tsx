/*
 * Shows the first artists as a strip of avatars and opens the full list in a sheet on request.
 * Strip and sheet share one openProfile function, so a profile opens the same way from either. The
 * section holds the open flag; the sheet clears it through onClose.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { Pressable, View } from 'react-native';

import { getProfileHref } from '@/modules/public-profile/lib/profile-href';
import { ProfilesSheet } from '@/modules/showcase/components/profiles-sheet';
import type { ShowcaseArtist } from '@/modules/showcase/lib/showcase-schema';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { ContentSection } from '@/shared/ui/content-section';
import { FadedStrip } from '@/shared/ui/faded-strip';
import {
  OVERVIEW_GUTTER,
  OVERVIEW_PRESSED_OPACITY,
  OVERVIEW_SECTION_LOOK,
  STRIP_FADE_WIDTH,
} from '@/shared/ui/overview-layout';
import { UserAvatar } from '@/shared/ui/user-avatar';
import { useWholeWords } from '@/shared/ui/whole-words';

/**
 * With 12 artists or fewer the strip holds them all and there is no button for more; the 13th
 * brings the button and is seen only in the sheet.
 */
const SHOWN_COUNT = 12;
const AVATAR_SIZE = 72;

/** The artists whom the editors recommend. */
export function ShowcaseProfiles({ artists }: { artists: readonly ShowcaseArtist[] }) {
  const styles = useThemedStyles();
  const router = useRouter();
  const [isOpen, setIsOpen] = useState(false);
  // The address is built from profileKey, not from the id, which serves here only as a React key.
  const openProfile = ({ profileKey }: ShowcaseArtist) => router.push(getProfileHref(profileKey));

  // The strip gets a slice, but the sheet gets the full list, so the artists already seen in the
  // strip appear there again.
  return (
    <ContentSection
      {...OVERVIEW_SECTION_LOOK}
      title="Популярные профили"
      onMore={artists.length > SHOWN_COUNT ? () => setIsOpen(true) : undefined}
    >
      <FadedStrip fadeWidth={STRIP_FADE_WIDTH} contentContainerStyle={styles.strip}>
        {artists.slice(0, SHOWN_COUNT).map((artist) => (
          <ArtistLink key={artist.id} artist={artist} onPress={() => openProfile(artist)} />
        ))}
      </FadedStrip>
      {isOpen ? (
        <ProfilesSheet
          artists={artists}
          onOpenProfile={openProfile}
          onClose={() => setIsOpen(false)}
        />
      ) : null}
    </ContentSection>
  );
}

type ArtistLinkProps = { artist: ShowcaseArtist; onPress: () => void };

/**
 * Each artist needs a component of its own because useWholeWords is a hook: called inside the map,
 * it would run a varying number of times as the list changes.
 */
function ArtistLink({ artist: { name, avatarKey }, onPress }: ArtistLinkProps) {
  const styles = useThemedStyles();
  // The result is spread onto the name's text, with its style placed before the local one so that
  // the centring and colour set here win.
  const wholeWords = useWholeWords(name, 'storyLabel');

  return (
    <Pressable
      role="link"
      aria-label={name}
      onPress={onPress}
      style={({ pressed }) => [styles.item, pressed && styles.pressed]}
    >
      <UserAvatar name={name} imageKey={avatarKey} size={AVATAR_SIZE} />
      <View style={styles.label}>
        <AppText {...wholeWords} numberOfLines={2} style={[wholeWords.style, styles.name]}>
          {name}
        </AppText>
      </View>
    </Pressable>
  );
}

/**
 * The item is as wide as the avatar, 72 points, and the negative margins widen only the label. Two
 * neighbouring labels together take twice SPACE.sm out of the gap of 20, so the gap and the
 * margins have to be changed with each other in mind.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  strip: { gap: 20, paddingHorizontal: OVERVIEW_GUTTER },
  item: { width: AVATAR_SIZE, alignItems: 'center', gap: SPACE.xs },
  pressed: { opacity: OVERVIEW_PRESSED_OPACITY },
  // A long name reaches into the gaps beside it.
  label: { alignSelf: 'stretch', marginHorizontal: -SPACE.sm },
  name: { textAlign: 'center', color: palette.contentBody },
}));
