/*
 * Shows a round button in two forms: a 48-point one that stands alone and a 40-point badge pinned
 * to the corner of its parent. One hook tells whether this playlist is playing and another
 * supplies the action. The playing state picks the icon, the spoken label and, for a badge, the
 * colours. Pressing hands over the playlist in either state, so the choice between playing and
 * pausing is not made here.
 */
import { Pressable } from 'react-native';

import { useIsPlaylistPlaying, usePlaylistPlayback } from '@/modules/showcase/lib/showcase-queries';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SPACE } from '@/shared/theme/tokens';
import { MediaPauseSolidIcon } from '@/shared/ui/icons/media-pause-solid-icon';
import { MediaPlaySolidIcon } from '@/shared/ui/icons/media-play-solid-icon';
import { touchSlop } from '@/shared/ui/touch-slop';

const SIZE = 48;
const BADGE_SIZE = 40;

/**
 * Only the id and title are asked for, so both a playlist from a list and one loaded with its
 * tracks fit.
 */
type PlaylistPlayProps = {
  playlist: { id: string; title: string };
  /** Stands in the corner of a cover. */
  isBadge?: boolean;
};

/** Plays a playlist, or pauses it wherever it was started. */
export function PlaylistPlay({ playlist, isBadge = false }: PlaylistPlayProps) {
  const styles = useThemedStyles();
  const isPlaying = useIsPlaylistPlaying(playlist);
  const play = usePlaylistPlayback();
  const Icon = isPlaying ? MediaPauseSolidIcon : MediaPlaySolidIcon;
  // A badge is quiet, in shade colours, until its playlist plays; then it takes the accent fill.
  // The large button is accented in both states.
  const isQuiet = isBadge && !isPlaying;

  // Later styles override earlier ones, so badge must follow button to shrink it from 48 to 40,
  // and quiet must follow badge to replace its accent border. The pressed badge only fades, which
  // works over both the quiet and the accent fill, while the large button changes its colour. The
  // smaller badge also widens its touch area through touchSlop.
  return (
    <Pressable
      role="button"
      aria-label={`${isPlaying ? 'Пауза' : 'Слушать плейлист'}: ${playlist.title}`}
      hitSlop={isBadge ? touchSlop(BADGE_SIZE) : undefined}
      onPress={() => play(playlist)}
      style={({ pressed }) => [
        styles.button,
        isBadge && styles.badge,
        isQuiet && styles.quiet,
        pressed && (isBadge ? styles.pressedBadge : styles.pressed),
      ]}
    >
      <Icon size={isBadge ? 16 : 18} color={(isQuiet ? styles.quietIcon : styles.icon).color} />
    </Pressable>
  );
}

/**
 * The radius of 24 is inherited by the badge, where it is more than half of 40, so the badge is
 * still a full circle.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  button: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIZE / 2,
    backgroundColor: palette.accent,
  },
  pressed: { backgroundColor: palette.accentPressed },
  badge: {
    position: 'absolute',
    right: SPACE.sm,
    bottom: SPACE.sm,
    width: BADGE_SIZE,
    height: BADGE_SIZE,
    borderWidth: 1,
    borderColor: palette.accent,
  },
  quiet: { borderColor: palette.coverShadeBorder, backgroundColor: palette.coverShade },
  pressedBadge: { opacity: 0.85 },
  icon: { color: palette.accentLabel },
  quietIcon: { color: palette.onCoverShade },
}));
