/*
 * Draws a round mark of fixed size: an empty ring, or a filled disc with a tick when selected.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { usePalette } from '@/shared/theme/appearance';

/** Shows the choice only; the row that holds it takes the touches and the accessibility role. */
export function RadioMark({ isSelected }: { isSelected: boolean }) {
  const palette = usePalette();

  // Both states share the mark style, so the size stays 20 and the row doesn't move when the
  // choice changes.
  if (!isSelected) {
    return <View style={[styles.mark, styles.ring, { borderColor: palette.composerFaint }]} />;
  }
  // The tick is drawn on a grid of 10 and shown at 12, so its stroke of 1.5 comes out as 1.8.
  return (
    <View style={[styles.mark, { backgroundColor: palette.handwriting }]}>
      <Svg width={12} height={12} viewBox="0 0 10 10">
        <Path
          d="M2.6 5.3 4.3 7 7.4 3.2"
          fill="none"
          stroke={palette.canvas}
          strokeWidth={1.5}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </Svg>
    </View>
  );
}

/**
 * The radius is half the side, which makes the circle; change them together.
 */
const styles = StyleSheet.create({
  mark: {
    width: 20,
    height: 20,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  ring: { borderWidth: 1.5 },
});
