import {
  focusManager,
  type InvalidateOptions,
  type InvalidateQueryFilters,
  onlineManager,
  QueryClient,
  type QueryKey,
} from '@tanstack/react-query';
import * as Network from 'expo-network';
import { AppState } from 'react-native';

import { ApiError } from '@/shared/api/http-client';

const FRESH_MS = 30000;
const MAX_RETRIES = 2;
/** How long a mutation that is over outlives its screen: it may hold a password or a passport. */
const MUTATION_MEMORY_MS = 1000;

focusManager.setEventListener((reportFocus) => {
  const subscription = AppState.addEventListener('change', (state) =>
    reportFocus(state === 'active'),
  );
  return () => subscription.remove();
});

onlineManager.setEventListener((reportOnline) => {
  const report = ({ isConnected }: Network.NetworkState) => reportOnline(isConnected === true);
  const subscription = Network.addNetworkStateListener(report);
  // Only changes are reported: without a first reading, an app started offline would not notice
  // that it has come online.
  Network.getNetworkStateAsync().then(report, () => undefined);
  return () => subscription.remove();
});

const isRefusedByServer = (error: unknown) =>
  error instanceof ApiError && error.status >= 400 && error.status < 500;

class ServerDataClient extends QueryClient {
  /**
   * The library lets a first load go on, though it may have been answered before what the caller
   * knows to have changed. Here it begins again, as later ones do.
   */
  override invalidateQueries<Key extends QueryKey = QueryKey>(
    filters?: InvalidateQueryFilters<Key>,
    options?: InvalidateOptions,
  ): Promise<void> {
    for (const query of this.getQueryCache().findAll({ ...filters, fetchStatus: 'fetching' })) {
      if (query.state.data === undefined && query.isActive()) void query.cancel({ revert: true });
    }
    return super.invalidateQueries(filters, options);
  }
}

/** The one cache of server data. */
export const queryClient = new ServerDataClient({
  defaultOptions: {
    queries: {
      networkMode: 'always',
      staleTime: FRESH_MS,
      refetchOnReconnect: true,
      retry: (failureCount, error) => !isRefusedByServer(error) && failureCount < MAX_RETRIES,
    },
    mutations: { networkMode: 'always', gcTime: MUTATION_MEMORY_MS },
  },
});
