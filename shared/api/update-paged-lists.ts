import type { InfiniteData, QueryClient, QueryKey } from '@tanstack/react-query';

import { readRecords, replaceRecords } from '@/shared/api/paged-answer';

const isPaged = (data: unknown): data is InfiniteData<unknown> =>
  Array.isArray((data as InfiniteData<unknown> | undefined)?.pages);

/**
 * Changes the records of every paged copy of a list that the cache holds, page by page. A load that
 * began before the change would bring the old records back, so it begins again.
 */
export function updatePagedLists<Item>(
  client: QueryClient,
  queryKey: QueryKey,
  list: string,
  update: (records: Item[]) => Item[],
): void {
  for (const query of client.getQueryCache().findAll({ queryKey })) {
    const { data, fetchStatus } = query.state;
    if (isPaged(data)) {
      client.setQueryData<InfiniteData<unknown>>(query.queryKey, {
        ...data,
        pages: data.pages.map((answer) =>
          replaceRecords(answer, list, update(readRecords(answer, list) as Item[])),
        ),
      });
    }
    if (fetchStatus === 'fetching') {
      void query.cancel({ revert: true });
      void client.refetchQueries({ queryKey: query.queryKey, exact: true });
    }
  }
}
