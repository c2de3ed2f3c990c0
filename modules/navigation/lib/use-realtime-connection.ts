import { useEffect } from 'react';
import { AppState } from 'react-native';

import { startRealtime, stopRealtime } from '@/shared/api/realtime-connection';

/** Keeps the event stream open while the app is in the foreground. */
export function useRealtimeConnection(): void {
  useEffect(() => {
    startRealtime();
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') startRealtime();
      else stopRealtime();
    });
    return () => {
      subscription.remove();
      stopRealtime();
    };
  }, []);
}
