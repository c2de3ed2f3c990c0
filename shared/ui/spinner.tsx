/*
 * Shows the platform's activity indicator in the accent colour, with a margin above and below.
 */
import { ActivityIndicator, StyleSheet } from 'react-native';

import { usePalette } from '@/shared/theme/appearance';
import { SPACE } from '@/shared/theme/tokens';

/** Takes the place of content that loads. */
export function Spinner() {
  const { accent } = usePalette();
  return <ActivityIndicator color={accent} style={styles.spinner} />;
}

const styles = StyleSheet.create({ spinner: { marginVertical: SPACE.xxxl } });
