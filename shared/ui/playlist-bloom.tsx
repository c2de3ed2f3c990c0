import { Image } from 'expo-image';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

import { getImageUrlForSize, type ImageRef } from '@/shared/api/image-url';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { gradient } from '@/shared/theme/gradient';
import { BLOOM_BLUR, PALE_TONE } from '@/shared/ui/bloom-blur';

/** The picture is blurred beyond recognition: the smallest variant does. */
const IMAGE_SIZE = 160;
const HEIGHT_SHARE = 0.8;
/** How far the picture reaches past each edge, so that the blur has no rim. */
const OVERHANG = '-12%';

/** The tones of the cover, brought to the same depth whatever the cover is like. */
const FILTERS = {
  dark: { box: 'brightness(0.47)', tone: 'saturate(2.2) brightness(3.191489361702128)' },
  light: { box: undefined, tone: PALE_TONE },
};

type PlaylistBloomProps = {
  coverUrl: ImageRef | null;
  /** The vertical offset of the content in front. */
  scrollY: SharedValue<number>;
};

/** A glow in the cover's colours behind the top of a screen; it leaves with the content. */
export function PlaylistBloom({ coverUrl, scrollY }: PlaylistBloomProps) {
  const styles = useThemedStyles();
  const { height } = useWindowDimensions();
  const url = getImageUrlForSize(coverUrl, IMAGE_SIZE);
  const riseStyle = useAnimatedStyle(() => ({
    transform: [{ translateY: -Math.max(0, scrollY.get()) }],
  }));

  return (
    <View aria-hidden style={styles.layer}>
      {url && (
        <Animated.View style={[{ height: height * HEIGHT_SHARE }, riseStyle]}>
          <View style={styles.frame}>
            <View style={styles.box}>
              <View style={styles.tone}>
                <Image
                  source={url}
                  contentFit="cover"
                  blurRadius={BLOOM_BLUR.radius}
                  transition={600}
                  style={styles.picture}
                />
              </View>
            </View>
          </View>
          <View style={styles.fade} />
        </Animated.View>
      )}
    </View>
  );
}

const useThemedStyles = createThemedStyles((palette) => ({
  layer: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  frame: { flex: 1, overflow: 'hidden' },
  box: {
    position: 'absolute',
    top: OVERHANG,
    right: OVERHANG,
    bottom: OVERHANG,
    left: OVERHANG,
    filter: FILTERS[palette.mode].box,
  },
  tone: { flex: 1, filter: FILTERS[palette.mode].tone },
  picture: { position: 'absolute', inset: -BLOOM_BLUR.fadingEdge },
  // Reaches past the picture, which would shine through as a line where it ends within a pixel.
  fade: { ...StyleSheet.absoluteFill, bottom: -1, ...gradient(palette.bloomFade) },
}));
