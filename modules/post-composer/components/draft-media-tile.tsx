/*
 * Shows one attached file as a rounded tile with a remove badge in its corner. A photo fills the
 * tile, while a video gets an icon and its length, with no frame of the film. The name goes only
 * into the accessibility label.
 */
import { Image } from 'expo-image';
import { View } from 'react-native';

import { RemoveBadge } from '@/modules/post-composer/components/remove-badge';
import type { PostMedia } from '@/modules/post-composer/lib/post-media';
import { formatVideoDuration } from '@/shared/lib/video-files';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { FIGURE_SET } from '@/shared/theme/figure-set';
import { ICON, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { VideoIcon } from '@/shared/ui/icons/video-icon';
import { InnerStroke } from '@/shared/ui/inner-stroke';

/**
 * Shared by the clipped tile and the stroke drawn over it, so that their corners coincide.
 */
const TILE_RADIUS = 10;

type DraftMediaTileProps = { media: PostMedia; isDisabled: boolean; onRemove: () => void };

/** One photo or video of a post that is being written. */
export function DraftMediaTile({ media, isDisabled, onRemove }: DraftMediaTileProps) {
  const styles = useThemedStyles();
  // The length may be null, and then the label is left out. The check is against null itself, so a
  // length of 0 is still shown.
  const { isVideo, uri, name, durationSeconds } = media;

  // Order matters here: the stroke comes after the picture to be painted over it, and the badge
  // comes last to stay on top of both.
  return (
    <View style={styles.tile}>
      {isVideo ? (
        <View accessible aria-label={`Видео ${name}`} style={styles.video}>
          <VideoIcon size={ICON.size} color={styles.icon.color} />
          {durationSeconds === null ? null : (
            <AppText variant="captionStrong" tone="secondary" style={FIGURE_SET}>
              {formatVideoDuration(durationSeconds)}
            </AppText>
          )}
        </View>
      ) : (
        <Image
          source={uri}
          contentFit="cover"
          accessible
          accessibilityLabel={`Фото ${name}`}
          style={styles.photo}
        />
      )}
      <InnerStroke color={styles.edge.color} radius={TILE_RADIUS} />
      <View style={styles.badge}>
        <RemoveBadge
          label={isVideo ? 'Убрать видео' : 'Убрать картинку'}
          isDisabled={isDisabled}
          onPress={onRemove}
        />
      </View>
    </View>
  );
}

/**
 * The ratio gives the tile its height before any picture has loaded: 380 wide makes 240 tall. Both
 * kinds of content fill it with flex.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  tile: {
    aspectRatio: 19 / 12,
    borderRadius: TILE_RADIUS,
    overflow: 'hidden',
    backgroundColor: palette.neutralFill,
  },
  photo: { flex: 1 },
  video: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: SPACE.xs },
  icon: { color: palette.textSecondary },
  edge: { color: palette.composerMediaEdge },
  badge: { position: 'absolute', top: SPACE.xs, right: SPACE.xs },
}));
