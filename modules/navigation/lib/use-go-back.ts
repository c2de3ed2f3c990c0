import { useRouter } from 'expo-router';

import { useActiveTabStore } from '@/modules/navigation/lib/use-active-tab-store';

/** Goes back one screen; where none lies below, to the root of the tab. */
export function useGoBack(): () => void {
  const router = useRouter();

  return () => {
    if (router.canGoBack()) router.back();
    else router.replace(`/${useActiveTabStore.getState().tab.slice(1, -1)}`);
  };
}
