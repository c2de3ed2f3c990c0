/*
 * Places a fixed-size gradient by its centre and animates only its horizontal shift, so a move
 * needs no new layout.
 */
import { useEffect } from 'react';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';

import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { gradient } from '@/shared/theme/gradient';

const WIDTH = 220;
const HEIGHT = 120;
const TIMING = { duration: 420, easing: Easing.out(Easing.cubic) };

/** The soft light under the selected tab; it slides when the selection moves. */
export function TabBarGlow({ center }: { center: number }) {
  const styles = useThemedStyles();
  // A centre of 150 gives a left edge of 40.
  const left = center - WIDTH / 2;
  const offset = useSharedValue(left);
  const slideStyle = useAnimatedStyle(() => ({ transform: [{ translateX: offset.get() }] }));

  // On mount the target equals the starting value, so nothing slides. Later changes start from
  // wherever the light is at that moment.
  useEffect(() => offset.set(withTiming(left, TIMING)), [left, offset]);

  return <Animated.View style={[styles.glow, slideStyle]} />;
}

/**
 * Half the height, 60, hangs below the parent's bottom edge.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  glow: {
    position: 'absolute',
    bottom: -HEIGHT / 2,
    left: 0,
    width: WIDTH,
    height: HEIGHT,
    pointerEvents: 'none',
    ...gradient(palette.navGlow),
  },
}));
