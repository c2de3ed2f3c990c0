/*
 * Turns tracks into numbered rows, or into a single text when there are none. The rank is the
 * position in the list and nothing is sorted here, so the caller must pass the rows in order.
 */
import { useRouter } from 'expo-router';
import { View } from 'react-native';

import type { AnalyticsTrackRow } from '@/modules/analytics/lib/analytics-views';
import { RankedTrackRow } from '@/modules/overview/components/music-chart';
import { formatRoundedCount } from '@/shared/lib/format-count';
import { makeRowKeys } from '@/shared/lib/row-keys';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';

type AnalyticsTrackListProps = {
  /** In rank order. */
  rows: readonly AnalyticsTrackRow[];
  /** What the figures count. */
  valueLabel: string;
  /**
   * Takes the place of the whole list when `rows` is empty.
   */
  emptyText: string;
};

/** The most heard tracks; each opens its release where that is known. */
export function AnalyticsTrackList({ rows, valueLabel, emptyText }: AnalyticsTrackListProps) {
  // The hooks come before the early return for an empty list, because React needs the same hooks
  // on each render.
  const styles = useThemedStyles();
  const router = useRouter();
  // Made for the whole list and read back by index, so the rows must be drawn in this same order.
  const keys = makeRowKeys(rows, ({ key }) => key);

  if (rows.length === 0) {
    return (
      <AppText variant="dialogText" style={styles.empty}>
        {emptyText}
      </AppText>
    );
  }
  return (
    <View style={styles.list}>
      {rows.map(({ title, subtitle, imageKey, releaseId, value }, index) => {
        // Formatted once, so that the spoken label gives the same rounded figure as the row shows.
        // A row without a release id gets no `onPress` at all.
        const figure = formatRoundedCount(value);
        return (
          <RankedTrackRow
            key={keys[index]}
            rank={index + 1}
            title={title}
            subtitle={subtitle}
            imageKey={imageKey}
            value={figure}
            accessibilityLabel={`${index + 1}. ${title}, ${valueLabel}: ${figure}`}
            onPress={
              releaseId
                ? () => router.push({ pathname: '/releases/[id]', params: { id: releaseId } })
                : undefined
            }
          />
        );
      })}
    </View>
  );
}

const useThemedStyles = createThemedStyles((palette) => ({
  empty: { color: palette.composerFaint },
  list: { gap: SPACE.lg },
}));
