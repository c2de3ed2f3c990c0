/**
 * Everything but the unreserved characters of RFC 3986 is escaped, so a value never leaves its
 * segment. Only "." and ".." would, escaped or not: escaped twice, they name nothing on the server.
 */
function encodePathValue(value: unknown): string {
  const text = String(value);
  if (text === '.' || text === '..') return text.replaceAll('.', '%252E');
  return encodeURIComponent(text).replace(
    /[!'()*]/g,
    (sign) => `%${sign.charCodeAt(0).toString(16).toUpperCase()}`,
  );
}

/** Fills the `{placeholders}` of a path with the values, in their order. */
export function buildPath(path: string, values: readonly unknown[]): string {
  let index = 0;
  return path.replace(/{\w+}/g, () => encodePathValue(values[index++]));
}

/**
 * The query with its question mark, or an empty text. A list is one text joined by commas, except
 * under a name in `repeated`, where each item is a pair of its own.
 */
export function buildQueryString(params?: object, repeated: readonly string[] = []): string {
  const query = new URLSearchParams();
  for (const [name, value] of Object.entries(params ?? {})) {
    if (value === undefined) continue;
    const items: unknown[] = repeated.includes(name) && Array.isArray(value) ? value : [value];
    for (const item of items) query.append(name, String(item));
  }
  const text = query.toString();
  return text && `?${text}`;
}
