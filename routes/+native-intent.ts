import { getIncomingPath, parseLink } from '@/modules/navigation/lib/incoming-path';
import { useIncomingLinks } from '@/modules/navigation/lib/use-incoming-links';
import { HOME_ROUTE } from '@/shared/navigation/tab-routes';

/**
 * The router builds the app around the link that started it. A later one is ours to open, since the
 * router would take over an open screen or close it: it is told of none.
 */
export function redirectSystemPath({ path, initial }: { path: string; initial: boolean }): string {
  if (initial) return getIncomingPath(path, HOME_ROUTE);
  if (!parseLink(path)) return path;
  useIncomingLinks.getState().receive(path);
  return '';
}
