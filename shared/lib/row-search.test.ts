/*
 * Runs createRowSearch against a small fake list that gains one row with each page. openList hands
 * every change to the search through update, as the search requires, and its scrollTo notes the
 * index at which the row is found in the end. Timers are faked, so the time that a row stands out
 * passes at once.
 */
import { createRowSearch } from '@/shared/lib/row-search';

/** A list of that many pages with one row each; "1" is loaded. */
function openList(pageCount: number, reveal?: (key: string) => boolean) {
  const onChange = jest.fn();
  const shownAt: number[] = [];
  let keys: string[] = [];
  // An object, so that a test can change what happens during the scroll after the search has been
  // made.
  const way: { wait?: () => Promise<void> } = {};
  const search = createRowSearch({
    scrollTo: async (findIndex) => {
      await way.wait?.();
      // Asked for only after the wait, so that changes of the list on the way count.
      shownAt.push(findIndex());
    },
    onChange,
    duration: 1500,
    pageBudget: 10,
  });

  const show = (newKeys: string[], isFetchingNextPage = false, isError = false) => {
    keys = newKeys;
    search.update({
      keys,
      pages: {
        isPending: false,
        isError,
        isReloading: false,
        isFetchingNextPage,
        hasNextPage: keys.length < pageCount,
        isFetchNextPageError: false,
        fetchNextPage,
      },
      reveal,
    });
  };
  // Tells of the loading first, which keeps the search from asking again, and then of the new row.
  // That second update may make the search ask for the next page, so pages load one after another.
  const fetchNextPage = jest.fn(async () => {
    show(keys, true);
    await Promise.resolve();
    show([...keys, String(keys.length + 1)]);
  });
  // Only now, as show reads fetchNextPage, which has to be set by then.
  show(['1']);
  return { search, show, way, shownAt, onChange, fetchNextPage };
}

const readMarks = (onChange: jest.Mock) =>
  onChange.mock.calls.map(([row]) => row && `${row.key}${row.isReached ? ' reached' : ''}`);

beforeEach(() => jest.useFakeTimers());

// The budget is ten pages. Row "11" is the last within reach: one row is there at the start and
// ten more are loaded, which puts it at index 10. Row "12" would need an eleventh page.
it.each([
  ['loaded', '1', 20, 0, 0],
  ['ten pages away', '11', 20, 10, 10],
  ['eleven pages away', '12', 20, 10, null],
  ['nowhere', 'gone', 3, 2, null],
])('a row that is %s', async (_, key, pageCount, pagesLoaded, index) => {
  const { search, shownAt, onChange, fetchNextPage } = openList(pageCount);
  search.show(key);
  await jest.advanceTimersByTimeAsync(2000);
  expect(fetchNextPage).toHaveBeenCalledTimes(pagesLoaded);
  expect(shownAt).toEqual(index === null ? [] : [index]);
  expect(readMarks(onChange)).toEqual(index === null ? [] : [key, `${key} reached`, null]);
});

it('a row may move or go while the list scrolls to it', async () => {
  const { search, show, way, shownAt } = openList(1);
  way.wait = async () => show(['0', '1']);
  search.show('1');
  await jest.advanceTimersByTimeAsync(0);
  way.wait = async () => show(['0']);
  search.show('1');
  await jest.advanceTimersByTimeAsync(0);
  expect(shownAt).toEqual([1, -1]);
});

// More pages exist, but reveal answers true for "reply", so the search waits for the next update
// instead of loading.
it('a hidden row is opened before more pages are asked for', async () => {
  const { search, show, shownAt, fetchNextPage } = openList(3, (key) => key === 'reply');
  search.show('reply');
  show(['1', 'reply']);
  await jest.advanceTimersByTimeAsync(0);
  expect(shownAt).toEqual([1]);
  expect(fetchNextPage).not.toHaveBeenCalled();
});

it('a list that could not be loaded is searched once it is there', async () => {
  const { search, show, shownAt } = openList(1);
  show([], false, true);
  search.show('1');
  show(['1']);
  await jest.advanceTimersByTimeAsync(0);
  expect(shownAt).toEqual([0]);
});

it.each([
  ['its page still loads', '3'],
  ['the list scrolls to it', '1'],
])('nobody is led to a row that was given up while %s', async (_, key) => {
  const { search, way, shownAt, onChange } = openList(3);
  way.wait = () => Promise.resolve();
  search.show(key);
  search.giveUp();
  await jest.advanceTimersByTimeAsync(2000);
  // A scroll under way still ends after giving up, but finds -1, which is left out here.
  expect(shownAt.filter((index) => index >= 0)).toEqual([]);
  expect(readMarks(onChange).at(-1)).toBeNull();
});

it('a second row stands out for its whole time', async () => {
  const { search, show, onChange } = openList(1);
  show(['1', '2']);
  search.show('1');
  await jest.advanceTimersByTimeAsync(1000);
  search.show('2');
  // The first row's timer fires at 1500 ms and must not end the second row's turn, which began at
  // 1000 ms. Hence no null by 2000 ms.
  await jest.advanceTimersByTimeAsync(1000);
  expect(readMarks(onChange)).toEqual(['1', '1 reached', '2', '2 reached']);
});
