/*
 * Lists the places where a release can be heard, one pressable row per link. The card filters the
 * links down to web addresses and disappears when none is left; each row then hands its address to
 * another app.
 */
import { createElement } from 'react';
import { Pressable } from 'react-native';

import type { PlatformLink } from '@/shared/api/generated/endpoints/release/release-records';
import { openInExternalApp } from '@/shared/lib/external-links';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { FramedGroup } from '@/shared/ui/framed-group';
import { ArrowUpRightSolidIcon } from '@/shared/ui/icons/arrow-up-right-solid-icon';
import { getPlatformIcon } from '@/shared/ui/platform-logo';

const WEB_ADDRESS = /^https?:\/\//i;

export function ReleaseLinksCard({ links }: { links: readonly PlatformLink[] | null }) {
  // Null is treated like an empty list, so both end in no card.
  const webLinks = (links ?? []).filter(({ url }) => WEB_ADDRESS.test(url));
  if (webLinks.length === 0) return null;

  // The index is part of the key because two links may name the same platform, and the platform
  // alone would then give duplicate keys.
  return (
    <FramedGroup title="Где слушать">
      {webLinks.map((link, index) => (
        <PlatformRow key={`${link.platform}-${index}`} link={link} />
      ))}
    </FramedGroup>
  );
}

/**
 * The icon component is looked up from the platform name while rendering, hence createElement
 * instead of a fixed JSX tag. A rejected attempt to open the address is swallowed, so the press
 * then shows nothing to the user.
 */
function PlatformRow({ link: { platform, url } }: { link: PlatformLink }) {
  const styles = useThemedStyles();

  return (
    <Pressable
      role="link"
      aria-label={`Слушать на ${platform}`}
      onPress={() => openInExternalApp(url).catch(() => undefined)}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      {createElement(getPlatformIcon(platform), { size: 18, color: styles.icon.color })}
      <AppText variant="contentName" numberOfLines={1} style={styles.platform}>
        {platform}
      </AppText>
      <ArrowUpRightSolidIcon size={12} color={styles.arrow.color} />
    </Pressable>
  );
}

const useThemedStyles = createThemedStyles((palette) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    minHeight: 52,
    paddingHorizontal: SPACE.lg,
  },
  pressed: { backgroundColor: palette.neutralFill },
  platform: { flex: 1, color: palette.contentText },
  icon: { color: palette.composerQuiet },
  arrow: { color: palette.composerChipIcon },
}));
