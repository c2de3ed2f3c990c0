import { useEffect } from 'react';
import { Keyboard } from 'react-native';

/** The system's back action hides the keyboard and leaves the focus where it was: the field gives it up. */
export function useBlurWithKeyboard(isFocused: boolean): void {
  useEffect(() => {
    if (!isFocused) return;
    const subscription = Keyboard.addListener('keyboardDidHide', () => Keyboard.dismiss());
    return () => subscription.remove();
  }, [isFocused]);
}
