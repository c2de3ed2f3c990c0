/*
 * Draws an article's picture in a 16:9 frame of the given width, or nothing when the key yields no
 * address.
 */
import { StyleSheet, View } from 'react-native';

import { getImageUrlForSize, type ImageRef } from '@/shared/api/image-url';
import { usePalette } from '@/shared/theme/appearance';
import { CoveringPicture } from '@/shared/ui/covering-picture';

const HEIGHT_TO_WIDTH = 9 / 16;

type ArticlePictureProps = { imageKey: ImageRef | null; width: number; radius?: number };

/** Nothing for an article without a picture. */
export function ArticlePicture({ imageKey, width, radius = 0 }: ArticlePictureProps) {
  // Read before the early return, as hooks must run on every render.
  const { framedFill } = usePalette();
  if (!getImageUrlForSize(imageKey, width)) return null;
  // A width of 343 gives 192.94, rounded to 193. The height is known before the picture loads, so
  // the text below doesn't jump.
  const height = Math.round(width * HEIGHT_TO_WIDTH);
  return (
    <View
      style={[styles.picture, { width, height, borderRadius: radius, backgroundColor: framedFill }]}
    >
      <CoveringPicture imageKey={imageKey} size={width} fadeInMs={150} />
    </View>
  );
}

const styles = StyleSheet.create({ picture: { overflow: 'hidden' } });
