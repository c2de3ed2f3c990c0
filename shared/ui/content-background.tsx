import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';

import brownBackdrop from '@/assets/images/overview-backdrop-brown.png';
import coralBackdrop from '@/assets/images/overview-backdrop-coral.png';
import mintBackdrop from '@/assets/images/overview-backdrop.png';
import grain from '@/assets/images/overview-grain.png';
import { useAppearance, usePalette } from '@/shared/theme/appearance';
import { gradient } from '@/shared/theme/gradient';
import { TiledImage } from '@/shared/ui/tiled-image';

const BACKDROPS = {
  mint: { picture: mintBackdrop, opacity: 0.1 },
  brown: { picture: brownBackdrop, opacity: 0.18 },
  coral: { picture: coralBackdrop, opacity: 0.18 },
};

/** How far the picture reaches beyond the window on every side, as a share of the window. */
const OVERHANG = 10 / 103;

/**
 * The backdrop of the signed-in screens. It is as large as the window whatever holds it, so that a
 * smaller view shows a part of it.
 */
export function ContentBackground() {
  const palette = usePalette();
  const { accent } = useAppearance();
  const { width, height } = useWindowDimensions();

  if (palette.overviewShade === null) {
    return <View style={[styles.fill, { backgroundColor: palette.canvas }]} />;
  }

  const { picture, opacity } = BACKDROPS[accent];
  return (
    <View style={[styles.window, { width, height, backgroundColor: palette.canvas }]}>
      <Image
        aria-hidden
        source={picture}
        resizeMode="cover"
        style={{
          position: 'absolute',
          left: -OVERHANG * width,
          top: -OVERHANG * height,
          width: (1 + 2 * OVERHANG) * width,
          height: (1 + 2 * OVERHANG) * height,
          opacity,
        }}
      />
      <View style={[StyleSheet.absoluteFill, gradient(palette.overviewShade)]} />
      <TiledImage source={grain} />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  window: { position: 'absolute', left: 0, top: 0, overflow: 'hidden', pointerEvents: 'none' },
});
