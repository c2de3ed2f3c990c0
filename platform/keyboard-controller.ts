import { type ComponentProps, createElement, type ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';

/**
 * The browser's `react-native-keyboard-controller`: nothing to do, since the page itself ends where
 * the keyboard begins and the browser scrolls to the field.
 */
export const KeyboardProvider = ({ children }: { children: ReactNode }) => children;

type KeyboardState = { isVisible: boolean; height: number };

export const useKeyboardState = <Selected>(select: (state: KeyboardState) => Selected): Selected =>
  select({ isVisible: false, height: 0 });

export const useReanimatedKeyboardAnimation = () => ({
  height: useSharedValue(0),
  progress: useSharedValue(0),
});

type KeyboardAwareScrollViewProps = ComponentProps<typeof ScrollView> & { bottomOffset?: number };

/**
 * The browser scrolls a field into view by itself. What floats over the page covers as much of it as
 * the page leaves free at its end: no keyboard takes the place of the tab bar.
 */
export const KeyboardAwareScrollView = ({
  bottomOffset = 0,
  style,
  ...props
}: KeyboardAwareScrollViewProps) => {
  const { paddingBottom } = StyleSheet.flatten(props.contentContainerStyle) ?? {};
  const room: object = { scrollPaddingBottom: Math.max(bottomOffset, Number(paddingBottom) || 0) };
  return createElement(ScrollView, { ...props, style: [style, room] });
};

export { View as KeyboardAvoidingView, View as KeyboardStickyView } from 'react-native';
