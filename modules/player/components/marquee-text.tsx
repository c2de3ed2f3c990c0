/*
 * Shows a text on one line and slides it back and forth when it is wider than its box. Layout
 * events report both widths, their difference gives the overflow, and the overflow starts or stops
 * the animation. With reduced motion, the text is cut off at the end instead.
 */
import { type ComponentProps, useEffect, useState } from 'react';
import {
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
} from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

import { AppText } from '@/shared/ui/app-text';

const UNITS_PER_SECOND = 28;
const FIXED_MS = 4000;
const REST_SHARE = 0.15;
const MOVE_SHARE = 0.7;

/** Wide enough for any text to stay on one line. */
const MEASURING_WIDTH = 10000;

type MarqueeTextProps = {
  text: string;
  variant: ComponentProps<typeof AppText>['variant'];
  style?: StyleProp<TextStyle>;
};

/** One line that slides to its end and back when it doesn't fit. */
export function MarqueeText({ text, variant, style }: MarqueeTextProps) {
  const isMotionReduced = useReducedMotion();
  const [boxWidth, setBoxWidth] = useState(0);
  const [textWidth, setTextWidth] = useState(0);
  // Until the box is measured its width is 0, which would make any text look too long. Widths of
  // 240.4 and 200 give 41, rounded up so the last letter comes fully into view.
  const overflow = boxWidth === 0 ? 0 : Math.max(0, Math.ceil(textWidth - boxWidth));
  const isScrolling = overflow > 0 && !isMotionReduced;
  const offset = useSharedValue(0);

  useEffect(() => {
    // A new overflow starts again from the beginning of the text.
    offset.set(0);
    if (!isScrolling) return;
    // An overflow of 56 gives 6000 ms: a rest of 900 and a move of 4200. The cycle rests once at
    // the start, twice as long at the far end and once more after returning, 12 seconds in all.
    const total = (overflow / UNITS_PER_SECOND) * 1000 + FIXED_MS;
    const rest = REST_SHARE * total;
    const move = { duration: MOVE_SHARE * total, easing: Easing.inOut(Easing.ease) };
    const cycle = withSequence(
      withDelay(rest, withTiming(-overflow, move)),
      withDelay(2 * rest, withTiming(0, move)),
      withDelay(rest, withTiming(0, { duration: 0 })),
    );
    offset.set(withRepeat(cycle, -1));
    return () => cancelAnimation(offset);
  }, [isScrolling, offset, overflow]);

  const slide = useAnimatedStyle(() => ({ transform: [{ translateX: offset.get() }] }));

  const measureBox = ({ nativeEvent }: LayoutChangeEvent) => setBoxWidth(nativeEvent.layout.width);
  // Used by both branches, so the natural width is still measured while the text slides.
  const measuredText = (
    <AppText
      variant={variant}
      style={[style, styles.natural]}
      onLayout={({ nativeEvent }) => setTextWidth(nativeEvent.layout.width)}
    >
      {text}
    </AppText>
  );

  if (isScrolling) {
    return (
      <View accessible aria-label={text} onLayout={measureBox} style={styles.clipped}>
        <Animated.View style={[styles.line, slide]}>{measuredText}</Animated.View>
      </View>
    );
  }
  return (
    <View onLayout={measureBox}>
      <AppText variant={variant} numberOfLines={1} style={style}>
        {text}
      </AppText>
      <View aria-hidden style={styles.measure}>
        <View style={styles.line}>{measuredText}</View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  clipped: { overflow: 'hidden' },
  line: { flexDirection: 'row', width: MEASURING_WIDTH },
  natural: { alignSelf: 'flex-start' },
  measure: {
    ...StyleSheet.absoluteFill,
    overflow: 'hidden',
    opacity: 0,
    pointerEvents: 'none',
  },
});
