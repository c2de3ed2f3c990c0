import { type QueryKey, useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';

import { RECONNECTED_EVENT, subscribeToRealtime } from '@/shared/api/realtime-events';

/** Refetches a query when the stream tells of a change in its family, or may have missed one. */
export function useRefreshOnEvents(family: string, queryKey: QueryKey): void {
  const queryClient = useQueryClient();
  const [path] = queryKey;

  useEffect(
    () =>
      subscribeToRealtime(({ type }) => {
        if (type !== RECONNECTED_EVENT && !type.startsWith(`${family}.`)) return;
        void queryClient.invalidateQueries({ queryKey: [path] });
      }),
    [family, path, queryClient],
  );
}
