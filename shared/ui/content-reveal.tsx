/*
 * Runs a shared opacity from 0 to 1 after mounting and applies it to a view around the children.
 */
import { useEffect, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { CONTENT_REVEAL_MS } from '@/shared/theme/motion';

/** Fades its content in once, when it first comes on screen. */
export function ContentReveal({ children }: { children: ReactNode }) {
  // Nothing sets it back to 0, so new children appear without a fade unless the component is
  // mounted again.
  const opacity = useSharedValue(0);

  useEffect(() => {
    opacity.set(withTiming(1, { duration: CONTENT_REVEAL_MS }));
  }, [opacity]);

  const reveal = useAnimatedStyle(() => ({ opacity: opacity.get() }));

  return <Animated.View style={[styles.content, reveal]}>{children}</Animated.View>;
}

const styles = StyleSheet.create({
  content: { flex: 1 },
});
