/*
 * Shows labelled figures in columns with a line before each, wrapping to a new row where they
 * don't fit. The width of a column comes from the labels, not from the values: a long value
 * shrinks to fit on its one line.
 */
import { View } from 'react-native';

import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { restOfRow } from '@/shared/ui/rest-of-row';
import { useWordRoom } from '@/shared/ui/whole-words';

/**
 * Serves as the space between columns, the padding after the line and the shift of the row, which
 * have to change together.
 */
const GAP = SPACE.lg;

/** Figures side by side, each as wide as the others. */
export function CatalogFigures({ figures }: { figures: { value: string; label: string }[] }) {
  const styles = useThemedStyles();
  // Labels are also the React keys, so they must differ from one another.
  const labels = figures.map(({ label }) => label);
  const column = restOfRow(useWordRoom(labels, 'composerChip') + GAP);
  return (
    <View style={styles.figures}>
      <View style={styles.row}>
        {figures.map(({ value, label }) => (
          <View
            key={label}
            accessible
            role="group"
            aria-label={`${label}: ${value}`}
            style={[styles.figure, column]}
          >
            <AppText
              variant="profileName"
              numberOfLines={1}
              adjustsFontSizeToFit
              minimumFontScale={0.6}
              style={styles.value}
            >
              {value}
            </AppText>
            <AppText variant="composerChip" style={styles.label}>
              {label}
            </AppText>
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * The row is shifted left by the padding and the 1 of the border. The first text in a row thus
 * starts at the edge, and `overflow` cuts off the line before it.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  figures: { overflow: 'hidden' },
  // The line before the first figure of a row lies outside.
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP, marginLeft: -GAP - 1 },
  figure: {
    gap: SPACE.xxs,
    paddingLeft: GAP,
    borderLeftWidth: 1,
    borderLeftColor: palette.contentSeparator,
  },
  value: { color: palette.headingText },
  label: { color: palette.composerFaint },
}));
