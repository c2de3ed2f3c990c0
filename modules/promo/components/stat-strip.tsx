/*
 * Lays out pairs of a value and its label as cells of one framed strip, which wrap onto further
 * rows when the width runs out. The room that the labels need is measured first and sets the width
 * of the cells. A line on the left of the cells divides them, and the stroke is drawn last, over
 * the cells, so that their content can't cover it.
 */
import { View } from 'react-native';

import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { InnerStroke } from '@/shared/ui/inner-stroke';
import { restOfRow } from '@/shared/ui/rest-of-row';
import { useWordRoom } from '@/shared/ui/whole-words';

type StatStripProps = {
  /** No two with the same label. */
  items: readonly { label: string; value: string }[];
};

export function StatStrip({ items }: StatStripProps) {
  const styles = useThemedStyles();
  const labels = items.map(({ label }) => label);
  // The measured room is for the text alone, so the padding of a cell is added for its two sides.
  // The variant and SPACE.md have to match the label and the cell style below: with a larger
  // padding there and not here, the labels would get less room than was measured.
  const cell = restOfRow(useWordRoom(labels, 'composerChip') + 2 * SPACE.md);

  return (
    <View style={styles.strip}>
      <View style={styles.cells}>
        {items.map(({ label, value }) => (
          <View
            key={label}
            accessible
            role="group"
            aria-label={`${label}: ${value}`}
            style={[styles.cell, cell]}
          >
            <AppText variant="priceValue" numberOfLines={1} style={styles.value}>
              {value}
            </AppText>
            <AppText variant="composerChip" style={styles.label}>
              {label}
            </AppText>
          </View>
        ))}
      </View>
      <InnerStroke color={styles.edge.color} radius={RADIUS.lg} />
    </View>
  );
}

/**
 * The cells are shifted left by the width of their dividing line, and the strip's hidden overflow
 * cuts that line off.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  strip: {
    borderRadius: RADIUS.lg,
    backgroundColor: palette.framedFill,
    overflow: 'hidden',
  },
  // The line before the first cell of a row lies outside of the strip.
  cells: { flexDirection: 'row', flexWrap: 'wrap', marginLeft: -1 },
  cell: {
    gap: SPACE.xs,
    padding: SPACE.md,
    borderLeftWidth: 1,
    borderLeftColor: palette.contentSeparator,
  },
  value: { color: palette.contentText },
  label: { color: palette.composerQuiet },
  edge: { color: palette.composerEdge },
}));
