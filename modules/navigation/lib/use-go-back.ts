import { useRouter } from 'expo-router';

import { getTabRoot } from '@/modules/navigation/lib/tab-routes';
import { useActiveTabStore } from '@/modules/navigation/lib/use-active-tab-store';

/** Goes back one screen; where none lies below, to the root of the tab. */
export function useGoBack(): () => void {
  const router = useRouter();

  return () => {
    if (router.canGoBack()) router.back();
    else router.replace(getTabRoot(useActiveTabStore.getState().tab));
  };
}
