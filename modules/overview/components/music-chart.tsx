/*
 * Shows ranked tracks in columns of four on a sideways strip, and starts the chart from the tapped
 * one. The chart splits the list and numbers the tracks; each row reads its own playback state
 * from the player store and hands finished texts to a plain row that knows nothing of the player.
 * Starting and marking are tied by one queue title: playChart gives it to the player, and the rows
 * look for their track under it.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { PlaybackShade } from '@/modules/player/components/playback-shade';
import { playTrackIds } from '@/modules/player/lib/player-controller';
import {
  type PlaybackMark,
  selectQueuedTrackPlayback,
  usePlayerStore,
} from '@/modules/player/lib/use-player-store';
import type { ChartTrack } from '@/shared/api/generated/endpoints/showcase/showcase';
import type { ImageRef } from '@/shared/api/image-url';
import { formatRoundedCount } from '@/shared/lib/format-count';
import { getTrackCoverKey } from '@/shared/lib/overview-format';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { CONTENT_GUTTER, SMALL_ICON, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { FadedStrip } from '@/shared/ui/faded-strip';
import { StreamsIcon } from '@/shared/ui/icons/streams-icon';
import { InnerStroke } from '@/shared/ui/inner-stroke';
import { OVERVIEW_PRESSED_OPACITY } from '@/shared/ui/overview-layout';
import { ReleaseCover } from '@/shared/ui/release-cover';
import { useStripPages } from '@/shared/ui/use-strip-pages';

/** The queue of every chart: a row knows its playing track by it. */
export const CHART_QUEUE_TITLE = 'Чарт Dorudiа';

/** Plays the whole list from one of its tracks on. */
export const playChart = (tracks: readonly ChartTrack[], startTrackId: string) =>
  void playTrackIds({
    trackIds: tracks.map(({ id }) => id),
    startTrackId,
    title: CHART_QUEUE_TITLE,
  });

/**
 * Both the splitting into columns and the numbering of rows rest on this, so they stay in step
 * when it changes.
 */
const COLUMN_ROWS = 4;
const COVER_SIZE = 40;
/**
 * Shared by the cover, the playback shade and the stroke, which lie on top of each other and must
 * have the same corners.
 */
const COVER_RADIUS = 10;

type RankedTrackRowProps = {
  /** Counts from 1. */
  rank: number;
  title: string;
  /**
   * When it is empty or missing, its line is left out and the title stands alone.
   */
  subtitle?: string | null;
  imageKey: ImageRef | null;
  /**
   * Already formatted: the row prints it as it is.
   */
  value: string;
  playback?: PlaybackMark;
  /**
   * Stands for the whole row in a screen reader, so the place, the title and the figure must all
   * be in it.
   */
  accessibilityLabel: string;
  /**
   * Without it the row isn't announced as a button and is disabled, so it never takes the pressed
   * look either.
   */
  onPress?: () => void;
};

/** A track in an order of popularity, with its figure. */
export function RankedTrackRow({
  rank,
  title,
  subtitle,
  imageKey,
  value,
  playback = null,
  accessibilityLabel,
  onPress,
}: RankedTrackRowProps) {
  const styles = useThemedStyles();

  return (
    <Pressable
      role={onPress ? 'button' : undefined}
      aria-label={accessibilityLabel}
      disabled={!onPress}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <AppText variant="contentMeta" style={[styles.muted, styles.rank]}>
        {`${rank}.`}
      </AppText>
      <View>
        <ReleaseCover imageKey={imageKey} size={COVER_SIZE} radius={COVER_RADIUS} />
        <PlaybackShade mark={playback} radius={COVER_RADIUS} />
        <InnerStroke color={styles.coverEdge.color} radius={COVER_RADIUS} />
      </View>
      <View style={styles.text}>
        <AppText variant="trackName" numberOfLines={1} style={styles.title}>
          {title}
        </AppText>
        {subtitle ? (
          <AppText variant="contentMeta" numberOfLines={1} style={styles.muted}>
            {subtitle}
          </AppText>
        ) : null}
      </View>
      <View style={styles.figure}>
        <StreamsIcon size={12} strokeWidth={SMALL_ICON.strokeWidth} color={styles.muted.color} />
        <AppText variant="contentStatSmall" style={styles.muted}>
          {value}
        </AppText>
      </View>
    </Pressable>
  );
}

