/*
 * Lays a coloured layer over its whole parent, with a button of the same size inside that reports
 * the press; whoever draws it does the closing.
 */
import { Pressable, StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, type DerivedValue } from 'react-native-reanimated';

type OverlayScrimProps = {
  color: string;
  opacity: DerivedValue<number>;
  onPress: () => void;
};

/** Darkens the screen under an overlay and closes it when pressed. */
export function OverlayScrim({ color, opacity, onPress }: OverlayScrimProps) {
  // The shared value is read inside the animated style, so the fade runs without rendering the
  // component again.
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));

  return (
    <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor: color }, fade]}>
      <Pressable
        role="button"
        aria-label="Закрыть"
        onPress={() => onPress()}
        style={StyleSheet.absoluteFill}
      />
    </Animated.View>
  );
}
