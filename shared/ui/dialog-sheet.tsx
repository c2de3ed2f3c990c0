import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { usePalette } from '@/shared/theme/appearance';
import { SPACE } from '@/shared/theme/tokens';
import { useBlurTarget } from '@/shared/ui/blur-target';
import { ContentBackground } from '@/shared/ui/content-background';
import { FrostedGlass } from '@/shared/ui/frosted-glass';
import { SheetHandle } from '@/shared/ui/sheet-handle';

const SIDE_PADDING = SPACE.lg + SPACE.xs;

type DialogSheetProps = {
  progress: SharedValue<number>;
  children: ReactNode;
};

/** The card of a dialog, which rises from below the screen. */
export function DialogSheet({ progress, children }: DialogSheetProps) {
  const palette = usePalette();
  const blurTarget = useBlurTarget();
  const { bottom } = useSafeAreaInsets();
  const { height: windowHeight } = useWindowDimensions();
  const rise = useAnimatedStyle(() => ({
    transform: [{ translateY: (1 - progress.get()) * windowHeight }],
  }));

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
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: SPACE.xl,
    paddingTop: 28,
    paddingHorizontal: SIDE_PADDING,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    overflow: 'hidden',
  },
});
