import type { QueryKey } from '@tanstack/react-query';

/**
 * A query result with its key beside it. The members stay live views: the cache redraws a screen
 * only for the fields that the screen has read, and a copy would read them all.
 */
export function withQueryKey<Result extends object>(
  result: Result,
  queryKey: QueryKey,
): Result & { queryKey: QueryKey } {
  const view = { queryKey };
  for (const name of Object.keys(result)) {
    if (name === 'queryKey') continue;
    Object.defineProperty(view, name, {
      enumerable: true,
      get: () => result[name as keyof Result],
    });
  }
  return view as Result & { queryKey: QueryKey };
}
