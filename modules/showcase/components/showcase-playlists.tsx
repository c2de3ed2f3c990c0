/*
 * Shows playlists as a horizontal strip of tiles that snaps from tile to tile. Each tile is a link
 * to the playlist's page, and the cover inside it carries its own play button, so a playlist can
 * be started without leaving the strip. Tile width and gap are shared by the styles and the
 * snapping.
 */
import { useRouter } from 'expo-router';
import { Pressable, View } from 'react-native';

import { PlaylistCover } from '@/modules/showcase/components/playlist-cover';
import { getPlaylistHref } from '@/modules/showcase/lib/playlist-href';
import type { ShowcasePlaylist } from '@/shared/api/generated/endpoints/showcase/showcase';
import { joinSentences } from '@/shared/lib/join-sentences';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { FadedStrip } from '@/shared/ui/faded-strip';
import {
  OVERVIEW_GUTTER,
  OVERVIEW_PRESSED_OPACITY,
  STRIP_FADE_WIDTH,
} from '@/shared/ui/overview-layout';
import { getSnapOffsets } from '@/shared/ui/snap-offsets';

const TILE_WIDTH = 148;
/**
 * The strip's style and the snap step both use this gap. Changing it in just one place would make
 * the strip stop between tiles.
 */
const TILE_GAP = SPACE.lg;

/** Everything that the editors have put together. */
export function ShowcasePlaylists({ playlists }: { playlists: readonly ShowcasePlaylist[] }) {
  const styles = useThemedStyles();
  const router = useRouter();

  // One step is a tile plus its gap: the second tile starts 148 + TILE_GAP after the first, the
  // third twice as far.
  return (
    <FadedStrip
      fadeWidth={STRIP_FADE_WIDTH}
      snapToOffsets={getSnapOffsets(playlists.length, TILE_WIDTH + TILE_GAP)}
      contentContainerStyle={styles.strip}
    >
      {playlists.map((playlist) => {
        // A missing cover is turned into null for PlaylistCover, whose prop does not accept
        // undefined. A missing description leaves out its text but is still passed to
        // joinSentences for the label.
        const { id, title, description, coverUrl } = playlist;
        return (
          <Pressable
            key={id}
            role="link"
            aria-label={joinSentences([title, description])}
            onPress={() => router.push(getPlaylistHref(id))}
            style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
          >
            <PlaylistCover
              playlist={playlist}
              coverUrl={coverUrl ?? null}
              size={TILE_WIDTH}
              radius={RADIUS.md}
            />
            <View style={styles.texts}>
              <AppText variant="contentCardTitle" numberOfLines={2} style={styles.title}>
                {title}
              </AppText>
              {description ? (
                <AppText variant="contentCardText" numberOfLines={2} style={styles.description}>
                  {description}
                </AppText>
              ) : null}
            </View>
          </Pressable>
        );
      })}
    </FadedStrip>
  );
}

/**
 * The tile's fixed width is equal to the cover's size, so titles wrap under the picture and stay
 * within two lines.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  strip: { gap: TILE_GAP, paddingHorizontal: OVERVIEW_GUTTER },
  tile: { width: TILE_WIDTH, gap: SPACE.sm },
  pressed: { opacity: OVERVIEW_PRESSED_OPACITY },
  texts: { gap: SPACE.xxs },
  title: { color: palette.contentText },
  description: { color: palette.contentMuted },
}));
