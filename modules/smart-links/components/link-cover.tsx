/*
 * Draws a square cover with an icon at the bottom and the picture, if there is one, laid over it.
 */
import { StyleSheet, View } from 'react-native';

import { usePalette } from '@/shared/theme/appearance';
import { CoveringPicture } from '@/shared/ui/covering-picture';
import { MusicAlbumSolidIcon } from '@/shared/ui/icons/music-album-solid-icon';

/**
 * `size` is the side of the square. The icon takes 0.42 of it, rounded: 64 gives 27 and 96 gives
 * 40.
 */
type LinkCoverProps = { artworkUrl: string | null | undefined; size: number; radius: number };

/** The artwork of a landing page, over the mark that stands there without one. */
export function LinkCover({ artworkUrl, size, radius }: LinkCoverProps) {
  const palette = usePalette();
  return (
    <View
      aria-hidden
      style={[
        styles.cover,
        { width: size, height: size, borderRadius: radius, backgroundColor: palette.neutralFill },
      ]}
    >
      <MusicAlbumSolidIcon size={Math.round(size * 0.42)} color={palette.composerFaint} />
      <CoveringPicture imageKey={artworkUrl} size={size} fadeInMs={150} />
    </View>
  );
}

/**
 * The hidden overflow cuts the picture to the rounded corners.
 */
const styles = StyleSheet.create({
  cover: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
});
