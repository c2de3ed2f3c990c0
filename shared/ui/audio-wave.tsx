/*
 * Draws three bars that slide up and down behind a clipping box, each on its own loop. The shared
 * value of a bar drives its vertical shift, so its height stays fixed.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

const WAVE_HEIGHT = 12;

/** A level is the share of a bar that is hidden below the wave. Bars rest at their last one. */
type BarMotion = {
  /**
   * Doubles as the React key of the bar, so it has to differ between bars.
   */
  periodMs: number;
  levels: readonly [number, number, number];
};

const BARS: readonly BarMotion[] = [
  { periodMs: 1300, levels: [0.15, 0.45, 0.55] },
  { periodMs: 1100, levels: [0.5, 0.1, 0.4] },
  { periodMs: 1500, levels: [0.3, 0.6, 0.2] },
];

/** Marks the track that is playing. */
export function AudioWave({ color }: { color: string }) {
  return (
    <View aria-hidden style={styles.wave}>
      {BARS.map((motion) => (
        <WaveBar key={motion.periodMs} motion={motion} color={color} />
      ))}
    </View>
  );
}

function WaveBar({ motion, color }: { motion: BarMotion; color: string }) {
  const isMotionReduced = useReducedMotion();
  // Starts at the last level, where the sequence also ends, so the endless repeat goes round
  // without a jump. With reduced motion the bar simply stays there.
  const level = useSharedValue(motion.levels[2]);

  useEffect(() => {
    if (isMotionReduced) return;
    const timing = { duration: motion.periodMs / 3, easing: Easing.inOut(Easing.ease) };
    const [first, second, third] = motion.levels.map((next) => withTiming(next, timing));
    level.set(withRepeat(withSequence(first!, second!, third!), -1));
  }, [isMotionReduced, level, motion]);

  // A level of 0.45 moves the bar down by 0.45 × 12 = 5.4, and the wave's hidden overflow cuts
  // that part off.
  const shift = useAnimatedStyle(() => ({
    transform: [{ translateY: level.get() * WAVE_HEIGHT }],
  }));
  return <Animated.View style={[styles.bar, { backgroundColor: color }, shift]} />;
}

const styles = StyleSheet.create({
  wave: { flexDirection: 'row', gap: 2, width: 13, height: WAVE_HEIGHT, overflow: 'hidden' },
  bar: { flex: 1, height: WAVE_HEIGHT, borderRadius: 1.5 },
});
