/*
 * Draws a small button of an icon and an optional caption, both in one colour that tells whether
 * the action is done. It holds no state: the owner passes isActive and gets the press back.
 */
import { Pressable, StyleSheet } from 'react-native';

import { usePalette } from '@/shared/theme/appearance';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import type { IconView } from '@/shared/ui/icons/icon-props';

/**
 * A least height, so the button can grow with larger text.
 */
const HEIGHT = 40;

type CommentActionProps = {
  icon: IconView;
  accessibilityLabel: string;
  /** How many have done it. */
  text?: string;
  isActive?: boolean;
  onPress?: () => void;
};

export function CommentAction({
  icon: Icon,
  accessibilityLabel,
  text,
  isActive = false,
  onPress,
}: CommentActionProps) {
  const { handwriting, contentMuted } = usePalette();
  const color = isActive ? handwriting : contentMuted;

  // Without onPress the button is disabled but still drawn, so a count stays readable where the
  // reader may not act. An empty caption is left out just like a missing one.
  return (
    <Pressable
      role="button"
      aria-label={accessibilityLabel}
      aria-selected={isActive}
      disabled={!onPress}
      hitSlop={{ left: SPACE.sm, right: SPACE.sm }}
      onPress={onPress}
      style={({ pressed }) => [styles.action, pressed && styles.pressed]}
    >
      <Icon size={16} color={color} />
      {text ? (
        <AppText variant="contentStatSmall" style={{ color }}>
          {text}
        </AppText>
      ) : null}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  action: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: HEIGHT },
  pressed: { opacity: 0.6 },
});
