import { queryClient } from '@/shared/api/query-client';

/**
 * Loads again what has failed on screen: what broke one request mostly broke others too. An answer
 * that came well but can't be read has failed for its readers alone.
 */
export const retryFailed = (): Promise<void> =>
  queryClient.refetchQueries(
    {
      type: 'active',
      predicate: ({ observers }) =>
        observers.some((observer) => observer.getCurrentResult().status === 'error'),
    },
    { cancelRefetch: false },
  );
