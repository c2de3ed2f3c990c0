import { useRef } from 'react';

/**
 * Ignores a call while the last one runs: the second press of a double press comes before the
 * button is drawn busy. What fails shows in its mutation.
 */
export function useSingleRun<Inputs extends unknown[]>(
  run: (...inputs: Inputs) => Promise<unknown>,
): (...inputs: Inputs) => void {
  const isRunning = useRef(false);

  return (...inputs) => {
    if (isRunning.current) return;
    isRunning.current = true;
    run(...inputs)
      .catch(() => undefined)
      .finally(() => {
        isRunning.current = false;
      });
  };
}
