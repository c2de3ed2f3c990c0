/*
 * Draws a tinted layer with one icon over whatever its parent shows, or nothing when the mark is
 * empty.
 */
import { StyleSheet, View } from 'react-native';

import type { PlaybackMark } from '@/modules/player/lib/use-player-store';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { MediaPauseSolidIcon } from '@/shared/ui/icons/media-pause-solid-icon';
import { MediaPlaySolidIcon } from '@/shared/ui/icons/media-play-solid-icon';

type PlaybackShadeProps = { mark: PlaybackMark; radius: number; iconSize?: number };

/** Covers the picture of what is the player's turn: what a press would do to it. */
export function PlaybackShade({ mark, radius, iconSize = 14 }: PlaybackShadeProps) {
  const styles = useThemedStyles();
  if (!mark) return null;
  // Any mark other than 'playing' that passes the check above gets the play icon.
  const Icon = mark === 'playing' ? MediaPauseSolidIcon : MediaPlaySolidIcon;
  return (
    <View style={[styles.shade, { borderRadius: radius }]}>
      <Icon size={iconSize} color={styles.icon.color} />
    </View>
  );
}

/**
 * The shade takes its size from the parent it is laid over, while its corners come from the
 * caller's radius and have to match the picture's.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  shade: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.coverShade,
  },
  icon: { color: palette.onCoverShade },
}));
