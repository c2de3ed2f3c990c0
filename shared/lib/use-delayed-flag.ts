import { useEffect, useState } from 'react';

/** Turns on once `flag` has stayed on for `delay` ms, and off together with it. */
export function useDelayedFlag(flag: boolean, delay: number): boolean {
  const [hasElapsed, setHasElapsed] = useState(false);

  useEffect(() => {
    if (!flag) return;
    const timer = setTimeout(() => setHasElapsed(true), delay);
    return () => {
      clearTimeout(timer);
      setHasElapsed(false);
    };
  }, [flag, delay]);

  return flag && (hasElapsed || delay === 0);
}
