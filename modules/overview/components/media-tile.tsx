/*
 * Draws one media item of a post in a box of the given size: a picture, or for a film a still
 * frame with a play badge. A thin inner stroke goes over either of them. Only a film has a role
 * and a spoken label; a picture is left without a description.
 */
import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import { PlayBadge } from '@/modules/posts/components/play-badge';
import type { PostMediaItem } from '@/modules/posts/lib/post';
import { useVideoFrame } from '@/modules/posts/lib/use-video-frame';
import { getImageUrlForSize } from '@/shared/api/image-url';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { RADIUS } from '@/shared/theme/tokens';
import { InnerStroke } from '@/shared/ui/inner-stroke';

type MediaTileProps = PostMediaItem & { width: number; height: number };

/** A picture of a post in short, or a still one of its film. */
export function MediaTile({ url, isVideo, width, height }: MediaTileProps) {
  // The picture is requested by the longer side of the box, so a tile of 260 by 150 asks for 260.
  const styles = useThemedStyles();
  return (
    <View
      collapsable={false}
      role={isVideo ? 'img' : undefined}
      aria-label={isVideo ? 'Видео' : undefined}
      style={[styles.tile, { width, height }]}
    >
      {isVideo ? (
        <VideoCover url={url} />
      ) : (
        <Image
          source={getImageUrlForSize(url, Math.max(width, height))}
          contentFit="cover"
          transition={150}
          style={StyleSheet.absoluteFill}
        />
      )}
      <InnerStroke color={styles.edge.borderColor} radius={RADIUS.md} />
    </View>
  );
}

/**
 * A component of its own because it calls a hook, which can't stand in a branch: a tile with a
 * picture never asks for a frame.
 */
function VideoCover({ url }: { url: string }) {
  return (
    <>
      <Image
        source={useVideoFrame(url)}
        contentFit="cover"
        transition={150}
        style={StyleSheet.absoluteFill}
      />
      <PlayBadge size={42} iconSize={14} tone="media" />
    </>
  );
}

/**
 * The images fill the tile absolutely and take no part in its layout, so the centring is there for
 * the badge. The edge entry only carries a colour to the stroke.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RADIUS.md,
    overflow: 'hidden',
    backgroundColor: palette.neutralFill,
  },
  edge: { borderColor: palette.contentEdge },
}));
