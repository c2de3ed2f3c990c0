/*
 * Turns a link of the web cabinet into a route of the app. The link is first cut down to a bare
 * path, which is looked up among the fixed routes and then tried against the patterns that take
 * one parameter. Null means that no screen fits, and the caller has to open the link in another
 * way.
 */
import type { Href } from 'expo-router';

import { decodePercent } from '@/shared/lib/decode-percent';
import { SITE_LINKS } from '@/shared/lib/site-links';

const FIXED_ROUTES: ReadonlyMap<string, Href> = new Map([
  ['/me', '/home'],
  ['/showcase', '/home'],
  ['/me/knowledge', '/knowledge'],
  ['/me/news', '/news'],
  ['/me/shop', '/shop'],
  ['/me/balance', '/payments'],
  ['/me/promo', '/promo'],
  ['/me/studio', '/studio'],
  ['/me/settings', '/settings'],
  ['/me/settings/notifications', '/settings/notifications'],
  ['/me/settings/public-profile', '/settings/public-profile'],
  ['/me/settings/releases', '/settings/releases'],
  ['/me/messenger', '/messenger'],
  ['/me/analytics', '/analytics'],
  ['/me/releases', '/releases'],
  ['/me/notifications', '/notifications'],
  ['/me/create-release', '/release-editor/new'],
]);

/**
 * Each pattern takes exactly one segment: '/me/releases/a/b' matches none of them.
 */
const PARAMETER_ROUTES = [
  { pattern: /^\/knowledge\/([^/]+)$/, pathname: '/knowledge/[articleId]', name: 'articleId' },
  { pattern: /^\/(?:post|ecosystem)\/([^/]+)$/, pathname: '/posts/[postId]', name: 'postId' },
  { pattern: /^\/profile\/([^/]+)$/, pathname: '/profiles/[slug]', name: 'slug' },
  { pattern: /^\/me\/releases\/([^/]+)$/, pathname: '/releases/[id]', name: 'id' },
  { pattern: /^\/me\/create-release\/([^/]+)$/, pathname: '/release-editor/[id]', name: 'id' },
] as const;

const cabinetHost = SITE_LINKS.cabinet
  .replace(/^https?:\/\//i, '')
  .replace(/[.*+?^${}()|[\]\\]/g, '\\$&');
/** The boundary after the host keeps out longer hosts that only begin like the cabinet's. */
const CABINET_ADDRESS = new RegExp(`^https?://(?:www\\.)?${cabinetHost}(?=[/?#]|$)`, 'i');

function readCabinetPath(text: string): string | null {
  const isPath = text.startsWith('/') && !text.startsWith('//');
  if (!isPath && !CABINET_ADDRESS.test(text)) return null;
  // '/me/releases/?tab=1' becomes '/me/releases'. The closing slashes go last, as they end the
  // text only once the query is off. The bare host leaves an empty text, which matches no route.
  return text
    .replace(CABINET_ADDRESS, '')
    .replace(/[?#].*$/s, '')
    .replace(/\/+$/, '');
}

/** The screen that shows what a link of the web cabinet names, or null when there is none. */
export function getAppRoute(url: string): Href | null {
  const path = readCabinetPath(url.trim());
  if (path === null) return null;
  const fixedRoute = FIXED_ROUTES.get(path);
  if (fixedRoute) return fixedRoute;
  for (const { pattern, pathname, name } of PARAMETER_ROUTES) {
    const segment = pattern.exec(path)?.[1];
    if (segment === undefined) continue;
    // Decoded only after the match, so an encoded slash stays inside its segment. A broken
    // encoding ends the search with null.
    const value = decodePercent(segment);
    return value === null ? null : ({ pathname, params: { [name]: value } } as Href);
  }
  return null;
}
