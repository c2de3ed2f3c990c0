import type { InfiniteData, QueryClient, QueryFilters } from '@tanstack/react-query';

import { readRecords, replaceRecords } from '@/shared/api/paged-answer';
import { patchQueries } from '@/shared/api/patch-queries';

const isPaged = (data: unknown): data is InfiniteData<unknown> =>
  Array.isArray((data as InfiniteData<unknown> | undefined)?.pages);

/** The records of all lists that the cache holds under these keys. */
export const listCachedRecords = <Item>(
  client: QueryClient,
  filters: QueryFilters,
  list: string,
): Item[] =>
  client.getQueriesData(filters).flatMap(([, data]) => {
    if (Array.isArray(data)) return data as Item[];
    return isPaged(data) ? data.pages.flatMap((answer) => readRecords(answer, list) as Item[]) : [];
  });

/**
 * Changes records in all lists that the cache holds under these keys, paged or whole; null takes one
 * out. Where a load is under way, what it brings is changed as well.
 */
export function patchRecords<Item>(
  client: QueryClient,
  filters: QueryFilters,
  list: string,
  change: (record: Item) => Item | null,
): void {
  const changeAll = (records: Item[]): Item[] => {
    const changed = records.map(change);
    return changed.every((record, index) => record === records[index])
      ? records
      : changed.filter((record) => record !== null);
  };
  const changePage = (answer: unknown) => {
    const records = readRecords(answer, list) as Item[];
    const changed = changeAll(records);
    return changed === records ? answer : replaceRecords(answer, list, changed);
  };

  patchQueries<unknown>(client, filters, (data) => {
    if (Array.isArray(data)) return changeAll(data);
    if (!isPaged(data)) return data;
    const pages = data.pages.map(changePage);
    return pages.every((page, index) => page === data.pages[index]) ? data : { ...data, pages };
  });
}
