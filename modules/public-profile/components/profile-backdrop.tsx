import { BlurTargetView, BlurView } from 'expo-blur';
import type { RefObject } from 'react';
import { StyleSheet, useWindowDimensions, View, type ViewInstance } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
} from 'react-native-reanimated';

import { FadingBlur } from '@/modules/public-profile/components/fading-blur';
import { getBlurBands } from '@/modules/public-profile/lib/blur-bands';
import type { ImageRef } from '@/shared/api/image-url';
import { usePalette } from '@/shared/theme/appearance';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { gradient } from '@/shared/theme/gradient';
import { CoveringPicture } from '@/shared/ui/covering-picture';

/** How much of the window the picture takes. */
const COVER_SHARE = 0.72;
/** Where in the picture its lower edge begins to blur. */
const RAMP_START = 0.67;
const PICTURE_SIZE = 1080;
const TOP_SHADE_HEIGHT = 140;
/** After how much scrolling the whole picture is blurred. */
const SCROLL_BLUR_DISTANCE = 180;
/** How much of the canvas comes with the blur: what scrolls over the lightest picture stays legible. */
const VEIL_OPACITY = 0.75;

type ProfileBackdropProps = {
  image: ImageRef | null | undefined;
  /** The vertical offset of the content in front. */
  scrollY: SharedValue<number>;
  /** Gets the picture, for glass in front of it. */
  targetRef: RefObject<ViewInstance | null>;
};

/** A member's picture behind the top of their page, out of which the page rises. */
export function ProfileBackdrop({ image, scrollY, targetRef }: ProfileBackdropProps) {
  const styles = useThemedStyles();
  const { mode } = usePalette();
  const blur = {
    blurTarget: targetRef,
    blurMethod: 'dimezisBlurViewSdk31Plus',
    intensity: 40,
    tint: mode,
  } as const;
  const { width, height } = useWindowDimensions();
  const coverHeight = height * COVER_SHARE;
  const rampTop = coverHeight * RAMP_START;
  const scrolledStyle = useAnimatedStyle(() => ({
    opacity: interpolate(scrollY.get(), [0, SCROLL_BLUR_DISTANCE], [0, 1], Extrapolation.CLAMP),
  }));

  return (
    <View aria-hidden style={[styles.window, { width, height }]}>
      <View style={{ height: coverHeight }}>
        <BlurTargetView ref={targetRef} style={StyleSheet.absoluteFill}>
          <CoveringPicture imageKey={image} size={PICTURE_SIZE} fadeInMs={300} />
          <View style={styles.dim} />
        </BlurTargetView>
        {getBlurBands(coverHeight - rampTop).map(({ top, ...band }) => (
          <BlurView key={top} {...blur} style={[styles.band, { top: rampTop + top }, band]} />
        ))}
        <FadingBlur {...blur} style={[StyleSheet.absoluteFill, scrolledStyle]} />
        <Animated.View style={[StyleSheet.absoluteFill, scrolledStyle]}>
          <View style={styles.veil} />
        </Animated.View>
        <View style={styles.textShade} />
        <View style={styles.topShade} />
        <View style={styles.fade} />
      </View>
    </View>
  );
}

const useThemedStyles = createThemedStyles((palette) => ({
  window: {
    position: 'absolute',
    left: 0,
    top: 0,
    overflow: 'hidden',
    pointerEvents: 'none',
    backgroundColor: palette.canvas,
  },
  dim: { ...StyleSheet.absoluteFill, backgroundColor: palette.bannerDim },
  band: { position: 'absolute', left: 0, right: 0 },
  textShade: {
    ...StyleSheet.absoluteFill,
    // Full where the name begins: what is written below it can be read over a white picture.
    ...gradient(`linear-gradient(to bottom, transparent 100px, ${palette.glassShade} 240px)`),
  },
  topShade: {
    position: 'absolute',
    left: 0,
    right: 0,
    top: 0,
    height: TOP_SHADE_HEIGHT,
    ...gradient(palette.bannerTopShade),
  },
  veil: { ...StyleSheet.absoluteFill, opacity: VEIL_OPACITY, backgroundColor: palette.canvas },
  // Reaches past the picture, which would shine through as a line where it ends within a pixel.
  fade: { ...StyleSheet.absoluteFill, bottom: -1, ...gradient(palette.coverFade) },
}));
