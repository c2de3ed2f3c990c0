import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { View } from 'react-native';
import { useReanimatedKeyboardAnimation } from 'react-native-keyboard-controller';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';

import { SPACE } from '@/shared/theme/tokens';
import { useDockSpace } from '@/shared/ui/tab-dock';

type KeyboardBarProps = {
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/**
 * The last thing on a screen where people write: it rides on the keyboard, frame by frame, and what
 * stands above it gives way.
 */
export function KeyboardBar({ style, children }: KeyboardBarProps) {
  const dockSpace = useDockSpace();
  const { height } = useReanimatedKeyboardAnimation();
  // The library counts the keyboard's height downwards.
  const room = useAnimatedStyle(() => ({ height: Math.max(-height.get(), dockSpace) + SPACE.sm }));

  return (
    <View style={style}>
      {children}
      <Animated.View style={room} />
    </View>
  );
}
