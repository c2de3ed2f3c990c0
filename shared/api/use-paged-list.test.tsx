/*
 * Drives `usePagedList` and `useNextPage` with a real query client against tracks held in memory.
 * `loadPage` cuts its pages from `tracks` and notes each request in `asked`. Changing `tracks`
 * alone is a change on the server that the cache doesn't know of, while `remove` changes both.
 * `openWay` holds answers back, so that a test can act between the request and its arrival.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import { patchRecords } from '@/shared/api/patch-records';
import { useNextPage } from '@/shared/api/use-next-page';
import { type PageRequest, usePagedList } from '@/shared/api/use-paged-list';

type Track = { id: number; isLiked?: boolean };

const PAGE_SIZE = 3;

let client: QueryClient;
let tracks: Track[];
let asked: string[];
/** While it is set, answers are made at once but arrive when it settles. */
let way: Promise<void> | undefined;
/** The first page that takes this way. */
let slowPage: number;

const wrapper = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={client}>{children}</QueryClientProvider>
);

/**
 * Holds back the page `from` and later ones until the returned function is called. That unsets
 * `way` first, so loads that follow the arrival aren't held as well.
 */
const openWay = (from = 1) => {
  slowPage = from;
  const { promise, resolve } = Promise.withResolvers<void>();
  way = promise;
  return async () => {
    way = undefined;
    await act(async () => resolve());
  };
};

/**
 * Pages count from 1: page 2 is `slice(3, 6)`, the tracks 4 to 6.
 */
const cut = (page: number) => tracks.slice((page - 1) * PAGE_SIZE, page * PAGE_SIZE);

/** As conversations come: the newest page first, each page with its oldest record first. */
const cutThread = (page: number) => cut(page).reverse();

function useTracks({ genre = 'all', isThread = false, reloadsAtTop = false } = {}) {
  return usePagedList({
    queryKey: ['/tracks', { genre }, 'feed'],
    list: 'tracks',
    pageSize: PAGE_SIZE,
    loadPage: async ({ page, signal }: PageRequest) => {
      asked.push(`${genre} ${page}`);
      const total = tracks.length;
      const answer = {
        data: {
          tracks: isThread ? cutThread(page) : cut(page),
          pagination: { page, pages: Math.ceil(total / PAGE_SIZE), total },
        },
      };
      if (page >= slowPage) await way;
      // Looked at after the wait, so that a load cancelled on its way fails instead of delivering
      // an old answer.
      signal.throwIfAborted();
      return answer;
    },
    // The pages [3, 2, 1] and [6, 5, 4] of a thread become 6, 5, 4, 3, 2, 1: only the pages are
    // turned round.
    select: (pages) =>
      (isThread ? pages.toReversed() : pages).flatMap((page) => page.tracks.map(({ id }) => id)),
    isOldestFirst: isThread,
    keepsRows: true,
    reloadsAtTop,
  });
}

const leave = (...ids: number[]) => {
  tracks = tracks.filter(({ id }) => !ids.includes(id));
};

const remove = (...ids: number[]) => {
  leave(...ids);
  patchRecords<Track>(client, { queryKey: ['/tracks'] }, 'tracks', (track) =>
    ids.includes(track.id) ? null : track,
  );
};

async function renderList(props = {}) {
  const view = await renderHook(useTracks, { wrapper, initialProps: props });
  await waitFor(() => expect(view.result.current.data).toBeDefined());
  return view;
}

/**
 * With `hasRows` true, a next page is loaded only when `wantNextPage` asked for it, at once or
 * after a reload.
 */
const renderScrolledList = () =>
  renderHook(
    () => {
      const list = useTracks();
      return { list, wantNextPage: useNextPage(list, true) };
    },
    { wrapper },
  );

beforeEach(() => {
  // The endless `gcTime` keeps the pages in the cache after unmounting, which the test that opens
  // the list again needs.
  client = new QueryClient({ defaultOptions: { queries: { retry: false, gcTime: Infinity } } });
  tracks = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10].map((id) => ({ id }));
  asked = [];
  way = undefined;
});

afterEach(() => client.clear());

