import { StyleSheet } from 'react-native';

import { SPACE } from '@/shared/theme/tokens';

/**
 * The styles of a row of buttons and of each in it: side by side in equal widths, one under the
 * other where their labels need more.
 */
export const pillRow = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.sm },
  share: { flexGrow: 1, minWidth: '45%', maxWidth: '100%' },
});
