/*
 * Fills the [name] parts of a route's pathname from its params and appends the rest as a query.
 */
import type { Href } from 'expo-router';

/** The path of a deep link to a route. */
export function toHrefPath(href: Href): string {
  if (typeof href === 'string') return href;
  const { pathname, params = {} } = href;
  const encode = (name: string) => encodeURIComponent(String(params[name] ?? ''));
  const path = pathname.replace(/\[(.+?)\]/g, (_, name) => encode(name));
  // For "/chat/[id]" with id "a b" and tab 1 this leaves only tab, giving "/chat/a%20b?tab=1".
  const query = Object.keys(params)
    .filter((name) => params[name] != null && !pathname.includes(`[${name}]`))
    .map((name) => `${encodeURIComponent(name)}=${encode(name)}`);
  return query.length > 0 ? `${path}?${query.join('&')}` : path;
}
