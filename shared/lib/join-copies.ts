/**
 * Each record once. What moved while its list was paged stands on two pages: it keeps its first place
 * and takes the content of the last copy, unless `join` says otherwise.
 */
export function joinCopies<Item extends { id: string | number }>(
  records: readonly Item[],
  join: (first: Item, later: Item) => Item = (_first, later) => later,
): Item[] {
  const joined = new Map<Item['id'], Item>();
  for (const record of records) {
    const first = joined.get(record.id);
    joined.set(record.id, first ? join(first, record) : record);
  }
  return [...joined.values()];
}
