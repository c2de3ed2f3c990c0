/*
 * Draws a round avatar inside a coloured ring, with a small badge at the lower right that carries
 * an icon. The caller's colour reaches the ring, the tint of the badge and the icon, while the
 * remaining colours come from the palette. The whole emblem is hidden from screen readers, so its
 * meaning has to be told in text beside it.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';

import type { ImageRef } from '@/shared/api/image-url';
import { usePalette } from '@/shared/theme/appearance';
import { AvatarCircle } from '@/shared/ui/avatar-circle';
import { CoveringPicture } from '@/shared/ui/covering-picture';
import { CircleUserSolidIcon } from '@/shared/ui/icons/circle-user-solid-icon';
import type { IconView } from '@/shared/ui/icons/icon-props';
import { InnerStroke } from '@/shared/ui/inner-stroke';

/**
 * The avatar is centred in the emblem, so (124 - 112) / 2 = 6 points remain on each side: the
 * ring's border takes 1.5 of them and 4.5 are left as a gap.
 */
const SIZE = 124;
const AVATAR_SIZE = 112;
const BADGE_SIZE = 42;

/**
 * Linear timing and ends that look the same, 0 and 360 degrees, let one turn run into the next
 * without a jerk. A turn takes 16 seconds.
 */
const TURNING = {
  animationName: {
    from: { transform: [{ rotate: '0deg' }] },
    to: { transform: [{ rotate: '360deg' }] },
  },
  animationDuration: 16000,
  animationTimingFunction: 'linear',
  animationIterationCount: 'infinite',
} as const;

type VerificationEmblemProps = {
  avatar: ImageRef | null;
  icon: IconView;
  /** The colour of the status. */
  color: string;
  /** Somebody is at work on the application: the ring is dashed and turns. */
  isWaiting?: boolean;
};

export function VerificationEmblem({
  avatar,
  icon: Icon,
  color,
  isWaiting = false,
}: VerificationEmblemProps) {
  const palette = usePalette();
  // Reduced motion only stops the turning. The dashes stay, so waiting can still be told from the
  // other states.
  const isReducedMotion = useReducedMotion();

  // Later children lie over earlier ones. The user icon comes before the picture, so it stands
  // there as long as no picture covers it, and the badge comes last to overlap the ring and the
  // avatar.
  return (
    <View aria-hidden style={styles.emblem}>
      <Animated.View
        style={[
          styles.ring,
          { borderColor: color, borderStyle: isWaiting ? 'dashed' : 'solid' },
          isWaiting && !isReducedMotion && TURNING,
        ]}
      />
      <AvatarCircle size={AVATAR_SIZE} color={palette.framedFill}>
        <CircleUserSolidIcon size={44} color={palette.composerQuiet} />
        <CoveringPicture imageKey={avatar} size={AVATAR_SIZE} fadeInMs={150} />
        <InnerStroke color={palette.avatarEdge} radius={AVATAR_SIZE / 2} />
      </AvatarCircle>
      <View
        style={[
          styles.badge,
          { borderColor: palette.canvas, backgroundColor: palette.overlaySurface },
        ]}
      >
        <View style={[styles.badgeTint, { backgroundColor: color }]} />
        <Icon size={18} color={color} />
      </View>
    </View>
  );
}

/**
 * The tint is a layer of its own because an opacity on the badge itself would fade its icon and
 * border as well. The badge clips its content, otherwise the square tint would stick out of the
 * round shape.
 */
const styles = StyleSheet.create({
  emblem: { width: SIZE, height: SIZE, alignItems: 'center', justifyContent: 'center' },
  ring: {
    ...StyleSheet.absoluteFill,
    borderWidth: 1.5,
    borderRadius: SIZE / 2,
    opacity: 0.55,
  },
  badge: {
    position: 'absolute',
    right: 2,
    bottom: 2,
    width: BADGE_SIZE,
    height: BADGE_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 3,
    borderRadius: BADGE_SIZE / 2,
    overflow: 'hidden',
  },
  badgeTint: { ...StyleSheet.absoluteFill, opacity: 0.16 },
});
