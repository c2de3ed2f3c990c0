import { queryClient } from '@/shared/api/query-client';

/** Loads again what has failed on screen: what broke one request mostly broke others too. */
export const retryFailed = (): Promise<void> =>
  queryClient.refetchQueries(
    { type: 'active', predicate: ({ state }) => state.status === 'error' },
    { cancelRefetch: false },
  );
