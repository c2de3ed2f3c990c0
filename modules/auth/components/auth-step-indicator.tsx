/*
 * Shows progress through a numbered flow as a handwritten note.
 */
import { StyleSheet, View } from 'react-native';

import { AuthHandwriting } from '@/modules/auth/components/auth-handwriting';

type AuthStepIndicatorProps = {
  current: number;
  total: number;
};

export function AuthStepIndicator({ current, total }: AuthStepIndicatorProps) {
  // One string serves both the eye and the screen reader, for example "Шаг 2 из 3", so the two
  // cannot drift apart.
  const label = `Шаг ${current} из ${total}`;
  return (
    <View
      accessible
      role="progressbar"
      aria-label={label}
      aria-valuemin={1}
      aria-valuemax={total}
      aria-valuenow={current}
      style={styles.box}
    >
      <AuthHandwriting>{label}</AuthHandwriting>
    </View>
  );
}

const styles = StyleSheet.create({ box: { alignSelf: 'flex-start' } });
