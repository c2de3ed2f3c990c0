/*
 * Fills its parent with two tiled images, the fog at 0.35 opacity and the grain over it at full
 * strength; screen readers skip the whole layer.
 */
import { StyleSheet, View } from 'react-native';

import fog from '@/assets/images/grain-fog.png';
import grain from '@/assets/images/grain.png';
import { TiledImage } from '@/shared/ui/tiled-image';

/** Film grain over a picture; touches reach what lies below. */
export function GrainOverlay() {
  return (
    <View aria-hidden style={styles.overlay}>
      <View style={styles.fog}>
        <TiledImage source={fog} />
      </View>
      <TiledImage source={grain} />
    </View>
  );
}

const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  fog: { ...StyleSheet.absoluteFill, opacity: 0.35 },
});
