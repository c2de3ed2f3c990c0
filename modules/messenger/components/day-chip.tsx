/*
 * Shows a label in a centred pill with a thin stroke along its edge. The text isn't limited to one
 * line, so a long notice wraps and is centred by its own style.
 */
import { View } from 'react-native';

import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { PILL_RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { INNER_STROKE_WIDTH, InnerStroke } from '@/shared/ui/inner-stroke';

/** Stands between the days of a thread, and for the service's own notices. */
export function DayChip({ label }: { label: string }) {
  const styles = useThemedStyles();

  return (
    <View style={styles.row}>
      <View style={styles.chip}>
        <AppText variant="composerChip" style={styles.label}>
          {label}
        </AppText>
        <InnerStroke color={styles.edge.color} radius={PILL_RADIUS} />
      </View>
    </View>
  );
}

/**
 * The stroke's width is added to both paddings, which leaves 4 above and below the text and 10 at
 * its sides, clear of the stroke. Edge is no layout style: it just carries the themed colour to
 * InnerStroke.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  row: {
    alignItems: 'center',
    paddingTop: SPACE.lg,
    paddingBottom: SPACE.xs,
    paddingHorizontal: SPACE.lg,
  },
  chip: {
    paddingVertical: 4 + INNER_STROKE_WIDTH,
    paddingHorizontal: 10 + INNER_STROKE_WIDTH,
    borderRadius: PILL_RADIUS,
    backgroundColor: palette.framedFill,
  },
  label: { color: palette.composerQuiet, textAlign: 'center' },
  edge: { color: palette.composerEdge },
}));
