import { usePathname, useRouter } from 'expo-router';
import { useEffect } from 'react';

import { getAppRoute } from '@/shared/lib/app-routes';

/** A link to nowhere leaves the user where they were. One to the web cabinet opens the app's own page. */
export function UnknownRoute() {
  const router = useRouter();
  const pathname = usePathname();

  useEffect(() => {
    if (router.canGoBack()) router.back();
    else router.replace(getAppRoute(pathname) ?? '/');
  }, [router, pathname]);

  return null;
}
