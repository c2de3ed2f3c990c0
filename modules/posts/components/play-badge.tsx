/*
 * Draws a play icon centred in a circle. The radius is half of `size`, so 48 gives 24. The 'media'
 * tone changes only the background, and wins because its style comes after `badge`.
 */
import { View } from 'react-native';

import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { PlayIcon } from '@/shared/ui/icons/play-icon';

type PlayBadgeProps = {
  /**
   * Diameter of the circle. The icon doesn't scale with it: it stays at 18 unless `iconSize` is
   * passed.
   */
  size: number;
  iconSize?: number;
  /** "media" over a picture. */
  tone?: 'plain' | 'media';
};

/** Says that a still picture is a film. */
export function PlayBadge({ size, iconSize = 18, tone = 'plain' }: PlayBadgeProps) {
  const styles = useThemedStyles();
  return (
    <View
      style={[
        styles.badge,
        tone === 'media' && styles.overMedia,
        { width: size, height: size, borderRadius: size / 2 },
      ]}
    >
      <PlayIcon size={iconSize} color={styles.icon.color} />
    </View>
  );
}

const useThemedStyles = createThemedStyles((palette) => ({
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.overlaySurface,
  },
  overMedia: { backgroundColor: palette.mediaBadge },
  icon: { color: palette.onMedia },
}));
