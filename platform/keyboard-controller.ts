import type { ReactNode } from 'react';
import { useSharedValue } from 'react-native-reanimated';

/**
 * The browser's `react-native-keyboard-controller`: nothing to do, since the page itself ends where
 * the keyboard begins and the browser scrolls to the field.
 */
export const KeyboardProvider = ({ children }: { children: ReactNode }) => children;

type KeyboardState = { isVisible: boolean };

export const useKeyboardState = <Selected>(select: (state: KeyboardState) => Selected): Selected =>
  select({ isVisible: false });

export const useReanimatedKeyboardAnimation = () => ({
  height: useSharedValue(0),
  progress: useSharedValue(0),
});

export {
  ScrollView as KeyboardAwareScrollView,
  View as KeyboardAvoidingView,
  View as KeyboardStickyView,
} from 'react-native';
