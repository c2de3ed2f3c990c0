import { Image } from 'expo-image';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { getImageUrlForSize, type ImageRef } from '@/shared/api/image-url';
import { usePalette } from '@/shared/theme/appearance';
import { gradient } from '@/shared/theme/gradient';
import { ContentBackground } from '@/shared/ui/content-background';

/** The picture is blurred: a small variant does on any window. */
const IMAGE_WIDTH = 480;
const COVER_SHARE = 0.56;
/** How far the picture reaches past the window, so that the blur has no rim. */
const OVERHANG = 48;

/**
 * No channel of the cover gets brighter than this: brightened by as much as it is dimmed afterwards,
 * a colour loses what is cut off at full brightness in between, and the dark ones stay as they are.
 */
const BRIGHTEST = 92 / 255;

type CoverBackdropProps = { image: ImageRef | null | undefined };

/** The user's picture, blurred and dark, behind the top of a screen. */
export function CoverBackdrop({ image }: CoverBackdropProps) {
  const { canvas, coverFade, overviewShade } = usePalette();
  const { width, height } = useWindowDimensions();
  const url = getImageUrlForSize(image, IMAGE_WIDTH);

  if (!url || overviewShade === null) return <ContentBackground />;

  return (
    <View aria-hidden style={[styles.window, { width, height, backgroundColor: canvas }]}>
      <View style={{ height: height * COVER_SHARE }}>
        <View style={styles.dimmed}>
          <View style={[styles.brightened, { backgroundColor: canvas }]}>
            <Image
              source={url}
              contentFit="cover"
              blurRadius={5}
              transition={300}
              style={styles.picture}
            />
          </View>
        </View>
        <View style={[styles.fade, gradient(coverFade)]} />
      </View>
      <View style={[StyleSheet.absoluteFill, gradient(overviewShade)]} />
    </View>
  );
}

const styles = StyleSheet.create({
  window: { position: 'absolute', left: 0, top: 0, overflow: 'hidden', pointerEvents: 'none' },
  dimmed: { flex: 1, filter: `brightness(${BRIGHTEST})` },
  brightened: { flex: 1, filter: `brightness(${1 / BRIGHTEST})` },
  picture: {
    position: 'absolute',
    top: -OVERHANG,
    right: -OVERHANG,
    bottom: 0,
    left: -OVERHANG,
    opacity: 0.9,
  },
  // Reaches past the picture, which would shine through as a line where it ends within a pixel.
  fade: { ...StyleSheet.absoluteFill, bottom: -1 },
});
