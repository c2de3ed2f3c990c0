/*
 * Shows a state as a small coloured dot with a label beside it. The caller's `color` goes to the
 * dot alone; the label takes its own from the palette.
 */
import { StyleSheet, View } from 'react-native';

import { usePalette } from '@/shared/theme/appearance';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';

type StatusDotProps = {
  label: string;
  color: string;
};

export function StatusDot({ label, color }: StatusDotProps) {
  const palette = usePalette();
  return (
    <View style={styles.status}>
      <View style={[styles.dot, { backgroundColor: color }]} />
      <AppText
        variant="composerChip"
        numberOfLines={1}
        style={[styles.label, { color: palette.composerLabel }]}
      >
        {label}
      </AppText>
    </View>
  );
}

/**
 * The label can shrink, so a long one is cut short in a narrow row.
 */
const styles = StyleSheet.create({
  status: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm - SPACE.xxs },
  dot: { width: 6, height: 6, borderRadius: 3 },
  label: { flexShrink: 1 },
});
