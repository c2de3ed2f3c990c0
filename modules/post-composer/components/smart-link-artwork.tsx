/*
 * Draws a square cover for a smart link in two layers. The icon is rendered whether or not there
 * is a picture, and the picture is laid over it, so the icon also fills the box until the image
 * appears.
 */
import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import { getImageUrlForSize, type ImageRef } from '@/shared/api/image-url';
import { usePalette } from '@/shared/theme/appearance';
import { ICON, RADIUS } from '@/shared/theme/tokens';
import { SmartLinkIcon } from '@/shared/ui/icons/smart-link-icon';

type SmartLinkArtworkProps = { artworkUrl: ImageRef | null; size: number };

/** The picture of a smart link, over the mark that stands for one without. */
export function SmartLinkArtwork({ artworkUrl, size }: SmartLinkArtworkProps) {
  const palette = usePalette();
  // Without an address for this size the given reference is used as it is. If that is null too,
  // only the icon remains.
  const picture = getImageUrlForSize(artworkUrl, size) ?? artworkUrl;

  return (
    <View style={[styles.box, { width: size, height: size, backgroundColor: palette.neutralFill }]}>
      <SmartLinkIcon size={ICON.size} color={palette.composerQuiet} />
      {picture ? <Image source={picture} contentFit="cover" style={styles.picture} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RADIUS.sm,
    overflow: 'hidden',
  },
  picture: StyleSheet.absoluteFill,
});
