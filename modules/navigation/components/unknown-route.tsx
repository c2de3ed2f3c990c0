import { type Href, usePathname, useRouter } from 'expo-router';
import { useEffect } from 'react';

import { getIncomingPath } from '@/modules/navigation/lib/incoming-path';
import { getAppRoute } from '@/shared/lib/app-routes';
import { HOME_ROUTE } from '@/shared/navigation/tab-routes';

/** The screen that a link to the web cabinet names, in the home tab as every link that starts the app. */
function getSharedRoute(link: string): Href {
  const route = getAppRoute(link) ?? '/';
  const { pathname, ...rest } = typeof route === 'string' ? { pathname: route } : route;
  return { ...rest, pathname: getIncomingPath(pathname, HOME_ROUTE) } as Href;
}

/** A link to nowhere leaves the user where they were. One to the web cabinet opens the app's own page. */
export function UnknownRoute() {
  const router = useRouter();
  const pathname = usePathname();

  useEffect(() => {
    if (router.canGoBack()) router.back();
    else router.replace(getSharedRoute(pathname));
  }, [router, pathname]);

  return null;
}
