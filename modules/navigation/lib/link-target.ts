import {
  AUTH_ROUTES,
  FOCUS_ROUTES,
  findBestScore,
  isTabStackPath,
  parseLink,
} from '@/modules/navigation/lib/incoming-path';
import { decodePercent } from '@/shared/lib/decode-percent';
import { HOME_ROUTE, TAB_ROUTES } from '@/shared/navigation/tab-routes';
import type { EditorTarget } from '@/shared/navigation/use-open-once';

/** Where the user is. */
export type Whereabouts = {
  /** The names of the open routes, from the root to the screen in front. */
  segments: readonly string[];
  address: string;
  /** The tabs in which more than their first screen is open. */
  busyTabs: readonly string[];
};

/**
 * The route that a link opens as a new screen on top, or null when there is nothing to open: its
 * address is in front already, unknown, or of the app's other half, before or after the sign-in.
 */
export function getLinkTarget(link: string, here: Whereabouts): string | null {
  const parsed = parseLink(link);
  if (!parsed) return null;
  const { segments, suffix } = parsed;
  const path = `/${segments.join('/')}${suffix}`;
  if (decodePercent(path) === decodePercent(here.address)) return null;

  const [tree, level, tab] = here.segments;
  if (tree !== '(app)') return findBestScore(AUTH_ROUTES, segments) < 0 ? null : `/(auth)${path}`;

  const isInTabs = level === '(tabs)';
  if (isTabStackPath(segments)) {
    return isInTabs ? `/(app)/(tabs)/${tab}${path}` : `/(app)/(top)${path}`;
  }
  const root = TAB_ROUTES.find(({ name }) => segments.length === 1 && name === `(${segments[0]})`);
  // Going back from the other tabs leads to the home tab, so only from there may the tab change.
  if (root && isInTabs && tab === HOME_ROUTE && !here.busyTabs.includes(root.name)) {
    return `/(app)/(tabs)/${root.name}${path}`;
  }
  return root || findBestScore(FOCUS_ROUTES, segments) >= 0 ? `/(app)/(top)${path}` : null;
}

/** The editor that a link names, if it names the one of a record. */
export function getLinkedEditor(link: string): EditorTarget | null {
  const [section, id = '', ...rest] = parseLink(link)?.segments ?? [];
  const address = [section, ...rest].join('/');
  if (address === 'release-editor' && id && id !== 'new') {
    return { pathname: '/release-editor/[id]', params: { id } };
  }
  return address === 'links/edit'
    ? { pathname: '/links/[linkId]/edit', params: { linkId: id } }
    : null;
}
