/*
 * Renders one pressable line of the queue: its number or a moving wave, the title over the artist,
 * and the duration if known. It keeps no playback state of its own: the parent passes in whether
 * this is the current track and whether the player plays, and the row combines the two.
 */
import { Pressable, View } from 'react-native';

import { formatPlaybackTime } from '@/modules/player/lib/player-gestures';
import type { QueueTrack } from '@/modules/player/lib/saved-queue';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { AudioWave } from '@/shared/ui/audio-wave';
import { FocusRing, useFocusFlag } from '@/shared/ui/focus-ring';

/** How far a row reaches beyond the page's content, so that its text lines up with it. */
export const QUEUE_ROW_INSET = SPACE.lg;

type QueueTrackRowProps = {
  /**
   * A track whose durationSeconds is null shows no time at all, rather than a zero.
   */
  track: QueueTrack;
  /** Counts from 1. */
  position: number;
  /**
   * Colours the number and the title even while paused; the wave needs isPlaying as well.
   */
  isCurrent: boolean;
  /** The player plays, whatever the track. */
  isPlaying: boolean;
  /**
   * The label announces a pause for the sounding track and listening for any other, so the handler
   * has to do just that.
   */
  onPress: () => void;
};

export function QueueTrackRow({
  track,
  position,
  isCurrent,
  isPlaying,
  onPress,
}: QueueTrackRowProps) {
  const styles = useThemedStyles();
  const { isFocused, focusHandlers } = useFocusFlag();
  // With the player on track 3 and paused, row 3 shows an accented "3" and is labelled for
  // listening; once it plays, the wave replaces the number and the label offers a pause.
  const isSounding = isCurrent && isPlaying;

  // Title and artist are cut to one line each, which keeps long names from making a row taller.
  // The duration is kept in seconds but formatted from milliseconds, so 185 becomes 185000.
  return (
    <Pressable
      role="button"
      aria-label={`${isSounding ? 'Пауза' : 'Слушать'}: ${track.title}, ${track.artist}`}
      aria-selected={isCurrent}
      onPress={onPress}
      {...focusHandlers}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View style={styles.place}>
        {isSounding ? (
          <AudioWave color={styles.current.color} />
        ) : (
          <AppText variant="playerRowNumber" style={[styles.number, isCurrent && styles.current]}>
            {position}
          </AppText>
        )}
      </View>
      <View style={styles.text}>
        <AppText
          variant="playerRowTitle"
          numberOfLines={1}
          style={isCurrent ? styles.current : styles.title}
        >
          {track.title}
        </AppText>
        <AppText variant="playerRowArtist" numberOfLines={1} style={styles.meta}>
          {track.artist}
        </AppText>
      </View>
      {track.durationSeconds === null ? null : (
        <AppText variant="playerRowDuration" style={[styles.meta, styles.digits]}>
          {formatPlaybackTime(track.durationSeconds * 1000)}
        </AppText>
      )}
      {isFocused ? <FocusRing radius={RADIUS.sm} /> : null}
    </Pressable>
  );
}

/**
 * The fixed width of the place keeps titles aligned between rows and stops them from shifting when
 * the wave takes the number's place. The text column takes the remaining width, which pushes the
 * duration to the right edge.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.lg,
    marginHorizontal: -QUEUE_ROW_INSET,
    paddingHorizontal: QUEUE_ROW_INSET,
    paddingVertical: 10,
    borderRadius: RADIUS.sm,
  },
  pressed: { backgroundColor: palette.neutralFill },
  place: { width: 20, alignItems: 'center' },
  // Three digits are wider than their place.
  number: {
    marginHorizontal: -SPACE.sm,
    color: palette.playerRowIndex,
    fontVariant: ['tabular-nums'],
  },
  current: { color: palette.accentText },
  text: { flex: 1, gap: SPACE.xxs },
  title: { color: palette.playerTitle },
  meta: { color: palette.playerRowMeta },
  digits: { fontVariant: ['tabular-nums'] },
}));
