import type { ReactNode } from 'react';

/**
 * The browser's `react-native-keyboard-controller`: nothing to do, since the page itself ends where
 * the keyboard begins and the browser scrolls to the field.
 */
export const KeyboardProvider = ({ children }: { children: ReactNode }) => children;

export { ScrollView as KeyboardAwareScrollView, View as KeyboardAvoidingView } from 'react-native';