describe('a record that moved up because others left', () => {
  // Once 2 is gone, the server's pages are 1, 3, 4 and 5, 6, 7. Page 2 alone would skip 4, which
  // has moved up to page 1. Deleted elsewhere, 2 itself stays among the held rows.
  it.each([
    ['they were deleted here', () => remove(2), [1, 3, 4, 5, 6, 7]],
    ['they were deleted elsewhere', () => leave(2), [1, 2, 3, 4, 5, 6, 7]],
    ['a whole page of them was', () => remove(1, 2, 3), [4, 5, 6, 7, 8, 9]],
  ])('is not skipped when %s', async (_, change, shown) => {
    const { result } = await renderList();
    await act(async () => change());
    await act(async () => result.current.fetchNextPage());
    await waitFor(() => expect(result.current.data).toEqual(shown));
  });

  it('keeps its place in a conversation', async () => {
    const { result } = await renderList({ isThread: true });
    await act(async () => remove(2));
    await act(async () => result.current.fetchNextPage());
    await waitFor(() => expect(result.current.data).toEqual([7, 6, 5, 4, 3, 1]));
  });
});

it('does not load earlier pages again while nothing has left them', async () => {
  const { result } = await renderList();
  // New records push the others down: page 2 now brings 3, 4, 5, so nothing is skipped and page 1
  // can rest.
  tracks = [{ id: 0 }, ...tracks];
  await act(async () => result.current.fetchNextPage());
  expect(asked).toEqual(['all 1', 'all 2']);
});

it('shows a change although a load that began before it ends after it', async () => {
  const { result } = await renderList();
  const arrive = openWay();
  await act(async () => void result.current.refetch());
  // The load under way was cut as [1, 2, 3]. Taken as it came, it would bring the deleted row
  // back.
  await act(async () => remove(1));
  await waitFor(() => expect(result.current.data).toEqual([2, 3]));
  await arrive();
  await waitFor(() => expect(result.current.isReloading).toBe(false));
  expect(result.current.data).toEqual([2, 3]);
  await act(async () => result.current.fetchNextPage());
  await waitFor(() => expect(result.current.data).toEqual([2, 3, 4, 5, 6, 7]));
});

it('loads the next page after a reload that has called its load off', async () => {
  const { result } = await renderScrolledList();
  await waitFor(() => expect(result.current.list.data).toEqual([1, 2, 3]));
  const arrive = openWay();
  await act(async () => result.current.wantNextPage());
  await waitFor(() => expect(result.current.list.isFetchingNextPage).toBe(true));
  // This cancels the running load of page 2. `useNextPage` remembers that it is due and asks again
  // after the reload.
  await act(async () => void result.current.list.refetch());
  await waitFor(() => expect(result.current.list.isReloading).toBe(true));
  await arrive();
  await waitFor(() => expect(result.current.list.data).toEqual([1, 2, 3, 4, 5, 6]));
});

it('loads no further page when it is opened again', async () => {
  const { result, unmount } = await renderScrolledList();
  await waitFor(() => expect(result.current.list.data).toEqual([1, 2, 3]));
  await act(async () => result.current.wantNextPage());
  await waitFor(() => expect(result.current.list.data).toEqual([1, 2, 3, 4, 5, 6]));
  await unmount();
  asked = [];
  await renderScrolledList();
  await waitFor(() => expect(client.isFetching()).toBe(0));
  // Both cached pages load again; a page 3 would mean that opening the list counted as scrolling.
  expect(asked).toEqual(['all 1', 'all 2']);
});

it('lets a reload end before it loads the next page', async () => {
  const { result } = await renderList();
  const arrive = openWay();
  leave(1);
  await act(async () => void result.current.refetch());
  // With `cancelRefetch: false` this call joins the running reload, so page 1 arrives and no page
  // 2 is added.
  await act(async () => void result.current.fetchNextPage());
  await arrive();
  await waitFor(() => expect(result.current.data).toEqual([2, 3, 4]));
});

