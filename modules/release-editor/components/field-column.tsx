import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { SPACE } from '@/shared/theme/tokens';

/** Fields that belong together, one under another. */
export const FieldColumn = ({ children }: { children: ReactNode }) => (
  <View style={styles.column}>{children}</View>
);

const styles = StyleSheet.create({ column: { gap: SPACE.lg } });
