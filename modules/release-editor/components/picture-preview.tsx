import { StyleSheet, View } from 'react-native';

import type { ImageRef } from '@/shared/api/image-url';
import { usePalette } from '@/shared/theme/appearance';
import { CoveringPicture } from '@/shared/ui/covering-picture';
import { ImageIcon } from '@/shared/ui/icons/image-icon';

const SIZE = 48;

/** A picked or a stored picture in the tile of its field; an icon while it can't be shown. */
export function PicturePreview({ imageKey }: { imageKey: ImageRef | null }) {
  const palette = usePalette();
  return (
    <View style={styles.preview}>
      <ImageIcon size={20} color={palette.handwriting} />
      <CoveringPicture imageKey={imageKey} size={SIZE} />
    </View>
  );
}

const styles = StyleSheet.create({
  preview: { width: SIZE, height: SIZE, alignItems: 'center', justifyContent: 'center' },
});
