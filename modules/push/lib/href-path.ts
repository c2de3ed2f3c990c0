interface RouteWithParams {
  pathname: string;
  params: Record<string, string | number | boolean | null | undefined>;
}

/** The path of a deep link to a route. */
export function toHrefPath(href: string | RouteWithParams): string {
  if (typeof href === 'string') return href;
  const { pathname, params } = href;
  const path = pathname.replace(/\[(.+?)\]/g, (_, name) => encodeURIComponent(params[name] ?? ''));
  const query = Object.entries(params).flatMap(([name, value]) =>
    value === undefined || value === null || pathname.includes(`[${name}]`)
      ? []
      : [`${encodeURIComponent(name)}=${encodeURIComponent(value)}`],
  );
  return query.length > 0 ? `${path}?${query.join('&')}` : path;
}
