import { queryClient } from '@/shared/api/query-client';

/** Loads again what is on screen of everything that was read under these paths; the rest when it is next shown. */
export const refreshPaths = (paths: readonly string[]): Promise<void> =>
  queryClient.invalidateQueries({
    predicate: ({ queryKey }) => paths.some((path) => String(queryKey[0]).startsWith(path)),
  });
