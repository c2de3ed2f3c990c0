import { Image } from 'expo-image';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';

import { COVER_TONE } from '@/modules/posts/lib/cover-tone';
import { useIsPostOnScreen } from '@/modules/posts/lib/posts-on-screen';
import { getImageUrlForSize, type ImageRef } from '@/shared/api/image-url';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { gradient } from '@/shared/theme/gradient';

/** The picture is blurred beyond recognition: a small variant does. */
const PICTURE_SIZE = 160;

/** x and y are shares of the card's width, the turn is in degrees. */
type Pose = { x: number; y: number; turn: number; scale: number };

type Motion = {
  /** A share of the card's width. */
  size: number;
  opacity: number;
  duration: number;
  /** Turns on and on; the others swing to and fro. */
  isSpinning: boolean;
  from: Pose;
  to: Pose;
};

const MOTIONS: readonly Motion[] = [
  {
    size: 1.4,
    opacity: 0.85,
    duration: 12000,
    isSpinning: true,
    from: { x: 0, y: 0, turn: 0, scale: 1.1 },
    to: { x: 0, y: 0, turn: 360, scale: 1.1 },
  },
  {
    size: 1.05,
    opacity: 0.7,
    duration: 8000,
    isSpinning: false,
    from: { x: -0.28, y: 0.12, turn: 40, scale: 1 },
    to: { x: 0.26, y: 0.14, turn: -110, scale: 1.05 },
  },
  {
    size: 0.85,
    opacity: 0.65,
    duration: 10000,
    isSpinning: false,
    from: { x: 0.32, y: -0.18, turn: -25, scale: 1.2 },
    to: { x: -0.34, y: -0.08, turn: 150, scale: 1.3 },
  },
];

type MovingCoverProps = {
  coverUrl: ImageRef | null;
  /** That of the card behind whose content it lies. */
  width: number;
};

/** Large blurred copies of a cover that drift behind the content of a card while it can be seen. */
export function MovingCover({ coverUrl, width }: MovingCoverProps) {
  const styles = useThemedStyles();
  const isMoving = useIsPostOnScreen();
  const url = getImageUrlForSize(coverUrl, PICTURE_SIZE);
  if (!url) return null;

  return (
    <View aria-hidden style={styles.layer}>
      {MOTIONS.map((motion) => (
        <Blob key={motion.size} url={url} width={width} motion={motion} isMoving={isMoving} />
      ))}
      <View style={styles.veil} />
    </View>
  );
}

type BlobProps = { url: string; width: number; motion: Motion; isMoving: boolean };

function Blob({ url, width, motion, isMoving }: BlobProps) {
  const styles = useThemedStyles();
  const isReducedMotion = useReducedMotion();
  const progress = useSharedValue(0);
  const { size, opacity, from, to, duration, isSpinning } = motion;
  const side = size * width;

  useEffect(() => {
    if (!isMoving || isReducedMotion) return undefined;
    const easing = isSpinning ? Easing.linear : Easing.inOut(Easing.ease);
    // A whole turn from wherever it stopped: the next one begins without a jump.
    const end = isSpinning ? progress.get() + 1 : 1;
    progress.set(withRepeat(withTiming(end, { duration, easing }), -1, !isSpinning));
    return () => cancelAnimation(progress);
  }, [isMoving, isReducedMotion, isSpinning, duration, progress]);

  const pose = useAnimatedStyle(() => {
    const share = progress.get();
    const mix = (start: number, end: number) => start + (end - start) * share;
    return {
      transform: [
        { translateX: mix(from.x, to.x) * width },
        { translateY: mix(from.y, to.y) * width },
        { rotate: `${mix(from.turn, to.turn)}deg` },
        { scale: mix(from.scale, to.scale) },
      ],
    };
  });

  return (
    <View style={styles.centre}>
      <Animated.View style={[{ width: side, height: side, opacity }, pose]}>
        <View style={styles.tone}>
          <Image
            source={url}
            contentFit="cover"
            blurRadius={COVER_TONE.blurRadius}
            style={styles.picture}
          />
        </View>
      </Animated.View>
    </View>
  );
}

const useThemedStyles = createThemedStyles((palette) => ({
  layer: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  centre: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  tone: { flex: 1, filter: COVER_TONE.filter },
  picture: { flex: 1 },
  veil: { ...StyleSheet.absoluteFill, ...gradient(palette.releaseCardVeil) },
}));
