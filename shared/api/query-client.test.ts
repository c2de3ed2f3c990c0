/*
 * Runs the app's real query client on a fake clock to check its retries, its refetching, the
 * restart of a first load and the short life of mutations. App state and network changes are made
 * by calling the listeners that the mocks recorded when the client's module registered them. All
 * tests share that one client, so each leaves its cache empty.
 */
import { QueryObserver } from '@tanstack/react-query';
import * as Network from 'expo-network';
import { AppState, type AppStateStatus } from 'react-native';

import { ApiError, createNetworkFailure } from '@/shared/api/http-client';
import { queryClient } from '@/shared/api/query-client';

// The first reading says offline, so that a later report of a connection is a change; the online
// manager passes on nothing else.
jest.mock('expo-network', () => ({
  addNetworkStateListener: jest.fn(() => ({ remove: jest.fn() })),
  getNetworkStateAsync: jest.fn(async () => ({ isConnected: false })),
}));

const setAppState = (state: AppStateStatus) =>
  jest.mocked(AppState.addEventListener).mock.calls[0]?.[1](state);
const setNetworkState = (state: Network.NetworkState) =>
  jest.mocked(Network.addNetworkStateListener).mock.calls[0]?.[0](state);

// Only a mounted client reacts to focus and connection; without this, neither would refetch
// anything.
beforeAll(() => queryClient.mount());
afterAll(() => queryClient.unmount());

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  // The tests share the key `x`, so data left behind would count as already loaded in the next
  // one.
  queryClient.clear();
  jest.useRealTimers();
});

// `retry` is asked with 0, 1 and then 2 earlier failures. The first two are below the limit of 2
// and the third is not, which makes three calls; a 404 is refused a retry at once.
it.each([
  ['404', 1, new ApiError(404, undefined, '')],
  ['503', 3, new ApiError(503, undefined, '')],
  ['no connection', 3, createNetworkFailure()],
  ['an unknown failure', 3, new Error('Unreadable')],
])('after %s has tried a query %i times', async (_, count, error) => {
  const queryFn = jest.fn().mockRejectedValue(error);
  const query = queryClient.fetchQuery({ queryKey: ['x'], queryFn });
  // Handles the rejection before the clock moves, or it would surface as an unhandled one.
  query.catch(() => undefined);
  await jest.advanceTimersByTimeAsync(60000);
  expect(queryFn).toHaveBeenCalledTimes(count);
});

it.each([
  [
    'the app comes back',
    () => {
      // Only a change of focus is reported, so the app has to leave before it can come back.
      setAppState('background');
      setAppState('active');
    },
  ],
  ['an app started offline comes online', () => setNetworkState({ isConnected: true })],
])('refetches what is older than 30 seconds when %s', async (_, comeBack) => {
  const queryFn = jest.fn().mockResolvedValue('data');
  const stopWatching = new QueryObserver(queryClient, { queryKey: ['x'], queryFn }).subscribe(
    () => {},
  );
  // An offline device still asks.
  await jest.advanceTimersByTimeAsync(29000);
  expect(queryFn).toHaveBeenCalledTimes(1);
  // At 29 seconds the data is still fresh, so coming back loads nothing. At 30 it is stale, but
  // that alone starts no load either: it takes the event from `comeBack`.
  setAppState('background');
  setAppState('active');
  await jest.advanceTimersByTimeAsync(1000);
  expect(queryFn).toHaveBeenCalledTimes(1);
  comeBack();
  await jest.advanceTimersByTimeAsync(0);
  expect(queryFn).toHaveBeenCalledTimes(2);
  stopWatching();
});

it('loads again what was being loaded for the first time when it changed', async () => {
  let title = 'old';
  const queryFn = jest.fn(async () => {
    // Read when the load starts, so a load begun before the change answers "old" even if it ends
    // later.
    const answer = title;
    await new Promise((resolve) => setTimeout(resolve, 1000));
    return answer;
  });
  const stopWatching = new QueryObserver(queryClient, { queryKey: ['x'], queryFn }).subscribe(
    () => {},
  );
  await jest.advanceTimersByTimeAsync(500);
  title = 'new';
  const reload = queryClient.invalidateQueries({ queryKey: ['x'] });
  // The load that began again at 500 ms ends at 1500. Awaiting `reload` before moving the clock
  // would hang, since the load waits for a fake timer.
  await jest.advanceTimersByTimeAsync(1000);
  await reload;
  expect(queryClient.getQueryData(['x'])).toBe('new');
  stopWatching();
});

it('soon forgets what a mutation has sent', async () => {
  const cache = queryClient.getMutationCache();
  // Built without an observer, so nothing but `gcTime` keeps it in the cache.
  const mutation = cache.build(queryClient, {
    mutationFn: async (_: { password: string }) => null,
  });
  await mutation.execute({ password: 'Password1' });
  await jest.advanceTimersByTimeAsync(1000);
  expect(cache.getAll()).toEqual([]);
});
