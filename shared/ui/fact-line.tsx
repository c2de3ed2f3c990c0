import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { SPACE } from '@/shared/theme/tokens';
import { AppText, type AppTextProps } from '@/shared/ui/app-text';

type FactLineProps = {
  /** What a screen reader says of the whole line. */
  spokenText: string;
  label: AppTextProps;
  value: AppTextProps & { children: string };
  style?: StyleProp<ViewStyle>;
};

/**
 * A label and its value on one baseline. Where room is short a value of several words wraps beside
 * its label, and a label beside a sum.
 */
export function FactLine({ spokenText, label, value, style }: FactLineProps) {
  const isText = value.children.includes(' ');
  return (
    <View accessible role="group" aria-label={spokenText} style={[styles.line, style]}>
      <AppText {...label} style={[isText ? styles.firmLabel : styles.yielding, label.style]} />
      <AppText
        selectable
        {...value}
        style={[styles.value, isText ? styles.yielding : styles.firmValue, value.style]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'baseline',
    gap: SPACE.lg,
  },
  firmLabel: { maxWidth: '50%' },
  firmValue: { maxWidth: '60%' },
  yielding: { flex: 1, minWidth: 0 },
  value: { textAlign: 'right' },
});
