import { useEffect, useState } from 'react';
import { AppState } from 'react-native';

const MINUTE_MS = 60000;

const isNever = () => false;
const isSameDay = (one: Date, other: Date) => one.toDateString() === other.toDateString();

/**
 * The time, read again at each interval while the app is in the foreground, and at once when it returns
 * there. What is the same for the caller draws nothing anew.
 */
export function useCurrentTime(
  intervalMs: number,
  isSame: (known: Date, now: Date) => boolean = isNever,
): Date {
  const [now, setNow] = useState(() => new Date());

  useEffect(() => {
    const readClock = () =>
      setNow((known) => {
        const time = new Date();
        return isSame(known, time) ? known : time;
      });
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
  }, [intervalMs, isSame]);

  return now;
}

/** A moment of this day, for what says "today": another one once the day is over. */
export const useToday = (): Date => useCurrentTime(MINUTE_MS, isSameDay);
