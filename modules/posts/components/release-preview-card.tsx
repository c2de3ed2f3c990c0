/*
 * Draws a release as a row of cover, texts and a round button, on top of a backdrop made from the
 * same cover. The backdrop comes first in the card and so lies beneath the rest, while the stroke
 * comes last and lies over it. The card has no press handling, so a wrapper can make it a button
 * or a link.
 */
import { Image } from 'expo-image';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { MovingCover } from '@/modules/posts/components/moving-cover';
import { getImageUrlForSize, type ImageRef } from '@/shared/api/image-url';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { ArrowUpRightIcon } from '@/shared/ui/icons/arrow-up-right-icon';
import type { IconView } from '@/shared/ui/icons/icon-props';
import { InnerStroke } from '@/shared/ui/inner-stroke';
import { TINT_FROM_BACKDROP } from '@/shared/ui/tint-from-backdrop';

/**
 * Used for the square and for the image request alike, so the picture asked for matches the space
 * it fills.
 */
const COVER_SIZE = 60;
const GO_SIZE = 32;
/**
 * The card's corners and the stroke drawn over them share this; if they differed, the stroke would
 * leave the edge.
 */
const CARD_RADIUS = 16;

/**
 * The cover may be null and the artist and meta absent: the row then shows a plain square or
 * leaves out that line.
 */
export type ReleasePreviewCardProps = {
  coverUrl: ImageRef | null;
  name: string;
  artist?: string | null;
  meta?: string | null;
  /** How wide the card is laid out. */
  width: number;
  /**
   * Replaces the arrow in the round button. It has no effect when trailing is given, and neither
   * does iconSize.
   */
  icon?: IconView;
  iconSize?: number;
  /** Takes the place of the round button. */
  trailing?: ReactNode;
};

/** A piece of music, over the colours of its cover. It takes no touches: its owner does. */
export function ReleasePreviewCard({
  coverUrl,
  name,
  artist,
  meta,
  width,
  icon: Icon = ArrowUpRightIcon,
  iconSize = 16,
  trailing,
}: ReleasePreviewCardProps) {
  const styles = useThemedStyles();
  // Can come back empty, in which case the neutral fill of the square stands in for the picture.
  const cover = getImageUrlForSize(coverUrl, COVER_SIZE);

  // Only null or undefined trailing brings the round button. Passing false counts as given and
  // leaves that end of the row empty. The texts take the remaining width and are cut to one line
  // each, so a long name can't push the button out.
  return (
    <View style={styles.card}>
      <MovingCover coverUrl={coverUrl} width={width} />
      <View style={styles.cover}>
        {cover ? <Image source={cover} contentFit="cover" style={styles.picture} /> : null}
      </View>
      <View style={styles.texts}>
        <AppText variant="releaseCardTitle" numberOfLines={1} style={styles.name}>
          {name}
        </AppText>
        {artist ? (
          <AppText variant="releaseCardArtist" numberOfLines={1} style={styles.artist}>
            {artist}
          </AppText>
        ) : null}
        {meta ? (
          <AppText variant="releaseCardMeta" numberOfLines={1} style={styles.meta}>
            {meta}
          </AppText>
        ) : null}
      </View>
      {trailing ?? (
        <View style={styles.go}>
          <Icon size={iconSize} color={styles.goIcon.color} />
        </View>
      )}
      <InnerStroke color={styles.edge.borderColor} radius={CARD_RADIUS} />
    </View>
  );
}

/**
 * The button's radius is half its size, 16 of 32, which makes it a circle. goIcon and edge aren't
 * applied as styles: they carry palette colours to components that take a colour as a prop.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    padding: SPACE.md,
    borderRadius: CARD_RADIUS,
    overflow: 'hidden',
    // The blended texts take their tint from this card's own backdrop alone.
    isolation: 'isolate',
    backgroundColor: palette.releaseCardFill,
  },
  cover: {
    width: COVER_SIZE,
    height: COVER_SIZE,
    borderRadius: 10,
    backgroundColor: palette.neutralFill,
    boxShadow: '0 8px 22px rgba(0, 0, 0, 0.4)',
  },
  picture: { ...StyleSheet.absoluteFill, borderRadius: 10 },
  texts: { flex: 1, gap: 3 },
  name: { color: palette.releaseCardTitle },
  artist: { color: palette.releaseCardArtist, ...TINT_FROM_BACKDROP },
  meta: { marginTop: 2, color: palette.releaseCardMeta, ...TINT_FROM_BACKDROP },
  go: {
    alignItems: 'center',
    justifyContent: 'center',
    width: GO_SIZE,
    height: GO_SIZE,
    borderRadius: GO_SIZE / 2,
    backgroundColor: palette.mediaBadge,
  },
  goIcon: { color: palette.onMedia },
  edge: { borderColor: palette.releaseCardEdge },
}));
