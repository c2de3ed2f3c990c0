import { type ComponentProps, createElement, type ReactNode } from 'react';
import { ScrollView } from 'react-native';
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

/** The browser scrolls a field into view by itself; buttons may float over the end of the page. */
export const KeyboardAwareScrollView = ({
  bottomOffset,
  style,
  ...props
}: KeyboardAwareScrollViewProps) => {
  const room: object = { scrollPaddingBottom: bottomOffset };
  return createElement(ScrollView, { ...props, style: [style, room] });
};

export { View as KeyboardAvoidingView, View as KeyboardStickyView } from 'react-native';
