/*
 * Joins two sources, the app's state and the window's focus events; either one alone is enough to
 * make the answer false.
 */
import { useEffect, useState, useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

function subscribeToState(onChange: () => void): () => void {
  const subscription = AppState.addEventListener('change', onChange);
  return () => subscription.remove();
}

const getIsActive = () => AppState.currentState === 'active';

/** False in the background, and while something of the system's own lies over the app's window. */
export function useIsAppInFocus(): boolean {
  const isActive = useSyncExternalStore(subscribeToState, getIsActive);
  // Focus is told by events alone, so it is taken as given until a `blur` comes. Where the
  // platform sends none, the state decides.
  const [hasFocus, setHasFocus] = useState(true);

  useEffect(() => {
    const subscriptions = [
      AppState.addEventListener('blur', () => setHasFocus(false)),
      AppState.addEventListener('focus', () => setHasFocus(true)),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, []);

  return isActive && hasFocus;
}
