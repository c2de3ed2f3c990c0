/*
 * Draws a link as one row of accent-coloured text and a chevron, dimmed while pressed. It holds no
 * state and leaves navigation to the caller's `onPress`.
 */
import { Pressable, StyleSheet, type PressableProps } from 'react-native';

import { usePalette } from '@/shared/theme/appearance';
import { SMALL_ICON, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { ChevronRightIcon } from '@/shared/ui/icons/chevron-right-icon';
import { OVERVIEW_PRESSED_OPACITY } from '@/shared/ui/overview-layout';
import { verticalTouchSlop } from '@/shared/ui/touch-slop';

/**
 * Given to `verticalTouchSlop` to work out `hitSlop`, which widens the pressable area without
 * moving the layout. It should follow the line height of the label's text variant.
 */
const LINE_HEIGHT = 20;

/**
 * `focusable` is optional and goes through as it is; left out, the Pressable keeps its own
 * default.
 */
type TrailingLinkProps = { label: string; onPress: () => void } & Pick<PressableProps, 'focusable'>;

/** Leads on from what stands above it. */
export function TrailingLink({ label, onPress, focusable }: TrailingLinkProps) {
  const { accentText } = usePalette();
  return (
    <Pressable
      role="link"
      focusable={focusable}
      hitSlop={verticalTouchSlop(LINE_HEIGHT)}
      onPress={onPress}
      style={({ pressed }) => [styles.link, pressed && styles.pressed]}
    >
      <AppText variant="calloutStrong" tone="accent">
        {label}
      </AppText>
      <ChevronRightIcon {...SMALL_ICON} color={accentText} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: SPACE.xxs },
  pressed: { opacity: OVERVIEW_PRESSED_OPACITY },
});
