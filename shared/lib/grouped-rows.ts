/** Records under one title. */
export type RowGroup<Item> = { key: string; title: string; data: Item[] };

/** A title or a record, as a row of a long list. */
export type GroupedRow<Item> =
  | { kind: 'title'; key: string; title: string; isFirst: boolean }
  | { kind: 'record'; key: string; record: Item; isFirst: boolean; isLast: boolean };

/** Groups and their records as rows of one list: a group may hold hundreds. */
export const listGroupedRows = <Item extends { id: string | number }>(
  groups: readonly RowGroup<Item>[],
): GroupedRow<Item>[] =>
  groups.flatMap(({ key, title, data }, place) => [
    { kind: 'title', key, title, isFirst: place === 0 },
    ...data.map((record, index) => ({
      kind: 'record' as const,
      key: String(record.id),
      record,
      isFirst: index === 0,
      isLast: index === data.length - 1,
    })),
  ]);
