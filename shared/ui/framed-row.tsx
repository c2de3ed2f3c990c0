import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { usePalette } from '@/shared/theme/appearance';
import { RADIUS } from '@/shared/theme/tokens';
import { InnerStroke } from '@/shared/ui/inner-stroke';

type FramedRowProps = { isFirst: boolean; isLast: boolean; children: ReactNode };

/** One row of what looks like a `FramedGroup`, for long lists that draw their rows one by one. */
export function FramedRow({ isFirst, isLast, children }: FramedRowProps) {
  const palette = usePalette();
  return (
    <View
      style={[
        styles.row,
        isFirst && styles.first,
        isLast && styles.last,
        { backgroundColor: palette.framedFill },
      ]}
    >
      {isFirst ? null : (
        <View style={[styles.separator, { backgroundColor: palette.contentSeparator }]} />
      )}
      {children}
      {/*
       * The frame goes on beyond the row, and its edge there is cut off. A view of its own does it: a
       * browser would scroll the row itself towards what is focused in it.
       */}
      <View style={styles.window}>
        <View style={[styles.frame, !isFirst && styles.goesUp, !isLast && styles.goesDown]}>
          <InnerStroke color={palette.composerEdge} radius={RADIUS.lg} />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { overflow: 'hidden' },
  first: { borderTopLeftRadius: RADIUS.lg, borderTopRightRadius: RADIUS.lg },
  last: { borderBottomLeftRadius: RADIUS.lg, borderBottomRightRadius: RADIUS.lg },
  separator: { height: 1 },
  window: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  frame: StyleSheet.absoluteFill,
  goesUp: { top: -RADIUS.lg },
  goesDown: { bottom: -RADIUS.lg },
});
