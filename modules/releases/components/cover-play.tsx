/*
 * Draws a round button in the lower right corner of a cover that plays or pauses the release. A
 * press goes to the player, and the icon and label are read back from the player's store, so the
 * button keeps no playback state of its own.
 */
import { Pressable } from 'react-native';

import { playOwnRelease } from '@/modules/player/lib/player-controller';
import { tellPlayer } from '@/modules/player/lib/tell-player';
import { selectReleasePlayback, usePlayerStore } from '@/modules/player/lib/use-player-store';
import { getReleaseTitle } from '@/modules/releases/lib/release-format';
import type { Release } from '@/shared/api/generated/endpoints/release/release-records';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SPACE } from '@/shared/theme/tokens';
import { MediaPauseSolidIcon } from '@/shared/ui/icons/media-pause-solid-icon';
import { MediaPlaySolidIcon } from '@/shared/ui/icons/media-play-solid-icon';

/**
 * Half of it is the radius, so 52 gives 26 and a full circle.
 */
const SIZE = 52;

/** Plays the whole release, or pauses it wherever it was started. */
export function CoverPlay({ release }: { release: Pick<Release, 'id' | 'name'> }) {
  const styles = useThemedStyles();
  // The selector is made for this release id; any state other than 'playing' shows the play icon.
  const isPlaying = usePlayerStore(selectReleasePlayback(release.id)) === 'playing';
  const title = getReleaseTitle(release);
  const Icon = isPlaying ? MediaPauseSolidIcon : MediaPlaySolidIcon;

  // The same call is sent whether the release is playing or not, and only the label tells the two
  // apart.
  return (
    <Pressable
      role="button"
      aria-label={isPlaying ? 'Пауза' : `Слушать «${title}»`}
      hitSlop={SPACE.md}
      onPress={() => tellPlayer(playOwnRelease({ releaseId: release.id, title }))}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      <Icon size={18} color={styles.icon.color} />
    </Pressable>
  );
}

/**
 * The button is placed absolutely, so its parent must be the box of the cover. The icon entry only
 * carries a colour, which is handed over as a prop.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  button: {
    position: 'absolute',
    right: SPACE.md,
    bottom: SPACE.md,
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: SIZE / 2,
    borderColor: palette.coverShadeBorder,
    backgroundColor: palette.coverShade,
  },
  pressed: { backgroundColor: palette.floatingControlPressed },
  icon: { color: palette.onCoverShade },
}));
