/*
 * Draws a row of thin segments, one for each banner. Segments before the active one are full, the
 * active one grows from left to right, and later ones show just their background. One shared value
 * holds the active segment's share, so a single animation serves the row however many banners
 * there are.
 */
import { useEffect } from 'react';
import { View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';

import { BANNER_MS } from '@/modules/showcase/lib/use-banner-turns';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SPACE } from '@/shared/theme/tokens';

type BannerProgressProps = { count: number; activeIndex: number; isRunning: boolean };

/** A line for each banner, which fills while that one is shown. */
export function BannerProgress({ count, activeIndex, isRunning }: BannerProgressProps) {
  const styles = useThemedStyles();
  const share = useSharedValue(1);

  // A change of banner or of the running state starts the fill over. While turns are stopped the
  // share stays at 1, so the active segment looks full.
  useEffect(() => {
    cancelAnimation(share);
    // The jump to 0 has to come before the timing: withTiming starts from the current value, which
    // is 1 after a finished turn, and the line would otherwise not move.
    share.set(isRunning ? 0 : 1);
    // Linear easing over BANNER_MS keeps the width in step with time: halfway through, the share
    // is 0.5.
    if (isRunning) share.set(withTiming(1, { duration: BANNER_MS, easing: Easing.linear }));
  }, [activeIndex, isRunning, share]);

  const fill = useAnimatedStyle(() => ({ transform: [{ scaleX: share.get() }] }));

  return (
    <View aria-hidden style={styles.row}>
      {Array.from({ length: count }, (_, index) => (
        <View key={index} style={styles.segment}>
          {index < activeIndex ? <View style={styles.fill} /> : null}
          {index === activeIndex ? <Animated.View style={[styles.fill, fill]} /> : null}
        </View>
      ))}
    </View>
  );
}

const useThemedStyles = createThemedStyles((palette) => ({
  row: { flexDirection: 'row', gap: SPACE.xs },
  segment: {
    flex: 1,
    height: 2,
    borderRadius: 1,
    backgroundColor: palette.neutralFillPressed,
    overflow: 'hidden',
  },
  fill: { flex: 1, transformOrigin: 'left', backgroundColor: palette.contentText },
}));
