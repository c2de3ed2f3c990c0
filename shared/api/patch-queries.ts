import type { Query, QueryClient, QueryFilters, QueryKey } from '@tanstack/react-query';

/** What is stale stays so: a change of one record says nothing about the others. */
export function patchQuery<Data>(
  client: QueryClient,
  query: Query,
  change: (data: Data) => Data,
): void {
  const { data, dataUpdatedAt, isInvalidated } = query.state;
  if (data === undefined) return;
  const changed = change(data as Data);
  if (changed === data) return;
  client.setQueryData(query.queryKey, changed, { updatedAt: dataUpdatedAt });
  if (isInvalidated) query.invalidate();
}

/**
 * Changes what the cache holds, and creates nothing. Where a load is under way, its answer may come
 * from before the change: it is changed as well, so the change must bear being made twice.
 */
export function patchQueries<Data>(
  client: QueryClient,
  filters: QueryFilters,
  change: (data: Data) => Data,
): void {
  const cache = client.getQueryCache();
  for (const query of cache.findAll(filters)) {
    patchQuery(client, query, change);
    if (query.state.fetchStatus === 'idle') continue;
    const stop = cache.subscribe((event) => {
      if (event.query !== query) return;
      if (event.type === 'removed') stop();
      else if (query.state.fetchStatus === 'idle') {
        stop();
        patchQuery(client, query, change);
      }
    });
  }
}

/** Holds what the server says now. A load that began before would bring back what it said then. */
export async function keepAnswer<Data>(
  client: QueryClient,
  queryKey: QueryKey,
  getAnswer: (held: Data | undefined) => Data | undefined,
): Promise<void> {
  await client.cancelQueries({ queryKey });
  client.setQueryData<Data>(queryKey, getAnswer);
}
