import { useNavigation, useRouter } from 'expo-router';
import { useEffect, useEffectEvent, useRef } from 'react';

/**
 * Leaves the viewer, however many ask for it; by itself as soon as there is nothing to show. What
 * lies over the viewer stays.
 */
export function useCloseViewer(hasNothingToShow: boolean): () => void {
  const navigation = useNavigation();
  const router = useRouter();
  const isClosed = useRef(false);

  const close = () => {
    if (isClosed.current) return;
    isClosed.current = true;
    if (navigation.canGoBack()) navigation.goBack();
    else router.replace('/home');
  };

  const closeEmpty = useEffectEvent(close);
  useEffect(() => {
    if (hasNothingToShow) closeEmpty();
  }, [hasNothingToShow]);

  return close;
}
