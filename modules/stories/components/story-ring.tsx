/*
 * Draws a round picture inside a ring with a label below, as a button that leads to stories. The
 * ring is a single SVG circle whose dash pattern splits it into one arc per story, up to a limit.
 * Viewed stories lose the glow and get a quieter ring and label.
 */
import type { ReactNode } from 'react';
import { Pressable, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';

import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';

/** The picture inside the ring. */
export const STORY_RING_IMAGE_SIZE = 55;
/** Between two rings of a strip. */
export const STORY_RING_GAP = 13;
/** What a strip leaves free above and below for the glow. */
export const STORY_GLOW_ROOM = SPACE.md;

/**
 * The outer size of the ring, and also the width of the whole entry, which limits the label.
 */
const SIZE = 64;
const STROKE = 1.75;
/**
 * A stroke is drawn half inside and half outside its path, so the radius gives up half the stroke:
 * (64 - 1.75) / 2 = 31.125. With 32 the line would be cut off at the edges.
 */
const RADIUS = (SIZE - STROKE) / 2;
/**
 * The length of the circle, about 195.6, which the arcs and gaps share.
 */
const LENGTH = 2 * Math.PI * RADIUS;
const ARC_GAP = 3;
/**
 * Past this the arcs stop getting shorter: 20 stories are drawn as 12 arcs.
 */
const MOST_ARCS = 12;

type StoryRingProps = {
  label: string;
  isViewed: boolean;
  /** How many stories the ring stands for. */
  segmentCount?: number;
  /**
   * Replaces the default entirely, including its word about being viewed.
   */
  accessibilityLabel?: string;
  /** Lies over the lower right corner. */
  badge?: ReactNode;
  /** A round picture. */
  children: ReactNode;
  onPress: () => void;
};

/** Leads to stories; it glows while there is something new. */
export function StoryRing({
  label,
  isViewed,
  segmentCount = 1,
  accessibilityLabel = isViewed ? `${label}, просмотрено` : label,
  badge,
  children,
  onPress,
}: StoryRingProps) {
  const styles = useThemedStyles();
  // An arc and its gap together take an equal share, so the pattern closes without a seam: 4
  // stories give 195.6 / 4 - 3, about 45.9. A single story uses no dashes and gets an unbroken
  // circle.
  const arc = LENGTH / Math.min(segmentCount, MOST_ARCS) - ARC_GAP;

  // A viewed picture is dimmed only when there is no badge.
  return (
    <Pressable
      role="button"
      aria-label={accessibilityLabel}
      onPress={onPress}
      style={({ pressed }) => [styles.entry, pressed && styles.pressed]}
    >
      <View style={[styles.ring, !isViewed && styles.glow]}>
        <Svg width={SIZE} height={SIZE} style={styles.line}>
          <Circle
            cx={SIZE / 2}
            cy={SIZE / 2}
            r={RADIUS}
            fill="none"
            stroke={isViewed ? styles.viewedLine.color : styles.newLine.color}
            strokeWidth={STROKE}
            strokeDasharray={segmentCount > 1 ? [arc, ARC_GAP] : undefined}
          />
        </Svg>
        <View style={isViewed && !badge && styles.viewedPicture}>{children}</View>
        {badge ? <View style={styles.badge}>{badge}</View> : null}
      </View>
      <AppText
        variant="storyLabel"
        numberOfLines={1}
        style={[styles.label, isViewed && styles.viewedLabel]}
      >
        {label}
      </AppText>
    </Pressable>
  );
}

/**
 * newLine and viewedLine are never applied as styles; they only carry palette colours to the
 * stroke of the circle.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  entry: { width: SIZE, alignItems: 'center', gap: SPACE.sm },
  pressed: { opacity: 0.7 },
  ring: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIZE / 2,
  },
  glow: { boxShadow: palette.storyGlow },
  // The first arc begins at the top.
  line: { position: 'absolute', transform: [{ rotate: '-90deg' }] },
  newLine: { color: palette.storyRing },
  viewedLine: { color: palette.storyRingViewed },
  viewedPicture: { opacity: 0.6 },
  badge: { position: 'absolute', right: 0, bottom: 0 },
  label: { maxWidth: '100%', textAlign: 'center', color: palette.headingText },
  viewedLabel: { color: palette.contentMuted },
}));
