/**
 * Flattens header sources of several shapes into name and value pairs, then joins them into one
 * record, walking from the last source to the first so that a taken name shuts out the earlier
 * ones.
 */
type HeaderSource =
  | Headers
  | readonly (readonly [string, string | null | undefined])[]
  | Record<string, string | null | undefined>
  | undefined;

function toPairs(source: HeaderSource): (readonly [string, string | null | undefined])[] {
  if (!source) return [];
  if (Array.isArray(source)) return [...source];
  if (source instanceof Headers) return [...source.entries()];
  return Object.entries(source as Record<string, string | null | undefined>);
}

/** Merges header sources into one map: a later source wins, whatever the case of the name. */
export function getHeaders(sources: readonly HeaderSource[]): Record<string, string> {
  const taken = new Set<string>();
  const kept: (readonly [string, string])[][] = [];
  for (const source of [...sources].reverse()) {
    // An undefined value takes no name, so a later `X-Old: undefined` leaves the earlier `X-Old:
    // '1'` standing.
    const pairs = toPairs(source).filter(
      (pair): pair is readonly [string, string] =>
        pair[1] !== undefined && !taken.has(pair[0].toLowerCase()),
    );
    for (const [name] of pairs) taken.add(name.toLowerCase());
    kept.unshift(pairs);
  }
  return Object.fromEntries(kept.flat());
}
