import { BlurView } from 'expo-blur';
import { StyleSheet, View } from 'react-native';

import glassGrain from '@/assets/images/glass-grain.png';
import { usePalette } from '@/shared/theme/appearance';
import type { BlurTarget } from '@/shared/ui/blur-target';
import { TiledImage } from '@/shared/ui/tiled-image';

/** Fills a view that has a transparent background and clips its content to its corners. */
export function FrostedGlass({ target }: { target: BlurTarget }) {
  const palette = usePalette();
  const shades = {
    sheet: palette.panelFrost,
    auth: palette.frostedSurface,
    cover: palette.glassShade,
  };

  return (
    <View style={styles.glass}>
      <BlurView
        blurTarget={target.ref}
        // Blurring is too slow before Android 12; a translucent layer stands in for it there.
        blurMethod="dimezisBlurViewSdk31Plus"
        intensity={60}
        tint={palette.mode}
        style={StyleSheet.absoluteFill}
      />
      <View style={[StyleSheet.absoluteFill, { backgroundColor: shades[target.look] }]} />
      {target.look === 'sheet' ? <TiledImage source={glassGrain} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  glass: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
