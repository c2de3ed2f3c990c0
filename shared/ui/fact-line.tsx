import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { SPACE } from '@/shared/theme/tokens';
import { AppText, type AppTextProps } from '@/shared/ui/app-text';

type FactLineProps = {
  /** What a screen reader says of the whole line. */
  spokenText: string;
  label: AppTextProps;
  value: AppTextProps;
  style?: StyleProp<ViewStyle>;
};

/** A label and its value on one baseline; where room is short a sum stays whole and a text wraps. */
export function FactLine({ spokenText, label, value, style }: FactLineProps) {
  return (
    <View accessible role="group" aria-label={spokenText} style={[styles.line, style]}>
      <AppText {...label} style={[styles.label, label.style]} />
      <AppText selectable {...value} style={[styles.value, value.style]} />
    </View>
  );
}

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'baseline',
    gap: SPACE.lg,
  },
  label: { flexGrow: 1, flexBasis: 0, minWidth: '40%' },
  value: { flexShrink: 1, minWidth: 0, textAlign: 'right' },
});
