import { useRouter } from 'expo-router';

import { getTabRoot } from '@/shared/navigation/tab-routes';
import { useActiveTabStore } from '@/shared/navigation/use-active-tab-store';

/** Goes back one screen; where none lies below, to the root of the tab. */
export function useGoBack(): () => void {
  const router = useRouter();

  return () => {
    if (router.canGoBack()) router.back();
    else router.replace(getTabRoot(useActiveTabStore.getState().tab));
  };
}
