import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { SPACE } from '@/shared/theme/tokens';
import { SHEET_CONTENT_INSET } from '@/shared/ui/bottom-sheet';

/** The fields of a sheet, below each other and in line with its title. */
export const SheetForm = ({ children }: { children: ReactNode }) => (
  <View style={styles.form}>{children}</View>
);

const styles = StyleSheet.create({
  form: { gap: SPACE.lg, paddingHorizontal: SHEET_CONTENT_INSET },
});
