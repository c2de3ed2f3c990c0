import { StyleSheet, View } from 'react-native';

import { TAB_BAR_FADE_ROOM } from '@/modules/navigation/lib/tab-geometry';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { gradient } from '@/shared/theme/gradient';
import { useTabFogStore } from '@/shared/ui/tab-fog-store';

const EDGE_HEIGHT = 88;
/** Keeps a hairline of the screen from showing where the edge meets the body. */
const OVERLAP = 2;

/** Fades the screen out above the bar, unless the screen has a bottom bar of its own there. */
export function TabBarFog() {
  const styles = useThemedStyles();
  const isHidden = useTabFogStore((state) => state.hiders > 0);

  return (
    <View style={styles.fog}>
      {!isHidden && <View style={styles.edge} />}
      <View style={[styles.body, { top: isHidden ? TAB_BAR_FADE_ROOM : EDGE_HEIGHT - OVERLAP }]} />
    </View>
  );
}

const useThemedStyles = createThemedStyles((palette) => ({
  fog: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  edge: { height: EDGE_HEIGHT, ...gradient(palette.navFog) },
  body: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    backgroundColor: palette.canvas,
  },
}));
