import { useEffect, useState } from 'react';
import { AppState } from 'react-native';

/** False in the background, and while something of the system's own lies over the app's window. */
export function useIsAppInFocus(): boolean {
  const [isActive, setIsActive] = useState(AppState.currentState === 'active');
  const [hasFocus, setHasFocus] = useState(true);

  useEffect(() => {
    const subscriptions = [
      AppState.addEventListener('change', (state) => setIsActive(state === 'active')),
      AppState.addEventListener('blur', () => setHasFocus(false)),
      AppState.addEventListener('focus', () => setHasFocus(true)),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, []);

  return isActive && hasFocus;
}
