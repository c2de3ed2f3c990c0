/*
 * Lists the series of the chart with their figures in one bucket, two to a row. The figures are
 * the `totals`, not the `heights` the chart is drawn from, and a series without that bucket shows
 * 0.
 */
import { View } from 'react-native';

import { SeriesDot } from '@/modules/analytics/components/series-dot';
import type { ChartLine } from '@/modules/analytics/lib/chart-model';
import { formatCount } from '@/shared/lib/format-count';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';

/** What each series has in the selected bucket. */
export function ChartLegend({ lines, index }: { lines: readonly ChartLine[]; index: number }) {
  const styles = useThemedStyles();
  return (
    <View style={styles.legend}>
      {lines.map(({ key, label, channels, totals }) => (
        <View key={key} style={styles.item}>
          <View style={styles.mark}>
            <SeriesDot channels={channels} />
          </View>
          <View style={styles.texts}>
            <AppText variant="contentStatSmall" style={styles.value}>
              {formatCount(totals[index] ?? 0)}
            </AppText>
            <AppText variant="composerChip" numberOfLines={2} style={styles.label}>
              {label}
            </AppText>
          </View>
        </View>
      ))}
    </View>
  );
}

/**
 * The space between the two columns is padding inside each `item`: two halves already fill the
 * row, so a column gap would push the second one to the next line. `flex: 1` on `texts` keeps a
 * long label within its half.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  legend: { flexDirection: 'row', flexWrap: 'wrap', rowGap: SPACE.lg, marginTop: SPACE.lg },
  item: { flexDirection: 'row', gap: SPACE.sm, width: '50%', paddingRight: SPACE.sm },
  mark: { paddingTop: 3 },
  texts: { flex: 1, gap: SPACE.xxs },
  value: { color: palette.contentText },
  label: { color: palette.contentMuted },
}));
