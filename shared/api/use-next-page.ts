import { useEffect, useRef } from 'react';

import type { PagedListState } from '@/shared/api/use-paged-list';

/** Asks for the next page; while the list loads again, as soon as that is over. */
export function useNextPage(list: PagedListState, hasRows: boolean): () => void {
  const isWanted = useRef(false);
  /** Its load runs or has failed: a reload takes the place of either. */
  const isDue = useRef(false);
  const { isReloading, hasNextPage, isFetchingNextPage, isPlaceholderData, fetchNextPage } = list;
  const canLoad = hasNextPage && !isFetchingNextPage && !isPlaceholderData;
  // Nobody can scroll to the end of pages whose records were all deleted.
  const isEmptied = !hasRows && !list.isError;

  useEffect(() => {
    if (isReloading && isDue.current) isWanted.current = !isPlaceholderData;
    isDue.current = isFetchingNextPage || list.isFetchNextPageError;
    if (isReloading || !(isWanted.current || isEmptied)) return;
    isWanted.current = false;
    if (canLoad) void fetchNextPage();
  });

  return () => {
    if (isReloading) isWanted.current = !isPlaceholderData;
    else if (canLoad) void fetchNextPage();
  };
}
