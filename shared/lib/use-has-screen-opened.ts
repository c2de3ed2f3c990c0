/*
 * Turns true once, at the end of the opening transition or when the timer runs out, whichever
 * comes first, and doesn't go back.
 */
import { type NativeStackNavigationProp, useNavigation } from 'expo-router';
import type { ParamListBase } from 'expo-router/react-navigation';
import { useEffect, useState } from 'react';

const LONGEST_TRANSITION_MS = 1000;

/** False until the screen has slid in: what is dear to draw waits for it. */
export function useHasScreenOpened(): boolean {
  const navigation = useNavigation<NativeStackNavigationProp<ParamListBase>>();
  const [hasOpened, setHasOpened] = useState(false);

  useEffect(() => {
    const open = () => setHasOpened(true);
    // Without it, a screen for which no `transitionEnd` arrives would wait forever.
    const timer = setTimeout(open, LONGEST_TRANSITION_MS);
    const unsubscribe = navigation.addListener('transitionEnd', ({ data }) => {
      // The event also ends the way out, which must not count as opening.
      if (!data.closing) open();
    });
    return () => {
      clearTimeout(timer);
      unsubscribe();
    };
  }, [navigation]);

  return hasOpened;
}
