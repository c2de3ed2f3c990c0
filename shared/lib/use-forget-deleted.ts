import { type QueryKey, useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent } from 'react';

/**
 * Drops a deleted record from the cache, but only once its screen has gone: as long as it shows the
 * record, it would ask for it again.
 */
export function useForgetDeleted(isDeleted: boolean, queryKey: QueryKey): void {
  const queryClient = useQueryClient();
  const forget = useEffectEvent(() => {
    queryClient.removeQueries({ queryKey, type: 'inactive' });
    // Another screen may show the record still, beneath this one.
    void queryClient.invalidateQueries({ queryKey });
  });

  useEffect(() => {
    if (!isDeleted) return;
    return () => forget();
  }, [isDeleted]);
}
