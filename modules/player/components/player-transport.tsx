/*
 * Lays out the three playback buttons and connects them to the controller. A press calls a
 * controller function and hands its promise to tellPlayer; the buttons change nothing in the store
 * themselves. What they show comes back through the store, where each component selects just the
 * flags it needs.
 */
import { ActivityIndicator, Pressable, View } from 'react-native';

import {
  skipToNextTrack,
  skipToPreviousTrack,
  togglePlayback,
} from '@/modules/player/lib/player-controller';
import { tellPlayer } from '@/modules/player/lib/tell-player';
import { usePlayerStore } from '@/modules/player/lib/use-player-store';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SPACE } from '@/shared/theme/tokens';
import { FocusRing, useFocusFlag } from '@/shared/ui/focus-ring';
import type { IconView } from '@/shared/ui/icons/icon-props';
import { MediaNextSolidIcon } from '@/shared/ui/icons/media-next-solid-icon';
import { MediaPauseSolidIcon } from '@/shared/ui/icons/media-pause-solid-icon';
import { MediaPlaySolidIcon } from '@/shared/ui/icons/media-play-solid-icon';
import { MediaPreviousSolidIcon } from '@/shared/ui/icons/media-previous-solid-icon';

/**
 * Both sizes are also halved for the corner radius and the focus ring, so the buttons and their
 * rings stay round when a size changes.
 */
const SKIP_SIZE = 52;
const PLAY_SIZE = 68;

/** The previous track, play or pause, the next track. */
export function PlayerTransport() {
  const styles = useThemedStyles();
  // Only the next button depends on the queue's end; the previous one stays enabled even on the
  // first track.
  const hasNext = usePlayerStore((state) => state.hasNext);
  return (
    <View style={styles.row}>
      <SkipButton
        icon={MediaPreviousSolidIcon}
        label="Предыдущий трек"
        onPress={() => tellPlayer(skipToPreviousTrack())}
      />
      <PlayButton />
      <SkipButton
        icon={MediaNextSolidIcon}
        label="Следующий трек"
        isDisabled={!hasNext}
        onPress={() => tellPlayer(skipToNextTrack())}
      />
    </View>
  );
}

type SkipButtonProps = {
  icon: IconView;
  label: string;
  /**
   * When left out, the button is enabled.
   */
  isDisabled?: boolean;
  onPress: () => void;
};

/**
 * The icon prop is renamed with a capital letter because JSX takes a lowercase tag for a built-in
 * element. A disabled Pressable doesn't call onPress, so the handler needs no check of its own.
 */
function SkipButton({ icon: Icon, label, isDisabled = false, onPress }: SkipButtonProps) {
  const styles = useThemedStyles();
  const { isFocused, focusHandlers } = useFocusFlag();
  return (
    <Pressable
      role="button"
      aria-label={label}
      disabled={isDisabled}
      onPress={onPress}
      {...focusHandlers}
      style={({ pressed }) => [
        styles.skip,
        pressed && styles.skipPressed,
        isDisabled && styles.skipDisabled,
      ]}
    >
      <Icon size={20} color={styles.skipIcon.color} />
      {isFocused ? <FocusRing radius={SKIP_SIZE / 2} /> : null}
    </Pressable>
  );
}

/**
 * Selects the playback flags here rather than in the row, so that starting or pausing doesn't
 * redraw the skip buttons by itself.
 */
function PlayButton() {
  const styles = useThemedStyles();
  const { isFocused, focusHandlers } = useFocusFlag();
  const isPlaying = usePlayerStore((state) => state.isPlaying);
  // Buffering counts as busy only while nothing plays; with both flags set the pause icon stays. A
  // busy button can still be pressed, and togglePlayback then takes the path for a paused player.
  const isBusy = usePlayerStore((state) => state.isBuffering && !state.isPlaying);
  const { color } = styles.playIcon;

  // Later lines override earlier ones. The last two conditions can't both hold, because being busy
  // requires that isPlaying is false.
  let face = <MediaPlaySolidIcon size={22} color={color} />;
  if (isPlaying) face = <MediaPauseSolidIcon size={22} color={color} />;
  if (isBusy) face = <ActivityIndicator color={color} />;

  return (
    <Pressable
      role="button"
      aria-label={isPlaying ? 'Пауза' : 'Играть'}
      aria-busy={isBusy}
      onPress={() => tellPlayer(togglePlayback())}
      {...focusHandlers}
      style={({ pressed }) => [styles.play, pressed && styles.playPressed]}
    >
      <View style={!isPlaying && !isBusy && styles.opticallyCentred}>{face}</View>
      {isFocused ? <FocusRing radius={PLAY_SIZE / 2} /> : null}
    </Pressable>
  );
}

/**
 * The nudge of two points in opticallyCentred is applied to the play triangle alone, whose weight
 * lies to the left of its box; the pause icon and the spinner stay centred.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 20,
    marginTop: SPACE.lg,
  },
  skip: {
    width: SKIP_SIZE,
    height: SKIP_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SKIP_SIZE / 2,
  },
  skipPressed: { backgroundColor: palette.neutralFill },
  skipDisabled: { opacity: 0.25 },
  skipIcon: { color: palette.playerSkip },
  play: {
    width: PLAY_SIZE,
    height: PLAY_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: PLAY_SIZE / 2,
    backgroundColor: palette.inverseFill,
  },
  playPressed: { backgroundColor: palette.inverseFillPressed, transform: [{ scale: 0.97 }] },
  playIcon: { color: palette.inverseLabel },
  opticallyCentred: { transform: [{ translateX: 2 }] },
}));