type ChartRowProps = { track: ChartTrack; rank: number; onPress: () => void };

/** A row of the service's chart; it shows by itself whether the chart plays it. */
export function ChartRow({ track, rank, onPress }: ChartRowProps) {
  // Asks by queue title as well as track id, so the title must stay the one that playChart passes,
  // or the row would lose its mark.
  const playback = usePlayerStore(selectQueuedTrackPlayback(CHART_QUEUE_TITLE, track.id));
  const value = formatRoundedCount(track.totalStreams);
  // A name made of spaces only is trimmed to nothing and counts as no artist: the subtitle is
  // dropped and the label has the track name alone.
  const artist = track.mainArtist?.trim();
  // Only the spoken word depends on the state, and a paused track reads as 'Слушать'. A tap calls
  // the same onPress either way.
  const action = playback === 'playing' ? 'Пауза' : 'Слушать';
  const name = artist ? `${track.name}, ${artist}` : track.name;

  return (
    <RankedTrackRow
      rank={rank}
      title={track.name}
      subtitle={artist}
      imageKey={getTrackCoverKey(track)}
      value={value}
      playback={playback}
      accessibilityLabel={`${rank}. ${action}: ${name}, прослушиваний: ${value}`}
      onPress={onPress}
    />
  );
}

type MusicChartProps = { tracks: readonly ChartTrack[]; gutter?: number };

/** The service's chart in columns. A tap plays all of it, from that track on. */
export function MusicChart({ tracks, gutter = CONTENT_GUTTER }: MusicChartProps) {
  // Ten tracks give ceil(10 / 4) = 3 columns of 4, 4 and 2, filled from top to bottom. An empty
  // list gives no columns. No column is ever empty, so its first track can serve as its key.
  const columns = Array.from({ length: Math.ceil(tracks.length / COLUMN_ROWS) }, (_, index) =>
    tracks.slice(index * COLUMN_ROWS, (index + 1) * COLUMN_ROWS),
  );

  // The width of a column comes from here, worked out from their number and the gutter, so the
  // padding below must use the same gutter.
  const { width, gap, strip } = useStripPages(columns.length, gutter);

  // Ranks run on from column to column: the second row of the third one is 2 * 4 + 1 + 1 = 10.
  // Each row passes the full list to playChart, not just its column, so the queue reaches past the
  // column's end.
  return (
    <FadedStrip {...strip} contentContainerStyle={{ gap, paddingHorizontal: gutter }}>
      {columns.map((column, columnIndex) => (
        <View key={column[0]?.id} style={[layout.column, { width }]}>
          {column.map((track, index) => (
            <ChartRow
              key={track.id}
              track={track}
              rank={columnIndex * COLUMN_ROWS + index + 1}
              onPress={() => playChart(tracks, track.id)}
            />
          ))}
        </View>
      ))}
    </FadedStrip>
  );
}

/**
 * Holds no colours, so it needs no palette and is created once for all themes.
 */
const layout = StyleSheet.create({
  column: { gap: SPACE.lg },
});

/**
 * The least width of rank keeps the covers in line as long as the number fits into 20. The text
 * takes the width that is left, so long titles are cut short before they push the figure out.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  pressed: { opacity: OVERVIEW_PRESSED_OPACITY },
  muted: { color: palette.contentMuted },
  rank: { minWidth: 20 },
  coverEdge: { color: palette.coverEdge },
  text: { flex: 1, gap: SPACE.xxs },
  title: { color: palette.contentText },
  figure: { flexDirection: 'row', alignItems: 'center', gap: 5 },
}));