it('stays as it is while it is being read, and loads again afterwards', async () => {
  const { result } = await renderList({ reloadsAtTop: true });
  const arrive = openWay();
  leave(1);
  await act(async () => void result.current.refetch());
  await waitFor(() => expect(result.current.isReloading).toBe(true));
  // Cancels the running reload and marks the list as stale, so that it loads later.
  await act(async () => result.current.setIsBeingRead!(true));
  await arrive();
  // Loads nothing either, as a list that is being read is disabled once it has data.
  await act(async () => client.invalidateQueries());
  expect(result.current.data).toEqual([1, 2, 3]);
  await act(async () => result.current.setIsBeingRead!(false));
  await waitFor(() => expect(result.current.data).toEqual([2, 3, 4]));
});

it('begins anew with its first page once further ones were read', async () => {
  // Nothing grows stale by age now, so the reload at the end can only come from `fetchNextPage`,
  // which invalidates a list that is being read.
  client.setDefaultOptions({ queries: { staleTime: Infinity } });
  const { result } = await renderList({ reloadsAtTop: true });
  await act(async () => result.current.setIsBeingRead!(true));
  tracks = [{ id: 0 }, ...tracks];
  await act(async () => void (await result.current.fetchNextPage()));
  expect(asked).toEqual(['all 1', 'all 2']);
  await act(async () => result.current.setIsBeingRead!(false));
  await waitFor(() => expect(result.current.data).toEqual([0, 1, 2]));
  // One request replaces both loaded pages, because `reloadsAtTop` sets `pages` to 1.
  expect(asked).toEqual(['all 1', 'all 2', 'all 1']);
});

// With 11 added, page 1 comes as 3, 1, 11 and shares 3 and 1 with the held 3, 2, 1, so it shows at
// once. With four added it comes as 12, 13, 14 and shares none: 11 would be missing between, so
// the old rows stay until page 2 is there.
it.each([
  ['with its first page', [11], [6, 5, 4, 3, 1, 11]],
  ['once nothing is missing between', [14, 13, 12, 11], [6, 5, 4, 3, 2, 1]],
])('a conversation that loads again shows what is new %s', async (_, added, shown) => {
  const { result } = await renderList({ isThread: true });
  await act(async () => result.current.fetchNextPage());
  leave(2);
  tracks = [...added.map((id) => ({ id })), ...tracks];
  const arrive = openWay(2);
  await act(async () => void result.current.refetch());
  await waitFor(() => {
    expect(asked).toEqual(['all 1', 'all 2', 'all 1', 'all 2']);
    expect(result.current).toMatchObject({ data: shown, isReloading: true });
  });

  await arrive();
  await waitFor(() => expect(result.current.isReloading).toBe(false));
  expect(result.current.data).toEqual([...cutThread(2), ...cutThread(1)].map(({ id }) => id));
});

it('loads what another filter brings, though its reader scrolls on meanwhile', async () => {
  const { result, rerender } = await renderList({ reloadsAtTop: true });
  const arrive = openWay();
  tracks = [{ id: 11 }];
  await rerender({ genre: 'jazz', reloadsAtTop: true });
  // The rows in view are still those of the last genre. The new key has no data yet, so its load
  // must be neither disabled nor put off.
  await act(async () => result.current.setIsBeingRead!(true));
  await arrive();
  await waitFor(() => expect(result.current.data).toEqual([11]));
});

it('shows the rows of the last filter for a moment only', async () => {
  const { result, rerender } = await renderList();
  jest.useFakeTimers();
  openWay();
  await rerender({ genre: 'jazz' });
  expect(result.current).toMatchObject({ data: [1, 2, 3], isPending: false });
  await act(async () => jest.advanceTimersByTime(2000));
  expect(result.current).toMatchObject({ data: undefined, isPending: true });
  jest.useRealTimers();
});

it('fails where the records are missing', async () => {
  const { result } = await renderHook(
    () =>
      usePagedList({
        queryKey: ['/tracks'],
        list: 'tracks',
        pageSize: PAGE_SIZE,
        // An answer without its records must become an error, not an empty list.
        loadPage: async () => ({}) as { tracks: Track[] },
        select: (pages) => pages,
      }),
    { wrapper },
  );
  await waitFor(() => expect(result.current.isError).toBe(true));
});
