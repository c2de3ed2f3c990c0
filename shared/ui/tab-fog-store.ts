import { create } from 'zustand';

type TabFogState = {
  /** How many bottom bars of focused screens stand where the tab bar's fade would lie. */
  hiders: number;
};

export const useTabFogStore = create<TabFogState>(() => ({ hiders: 0 }));

/** Counts one hider until the returned function is called. */
export function hideTabFog(): () => void {
  useTabFogStore.setState(({ hiders }) => ({ hiders: hiders + 1 }));
  return () => useTabFogStore.setState(({ hiders }) => ({ hiders: hiders - 1 }));
}
