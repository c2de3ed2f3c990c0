import { BlurView } from 'expo-blur';
import type { RefObject } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';

import { usePalette } from '@/shared/theme/appearance';

/** In percent of the height: four thin slices, each stronger than the one above, and the rest. */
const SLICE_HEIGHT = 100 / 12;
const SLICES = [1, 2, 3, 4, 5].map((place, index, { length }) => ({
  top: `${index * SLICE_HEIGHT}%` as const,
  height: `${place < length ? SLICE_HEIGHT : 100 - index * SLICE_HEIGHT}%` as const,
  opacity: (place / length) ** 1.5,
}));

/** Fills a view and blurs what lies under it, more and more towards its bottom. */
export function ProgressiveBlur({ blurTarget }: { blurTarget: RefObject<ViewInstance | null> }) {
  const { mode } = usePalette();
  return (
    <View style={styles.fill}>
      {SLICES.map((slice) => (
        <BlurView
          key={slice.top}
          blurTarget={blurTarget}
          // Blurring is too slow before Android 12.
          blurMethod="dimezisBlurViewSdk31Plus"
          intensity={40}
          tint={mode}
          style={[styles.slice, slice]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  slice: { position: 'absolute', left: 0, right: 0 },
});
