import { getIncomingPath } from '@/modules/navigation/lib/incoming-path';
import { HOME_ROUTE } from '@/modules/navigation/lib/tab-routes';
import { useActiveTabStore } from '@/modules/navigation/lib/use-active-tab-store';

export function redirectSystemPath({ path, initial }: { path: string; initial: boolean }): string {
  return getIncomingPath(path, initial ? HOME_ROUTE : useActiveTabStore.getState().tab);
}
