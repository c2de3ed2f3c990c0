/*
 * Lays out a dialog's card: a handle, content that scrolls when it is too tall, and actions that
 * stay below it. The caller owns `progress` and drives it; the card only turns it into a vertical
 * shift, so opening and closing are the same motion run in opposite directions. The background is
 * frosted glass where a blur target is at hand, and the plain content background otherwise.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { usePalette } from '@/shared/theme/appearance';
import { SPACE } from '@/shared/theme/tokens';
import { useBlurTarget } from '@/shared/ui/blur-target';
import { ContentBackground } from '@/shared/ui/content-background';
import { FrostedGlass } from '@/shared/ui/frosted-glass';
import { SheetHandle } from '@/shared/ui/sheet-handle';

/**
 * Used three times, and the uses must agree: the card pads by it, the scroller undoes that with a
 * negative margin, and the scroller's content pads by it again.
 */
const SIDE_PADDING = SPACE.lg + SPACE.xs;

type DialogSheetProps = {
  /**
   * 0 is a whole window below its place, 1 is in place.
   */
  progress: SharedValue<number>;
  children: ReactNode;
  /** Stay in place under the content, which scrolls where the window is too low for it. */
  actions: ReactNode;
};

/** The card of a dialog, which rises from below the screen. */
export function DialogSheet({ progress, children, actions }: DialogSheetProps) {
  const palette = usePalette();
  const blurTarget = useBlurTarget();
  const { bottom } = useSafeAreaInsets();
  const { height: windowHeight } = useWindowDimensions();
  // Shifts by the window's height, so the card's own height needn't be measured. In a window 800
  // high, a progress of 0.25 leaves the card 600 too low.
  const rise = useAnimatedStyle(() => ({
    transform: [{ translateY: (1 - progress.get()) * windowHeight }],
  }));

  // The bottom padding is the larger of the safe area and the side padding, not their sum, so a
  // phone without an inset still keeps a gap under the actions.
  return (
    <Animated.View
      style={[
        styles.card,
        { backgroundColor: palette.canvas, paddingBottom: Math.max(bottom, SIDE_PADDING) },
        rise,
      ]}
    >
      {blurTarget ? <FrostedGlass target={blurTarget} /> : <ContentBackground />}
      <SheetHandle />
      <ScrollView
        bounces={false}
        overScrollMode="never"
        keyboardShouldPersistTaps="handled"
        style={styles.scroller}
        contentContainerStyle={styles.content}
      >
        {children}
      </ScrollView>
      {actions}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  card: {
    flexShrink: 1,
    gap: SPACE.xl,
    paddingTop: 28,
    paddingHorizontal: SIDE_PADDING,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    overflow: 'hidden',
  },
  // As wide as the card: nothing that reaches beyond the texts is cut off.
  scroller: { flexGrow: 0, marginHorizontal: -SIDE_PADDING },
  content: { gap: SPACE.xl, paddingHorizontal: SIDE_PADDING },
});
