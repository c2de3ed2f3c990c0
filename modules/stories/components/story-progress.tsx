/*
 * Shows how far a run of stories has got, as a row of equal pieces. Those before the active one
 * are full, those after it are bare track, and the active one is stretched by a shared value that
 * the caller animates.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

import { STORY_COLORS } from '@/shared/theme/mode-colors';

/**
 * Holds for up to 30 pieces. Beyond that the gaps share 120 between them: 60 pieces get 120 / 60 =
 * 2 each.
 */
const GAP = 4;
/** All gaps together: what is left is for the pieces, however many there are. */
const WIDEST_GAPS = 120;

type StoryProgressProps = { count: number; activeIndex: number; progress: SharedValue<number> };

/** One piece for each story; the one on show fills up. */
export function StoryProgress({ count, activeIndex, progress }: StoryProgressProps) {
  // Progress runs from 0 to 1 as a horizontal scale. It is read inside the animated style, so the
  // bar moves without rendering the component again.
  const fill = useAnimatedStyle(() => ({ transform: [{ scaleX: progress.get() }] }));

  return (
    <View
      accessible
      role="img"
      aria-label={`История ${activeIndex + 1} из ${count}`}
      style={[styles.row, { gap: Math.min(GAP, WIDEST_GAPS / count) }]}
    >
      {Array.from({ length: count }, (_, place) => (
        <View key={place} style={styles.track}>
          {place < activeIndex ? <View style={styles.fill} /> : null}
          {place === activeIndex ? <Animated.View style={[styles.fill, fill]} /> : null}
        </View>
      ))}
    </View>
  );
}

/**
 * The fill covers the whole track and is scaled from its left edge; the default origin would make
 * it grow from the middle.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  track: {
    flex: 1,
    height: 3,
    borderRadius: 1.5,
    overflow: 'hidden',
    backgroundColor: STORY_COLORS.track,
  },
  fill: { ...StyleSheet.absoluteFill, backgroundColor: STORY_COLORS.fill, transformOrigin: 'left' },
});
