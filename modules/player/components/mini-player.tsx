/*
 * Draws a compact player bar with progress, the current track and its controls, and nothing when
 * there is no current track. The parts that change during playback subscribe to their own fields
 * of the store, so a change in one needn't redraw the others. Button presses call the player
 * controller and pass the result to `tellPlayer`; pressing the track itself opens the full player.
 */
import { useRouter } from 'expo-router';
import { ActivityIndicator, Pressable, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import {
  closePlayer,
  skipToNextTrack,
  togglePlayback,
} from '@/modules/player/lib/player-controller';
import type { QueueTrack } from '@/modules/player/lib/saved-queue';
import { tellPlayer } from '@/modules/player/lib/tell-player';
import { selectCurrentTrack, usePlayerStore } from '@/modules/player/lib/use-player-store';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { ICON, RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { CoveringPicture } from '@/shared/ui/covering-picture';
import { FocusRing, useFocusFlag } from '@/shared/ui/focus-ring';
import { COMPACT_ICON_BUTTON_SIZE, IconButton } from '@/shared/ui/icon-button';
import { MediaNextSolidIcon } from '@/shared/ui/icons/media-next-solid-icon';
import { MediaPauseSolidIcon } from '@/shared/ui/icons/media-pause-solid-icon';
import { MediaPlaySolidIcon } from '@/shared/ui/icons/media-play-solid-icon';
import { MusicNoteSolidIcon } from '@/shared/ui/icons/music-note-solid-icon';
import { XmarkSolidIcon } from '@/shared/ui/icons/xmark-solid-icon';

/**
 * Gives both the frame and the picture their size, which have to agree for the picture to fill the
 * frame.
 */
const ARTWORK_SIZE = 40;

type MiniPlayerProps = {
  /** A card over the tab bar, or the bottom edge of a screen that has none. */
  placement: 'floating' | 'screen';
};

/** The bar of the current track, wherever a queue is in the player. */
export function MiniPlayer({ placement }: MiniPlayerProps) {
  const styles = useThemedStyles();
  const { bottom } = useSafeAreaInsets();
  const track = usePlayerStore(selectCurrentTrack);
  // The hooks above must run before this return, so that their order is the same when a track
  // appears.
  if (!track) return null;

  // `placement` is also the name of a style. Only the 'screen' bar pads itself by the bottom
  // inset, as it is the one that lies at the screen's edge.
  return (
    <View
      collapsable={false}
      role="region"
      aria-label="Плеер"
      style={[styles[placement], placement === 'screen' && { paddingBottom: bottom }]}
    >
      <MiniPlayerProgress />
      <View style={styles.row}>
        <Opener track={track} />
        <PlayControl />
        <NextControl />
        <IconButton
          size="compact"
          tone="primary"
          icon={XmarkSolidIcon}
          accessibilityLabel="Закрыть плеер"
          onPress={() => tellPlayer(closePlayer())}
        />
      </View>
    </View>
  );
}

/** Follows the position alone, so that nothing else is drawn again with each report. */
function MiniPlayerProgress() {
  const styles = useThemedStyles();
  // The selector returns a plain number, so a report that leaves the share unchanged causes no
  // render. 30000 of 120000 ms gives 0.25; an unknown duration of 0 gives 0 instead of a division
  // by zero, and a position past the end stops at 1.
  const share = usePlayerStore(({ positionMs, durationMs }) =>
    durationMs > 0 ? Math.min(positionMs / durationMs, 1) : 0,
  );
  // The bar has full width and is scaled from its left edge, which `transformOrigin` in the styles
  // provides; without it the bar would grow from the middle.
  return (
    <View aria-hidden style={styles.rail}>
      <View style={[styles.played, { transform: [{ scaleX: share }] }]} />
    </View>
  );
}

function Opener({ track }: { track: QueueTrack }) {
  const styles = useThemedStyles();
  const router = useRouter();
  // The ring is drawn as the last child of the pressable, over its content, and only while it
  // holds focus.
  const { isFocused, focusHandlers } = useFocusFlag();
  // The note icon comes before the picture, so it lies underneath and fills the frame as long as
  // no picture covers it. The label joins title and artist, so a screen reader reads them as one
  // button.
  return (
    <Pressable
      role="button"
      aria-label={`${track.title}, ${track.artist}`}
      accessibilityHint="Открыть плеер"
      // Unlike a push, this opens one player for two presses.
      onPress={() => router.navigate('/player')}
      {...focusHandlers}
      style={({ pressed }) => [styles.opener, pressed && styles.pressed]}
    >
      <View style={styles.artwork}>
        <MusicNoteSolidIcon size={ICON.size} color={styles.note.color} />
        <CoveringPicture
          isCrossFaded
          imageKey={track.artworkUrl}
          size={ARTWORK_SIZE}
          fadeInMs={150}
        />
      </View>
      <View style={styles.text}>
        <AppText variant="calloutStrong" numberOfLines={1}>
          {track.title}
        </AppText>
        <AppText variant="caption" tone="tertiary" numberOfLines={1}>
          {track.artist}
        </AppText>
      </View>
      {isFocused ? <FocusRing radius={RADIUS.sm} /> : null}
    </Pressable>
  );
}

function PlayControl() {
  const styles = useThemedStyles();
  const isPlaying = usePlayerStore((state) => state.isPlaying);
  const isBuffering = usePlayerStore((state) => state.isBuffering);

  // The spinner stands in for the button only when nothing is playing yet. Buffering in the middle
  // of playback keeps the pause button, so the user can still stop it. The spinner's box is as
  // large as the compact button, so the row doesn't shift when they swap.
  if (isBuffering && !isPlaying) {
    return (
      <ActivityIndicator
        size="small"
        color={styles.played.backgroundColor}
        style={styles.control}
      />
    );
  }
  return (
    <IconButton
      size="compact"
      tone="primary"
      icon={isPlaying ? MediaPauseSolidIcon : MediaPlaySolidIcon}
      accessibilityLabel={isPlaying ? 'Пауза' : 'Играть'}
      onPress={() => tellPlayer(togglePlayback())}
    />
  );
}

function NextControl() {
  // At the end of the queue the button is disabled rather than removed, which keeps the other
  // controls in place.
  const hasNext = usePlayerStore((state) => state.hasNext);
  return (
    <IconButton
      size="compact"
      tone="primary"
      icon={MediaNextSolidIcon}
      accessibilityLabel="Следующий трек"
      isDisabled={!hasNext}
      onPress={() => tellPlayer(skipToNextTrack())}
    />
  );
}

/**
 * The `floating` and `screen` keys must match the values of `placement`, which picks the style by
 * name. `played` also lends its background colour to the buffering spinner.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  floating: {
    marginHorizontal: SPACE.md,
    marginBottom: SPACE.sm,
    borderWidth: 1,
    borderColor: palette.overlayBorder,
    borderRadius: RADIUS.lg,
    backgroundColor: palette.overlaySurface,
    overflow: 'hidden',
  },
  screen: { borderTopWidth: 1, borderTopColor: palette.divider, backgroundColor: palette.canvas },
  rail: { height: 2, backgroundColor: palette.neutralFill },
  played: { flex: 1, backgroundColor: palette.accent, transformOrigin: 'left' },
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACE.xs, padding: SPACE.xs },
  opener: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    padding: SPACE.xs,
    borderRadius: RADIUS.sm,
  },
  pressed: { backgroundColor: palette.neutralFill },
  artwork: {
    width: ARTWORK_SIZE,
    height: ARTWORK_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RADIUS.xs,
    backgroundColor: palette.neutralFill,
    overflow: 'hidden',
  },
  note: { color: palette.textTertiary },
  text: { flex: 1 },
  control: { width: COMPACT_ICON_BUTTON_SIZE, height: COMPACT_ICON_BUTTON_SIZE },
}));
