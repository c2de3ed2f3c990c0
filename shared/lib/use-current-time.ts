import { useEffect, useState } from 'react';
import { AppState } from 'react-native';

/** The time, read again at each interval while the app is in the foreground, and at once when it returns there. */
export function useCurrentTime(intervalMs: number): Date {
  const [now, setNow] = useState(() => new Date());

  useEffect(() => {
    const readClock = () => setNow(new Date());
    const startTimer = () => setInterval(readClock, intervalMs);
    let timer = AppState.currentState === 'active' ? startTimer() : undefined;

    const subscription = AppState.addEventListener('change', (state) => {
      clearInterval(timer);
      if (state !== 'active') return;
      readClock();
      timer = startTimer();
    });
    return () => {
      subscription.remove();
      clearInterval(timer);
    };
  }, [intervalMs]);

  return now;
}
