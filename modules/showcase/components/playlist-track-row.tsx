/*
 * Shows one track as a pressable row with its cover, name, optional version and artist. The row
 * subscribes to the player store for its own playback mark, so the parent list passes no playing
 * state down. That mark drives the shade over the cover, the colour of the name and the spoken
 * label. The press itself is handled by the parent.
 */
import { Pressable, Text, View } from 'react-native';

import { PlaybackShade } from '@/modules/player/components/playback-shade';
import { selectQueuedTrackPlayback, usePlayerStore } from '@/modules/player/lib/use-player-store';
import type { PlaylistTrack } from '@/modules/showcase/lib/showcase-schema';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { InnerStroke } from '@/shared/ui/inner-stroke';
import { OVERVIEW_PRESSED_OPACITY } from '@/shared/ui/overview-layout';
import { ReleaseCover } from '@/shared/ui/release-cover';

/**
 * Used as a minimum height, so the row can grow with larger text. At 64 the 48-point cover has 8
 * points above and below it.
 */
export const PLAYLIST_TRACK_ROW_HEIGHT = 64;

type PlaylistTrackRowProps = {
  playlist: { title: string };
  track: PlaylistTrack;
  onPress: () => void;
};

/** A track of a playlist; it shows by itself how it stands in the player. */
export function PlaylistTrackRow({ playlist, track, onPress }: PlaylistTrackRowProps) {
  const styles = useThemedStyles();
  // The track is looked up by the playlist's title together with its own id. The title must
  // therefore be the one its queue goes by, or the row will not light up.
  const playback = usePlayerStore(selectQueuedTrackPlayback(playlist.title, track.id));
  const { name, artist } = track;
  // The space and brackets are part of the value: a version "Live" gives " (Live)", and a missing
  // one gives nothing. The label and the visible name can then both append it without a check for
  // spacing.
  const version = track.version ? ` (${track.version})` : '';

  // Any playback mark recolours the name, but only "playing" turns the label into a pause, so a
  // current track that is not playing still offers to play. The version is nested inside the
  // name's text so that both share one line and are cut off together.
  return (
    <Pressable
      role="button"
      aria-label={`${playback === 'playing' ? 'Пауза' : 'Слушать'}: ${name}${version}, ${artist}`}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View>
        <ReleaseCover imageKey={track.coverKey} size={48} radius={RADIUS.xs} />
        <PlaybackShade mark={playback} radius={RADIUS.xs} iconSize={16} />
        <InnerStroke color={styles.coverEdge.color} radius={RADIUS.xs} />
      </View>
      <View style={styles.text}>
        <AppText
          variant="listTrackName"
          numberOfLines={1}
          style={playback ? styles.current : styles.name}
        >
          {name}
          {version ? <Text style={styles.muted}>{version}</Text> : null}
        </AppText>
        <AppText variant="listTrackArtist" numberOfLines={1} style={styles.muted}>
          {artist}
        </AppText>
      </View>
    </Pressable>
  );
}

const useThemedStyles = createThemedStyles((palette) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    minHeight: PLAYLIST_TRACK_ROW_HEIGHT,
  },
  pressed: { opacity: OVERVIEW_PRESSED_OPACITY },
  coverEdge: { color: palette.coverEdge },
  text: { flex: 1, gap: SPACE.xxs },
  name: { color: palette.contentText },
  current: { color: palette.handwriting },
  muted: { color: palette.contentMuted },
}));
