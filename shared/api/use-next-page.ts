import { useEffect, useRef } from 'react';

import type { PagedListState } from '@/shared/api/use-paged-list';

/** Asks for the next page; while the list loads again, as soon as that is over. */
export function useNextPage(list: PagedListState, hasRows: boolean): () => void {
  const isWanted = useRef(false);
  /** It was asked for and hasn't come: a reload takes the place of its load, also of one that has failed. */
  const isDue = useRef(false);
  const { isReloading, hasNextPage, isFetchingNextPage, isPlaceholderData, fetchNextPage } = list;
  const canLoad = hasNextPage && !isFetchingNextPage && !isPlaceholderData;
  // Nobody can scroll to the end of pages whose records were all deleted.
  const isEmptied = !hasRows && !list.isError;

  const load = () => {
    isDue.current = true;
    void fetchNextPage();
  };

  useEffect(() => {
    if (isReloading && isDue.current) isWanted.current = !isPlaceholderData;
    if (!isFetchingNextPage && !list.isFetchNextPageError) isDue.current = false;
    if (isReloading || !(isWanted.current || isEmptied)) return;
    isWanted.current = false;
    if (canLoad) load();
  });

  return () => {
    if (isReloading) isWanted.current = !isPlaceholderData;
    else if (canLoad) load();
  };
}
