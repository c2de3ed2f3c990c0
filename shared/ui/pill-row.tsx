import { Children, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { SPACE } from '@/shared/theme/tokens';

type PillRowProps = { children: ReactNode; style?: StyleProp<ViewStyle> };

/** Buttons side by side in equal widths; one under the other where a label needs more than its share. */
export const PillRow = ({ children, style }: PillRowProps) => (
  <View style={[styles.row, style]}>
    {Children.map(children, (pill) => (
      <View style={styles.share}>{pill}</View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    rowGap: SPACE.sm,
    marginHorizontal: -SPACE.sm / 2,
  },
  // The gap lies inside: two halves and a gap would need more than the row has.
  share: { flexGrow: 1, minWidth: '50%', maxWidth: '100%', paddingHorizontal: SPACE.sm / 2 },
});
