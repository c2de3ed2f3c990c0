import { useSyncExternalStore } from 'react';

export type OneShotSignal = {
  fire: () => void;
  subscribe: (listener: () => void) => () => void;
  getHasFired: () => boolean;
};

/** Something that happens once in the life of the process. Who comes late sees that it has happened. */
export function createOneShotSignal(): OneShotSignal {
  const listeners = new Set<() => void>();
  let hasFired = false;
  return {
    fire() {
      if (hasFired) return;
      hasFired = true;
      for (const listener of [...listeners]) listener();
    },
    subscribe(listener) {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },
    getHasFired: () => hasFired,
  };
}

export const useOneShotSignal = (
  subscribe: OneShotSignal['subscribe'],
  getHasFired: OneShotSignal['getHasFired'],
): boolean => useSyncExternalStore(subscribe, getHasFired, getHasFired);
