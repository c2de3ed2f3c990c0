/*
 * Wraps a blur in an animated view: the given style goes to the wrapper, and the blur just fills
 * it.
 */
import { BlurView, type BlurViewProps } from 'expo-blur';
import { StyleSheet, type ViewStyle } from 'react-native';
import Animated, { type AnimatedStyle } from 'react-native-reanimated';

export type FadingBlurProps = Omit<BlurViewProps, 'style'> & { style: AnimatedStyle<ViewStyle>[] };

/** A blur whose style may be animated. */
export const FadingBlur = ({ style, ...blur }: FadingBlurProps) => (
  <Animated.View style={style}>
    <BlurView {...blur} style={StyleSheet.absoluteFill} />
  </Animated.View>
);
