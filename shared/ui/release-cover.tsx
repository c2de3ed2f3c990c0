import { StyleSheet, View } from 'react-native';

import type { ImageRef } from '@/shared/api/image-url';
import { usePalette } from '@/shared/theme/appearance';
import { ICON } from '@/shared/theme/tokens';
import { CoveringPicture } from '@/shared/ui/covering-picture';
import { MusicNoteIcon } from '@/shared/ui/icons/music-note-icon';

type ReleaseCoverProps = {
  imageKey: ImageRef | null;
  size: number;
  radius: number;
};

/** The square cover of a release, a track or a playlist, with a quiet glyph while there is none. */
export function ReleaseCover({ imageKey, size, radius }: ReleaseCoverProps) {
  const palette = usePalette();
  return (
    <View
      aria-hidden
      // The phone would fade a faded row's picture by itself, and show the glyph beneath it.
      renderToHardwareTextureAndroid
      style={[
        styles.cover,
        { width: size, height: size, borderRadius: radius, backgroundColor: palette.surface },
      ]}
    >
      <MusicNoteIcon
        size={Math.max(ICON.size, Math.round(size / 4))}
        strokeWidth={ICON.strokeWidth}
        color={palette.textTertiary}
      />
      <CoveringPicture imageKey={imageKey} size={size} fadeInMs={150} />
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
});
