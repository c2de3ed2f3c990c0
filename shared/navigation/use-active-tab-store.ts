import { create } from 'zustand';

import { HOME_ROUTE } from '@/shared/navigation/tab-routes';

type ActiveTabStore = { tab: string; setTab: (tab: string) => void };

/** The tab focused last: where no screen lies below, going back leads to its root. */
export const useActiveTabStore = create<ActiveTabStore>((set) => ({
  tab: HOME_ROUTE,
  setTab: (tab) => set({ tab }),
}));
