import { useRouter, useSegments } from 'expo-router';

import { HOME_ROUTE, TAB_ROUTES } from '@/modules/navigation/lib/tab-routes';

/** Goes back one screen; where none lies below, to the root of the tab. */
export function useGoBack(): () => void {
  const router = useRouter();
  const segments = useSegments() as string[];

  return () => {
    if (router.canGoBack()) {
      router.back();
      return;
    }
    const tab = segments.find((segment) => TAB_ROUTES.some(({ name }) => name === segment));
    router.replace(`/${(tab ?? HOME_ROUTE).slice(1, -1)}`);
  };
}
