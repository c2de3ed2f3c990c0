import { View } from 'react-native';

import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { InnerStroke } from '@/shared/ui/inner-stroke';

type StatStripProps = {
  /** No two with the same label. */
  items: readonly { label: string; value: string }[];
};

export function StatStrip({ items }: StatStripProps) {
  const styles = useThemedStyles();

  return (
    <View style={styles.strip}>
      {items.map(({ label, value }, index) => (
        <View
          key={label}
          accessible
          role="group"
          aria-label={`${label}: ${value}`}
          style={[styles.cell, index > 0 && styles.parted]}
        >
          <AppText variant="priceValue" numberOfLines={1} style={styles.value}>
            {value}
          </AppText>
          <AppText variant="composerChip" style={styles.label}>
            {label}
          </AppText>
        </View>
      ))}
      <InnerStroke color={styles.edge.color} radius={RADIUS.lg} />
    </View>
  );
}

const useThemedStyles = createThemedStyles((palette) => ({
  strip: {
    flexDirection: 'row',
    borderRadius: RADIUS.lg,
    backgroundColor: palette.framedFill,
    overflow: 'hidden',
  },
  cell: { flex: 1, gap: SPACE.xs, padding: SPACE.md },
  parted: { borderLeftWidth: 1, borderLeftColor: palette.contentSeparator },
  value: { color: palette.contentText },
  label: { color: palette.composerQuiet },
  edge: { color: palette.composerEdge },
}));
