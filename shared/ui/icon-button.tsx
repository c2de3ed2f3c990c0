/*
 * Draws a round pressable with an icon in its centre. The variant and tone pick the colours from
 * the current palette, the pressed state chooses between them, and keyboard focus adds a ring
 * around the circle.
 */
import { Pressable, StyleSheet } from 'react-native';

import { usePalette } from '@/shared/theme/appearance';
import { CONTROL_HEIGHT, ICON } from '@/shared/theme/tokens';
import { FocusRing, useFocusFlag } from '@/shared/ui/focus-ring';
import type { IconView } from '@/shared/ui/icons/icon-props';
import { touchSlop } from '@/shared/ui/touch-slop';

export const COMPACT_ICON_BUTTON_SIZE = 40;

const SIZES = { regular: CONTROL_HEIGHT, compact: COMPACT_ICON_BUTTON_SIZE };

/**
 * Names of palette colours, not the colours themselves: they are looked up at render, so they
 * follow the theme.
 */
const TONES = {
  header: 'headerIcon',
  primary: 'textPrimary',
  secondary: 'textSecondary',
  tertiary: 'textTertiary',
} as const;

type IconButtonProps = {
  icon: IconView;
  /**
   * The icon has no text, so this is the button's name for screen readers.
   */
  accessibilityLabel: string;
  variant?: 'ghost' | 'primary';
  size?: keyof typeof SIZES;
  /** The icon's colour at rest in the ghost variant. */
  tone?: keyof typeof TONES;
  iconSize?: number;
  isDisabled?: boolean;
  /**
   * Called without the press event.
   */
  onPress?: () => void;
};

export function IconButton({
  icon: Icon,
  accessibilityLabel,
  variant = 'ghost',
  size = 'regular',
  tone = 'tertiary',
  iconSize = ICON.size,
  isDisabled = false,
  onPress,
}: IconButtonProps) {
  const palette = usePalette();
  const { isFocused, focusHandlers } = useFocusFlag();
  const side = SIZES[size];

  // The primary variant ignores `tone`, and its ring takes the text colour because an accent ring
  // would blend with the accent fill.
  const look =
    variant === 'primary'
      ? {
          fill: palette.accent,
          pressedFill: palette.accentPressed,
          icon: palette.accentLabel,
          pressedIcon: palette.accentLabel,
          focusRing: palette.textPrimary,
        }
      : {
          fill: 'transparent',
          pressedFill: palette.neutralFill,
          icon: palette[TONES[tone]],
          pressedIcon: palette.textPrimary,
          focusRing: palette.accent,
        };

  return (
    <Pressable
      role="button"
      aria-label={accessibilityLabel}
      disabled={isDisabled}
      hitSlop={touchSlop(side)}
      onPress={() => onPress?.()}
      {...focusHandlers}
      style={({ pressed }) => [
        styles.circle,
        {
          width: side,
          height: side,
          borderRadius: side / 2,
          backgroundColor: pressed ? look.pressedFill : look.fill,
        },
        isDisabled && { opacity: palette.disabledOpacity },
      ]}
    >
      {({ pressed }) => (
        <>
          <Icon
            size={iconSize}
            strokeWidth={ICON.strokeWidth}
            color={pressed ? look.pressedIcon : look.icon}
          />
          {isFocused ? <FocusRing radius={side / 2} color={look.focusRing} /> : null}
        </>
      )}
    </Pressable>
  );
}

/**
 * No `overflow: 'hidden'` here: the focus ring is a child and would be cut off.
 */
const styles = StyleSheet.create({
  circle: { alignItems: 'center', justifyContent: 'center' },
});
