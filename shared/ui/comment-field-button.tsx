/*
 * Draws an icon in a fixed box without a fill of its own, so opacity is the only sign of being
 * pressed or disabled.
 */
import { Pressable, StyleSheet } from 'react-native';

import { usePalette } from '@/shared/theme/appearance';
import { LARGE_CONTROL_HEIGHT } from '@/shared/theme/tokens';
import type { IconView } from '@/shared/ui/icons/icon-props';

type CommentFieldButtonProps = {
  icon: IconView;
  accessibilityLabel: string;
  isDisabled?: boolean;
  onPress?: () => void;
};

/** The borderless button at the edge of a composer's field. */
export function CommentFieldButton({
  icon: Icon,
  accessibilityLabel,
  isDisabled = false,
  onPress,
}: CommentFieldButtonProps) {
  const palette = usePalette();

  return (
    <Pressable
      role="button"
      aria-label={accessibilityLabel}
      disabled={isDisabled}
      onPress={() => onPress?.()}
      style={({ pressed }) => [
        styles.box,
        pressed && styles.pressed,
        isDisabled && { opacity: palette.disabledOpacity },
      ]}
    >
      <Icon size={18} color={palette.contentMuted} />
    </Pressable>
  );
}

/**
 * The box is far wider than its icon of 18, which leaves room for the finger. The disabled opacity
 * follows `pressed` in the style list and replaces it when both apply.
 */
const styles = StyleSheet.create({
  box: {
    width: 52,
    height: LARGE_CONTROL_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
  },
  pressed: { opacity: 0.6 },
});
