/** Whether a request is one that a text such as "GET /api/releases/*" names; the query is left aside. */
export function matchesRequest(
  pattern: string,
  { method, path }: { method: string; path: string },
) {
  const parts = pattern.split('*').map((part) => part.replace(/[.+?^${}()|[\]\\]/g, '\\$&'));
  return new RegExp(`^${parts.join('.*')}$`).test(`${method} ${path}`);
}
