/*
 * Draws a small ring with a paler filling, both made from the same colour channels at different
 * opacities.
 */
import { StyleSheet, View } from 'react-native';

import { toSeriesColor } from '@/modules/analytics/lib/series-colors';

type SeriesDotProps = {
  /**
   * Channels and not a finished colour, because the opacity is added here.
   */
  channels: string;
  /**
   * Lowers the ring from 1 to 0.55 and the filling from 0.28 to 0.12.
   */
  isFaint?: boolean;
};

/** Marks what belongs to a series of the chart. */
export function SeriesDot({ channels, isFaint = false }: SeriesDotProps) {
  return (
    <View
      style={[
        styles.dot,
        {
          borderColor: toSeriesColor(channels, isFaint ? 0.55 : 1),
          backgroundColor: toSeriesColor(channels, isFaint ? 0.12 : 0.28),
        },
      ]}
    />
  );
}

const styles = StyleSheet.create({
  dot: { width: 10, height: 10, borderWidth: 1.5, borderRadius: 5 },
});
