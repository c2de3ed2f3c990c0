import { useIsFocused } from 'expo-router';

import { useIsAppInFocus } from '@/shared/lib/use-is-app-in-focus';

/**
 * Whether the screen is what the user is looking at. A film that began by itself has to follow it: the
 * phone stops all films when the app is left, and starts none again.
 */
export function useIsScreenWatched(): boolean {
  const isInFocus = useIsAppInFocus();
  return useIsFocused() && isInFocus;
}
