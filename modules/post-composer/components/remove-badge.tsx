/*
 * Draws a round button with an X mark, meant to be laid over other content by its parent. The
 * label is not drawn: it reaches the button only as its accessible name. What a press does and
 * when the badge is disabled are up to the caller.
 */
import { Pressable } from 'react-native';

import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SMALL_ICON } from '@/shared/theme/tokens';
import { XmarkSolidIcon } from '@/shared/ui/icons/xmark-solid-icon';
import { touchSlop } from '@/shared/ui/touch-slop';

/**
 * One number gives the width, the height, the radius (28 / 2 = 14, so the square becomes a circle)
 * and the size given to touchSlop. Change it here and they stay in step.
 */
export const BADGE_SIZE = 28;

type RemoveBadgeProps = { label: string; isDisabled: boolean; onPress: () => void };

/** Takes off what it lies over. */
export function RemoveBadge({ label, isDisabled, onPress }: RemoveBadgeProps) {
  const styles = useThemedStyles();

  return (
    <Pressable
      role="button"
      aria-label={label}
      disabled={isDisabled}
      hitSlop={touchSlop(BADGE_SIZE)}
      onPress={onPress}
      style={({ pressed }) => [styles.badge, pressed && styles.pressed]}
    >
      <XmarkSolidIcon size={SMALL_ICON.size} color={styles.icon.color} />
    </Pressable>
  );
}

const useThemedStyles = createThemedStyles((palette) => ({
  badge: {
    width: BADGE_SIZE,
    height: BADGE_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: palette.coverShadeBorder,
    borderRadius: BADGE_SIZE / 2,
    backgroundColor: palette.coverShade,
  },
  pressed: { opacity: 0.8 },
  icon: { color: palette.onMedia },
}));
