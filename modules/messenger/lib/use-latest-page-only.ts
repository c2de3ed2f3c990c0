import { type InfiniteData, type QueryKey, useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';

import { patchQueries } from '@/shared/api/patch-queries';

/**
 * Forgets the older pages of a thread once nobody reads it any more. Whoever comes back begins at
 * its end, and would get the latest messages only after all pages had loaded again.
 */
export function useLatestPageOnly(queryKey: QueryKey): void {
  const cache = useQueryClient();

  useEffect(() => {
    const forgetOlderPages = () =>
      patchQueries<InfiniteData<unknown>>(
        cache,
        { queryKey, exact: true, type: 'inactive' },
        ({ pages, pageParams }) => ({
          pages: pages.slice(0, 1),
          pageParams: pageParams.slice(0, 1),
        }),
      );
    // The cache learns of a reader's end after all effects of the screen.
    return () => queueMicrotask(forgetOlderPages);
  }, [cache, queryKey]);
}
