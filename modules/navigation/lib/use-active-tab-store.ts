import { create } from 'zustand';

import { HOME_ROUTE } from '@/modules/navigation/lib/tab-routes';

type ActiveTabStore = { tab: string; setTab: (tab: string) => void };

/** The tab focused last: a link that arrives while the app runs opens inside it. */
export const useActiveTabStore = create<ActiveTabStore>((set) => ({
  tab: HOME_ROUTE,
  setTab: (tab) => set({ tab }),
}));
