import { StyleSheet, View } from 'react-native';

import { usePalette } from '@/shared/theme/appearance';
import { SPACE } from '@/shared/theme/tokens';

/** The bar at the top edge of a sheet. */
export function SheetHandle() {
  return <View style={[styles.handle, { backgroundColor: usePalette().sheetHandle }]} />;
}

const styles = StyleSheet.create({
  handle: {
    position: 'absolute',
    top: SPACE.sm,
    alignSelf: 'center',
    width: 36,
    height: 4,
    borderRadius: 2,
  },
});
