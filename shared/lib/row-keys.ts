/** A key for each row, unique even where a list shows one record twice. */
export function makeRowKeys<Row>(rows: readonly Row[], getKey: (row: Row) => string): string[] {
  const counts = new Map<string, number>();
  return rows.map((row) => {
    const key = getKey(row);
    const count = counts.get(key) ?? 0;
    counts.set(key, count + 1);
    return count === 0 ? key : `${key} ${count}`;
  });
}
