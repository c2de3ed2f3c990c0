import type { FlatList } from 'react-native';

import type { ThreadEntry } from '@/modules/messenger/lib/chat-time';
import { createThreadScroller } from '@/modules/messenger/lib/thread-scroller';

type Message = { id: string };

const toEntry = (item: Message): ThreadEntry<Message> => ({
  kind: 'message',
  key: item.id,
  item,
  isFirstInRun: true,
  isLastInRun: true,
});

/** A thread of that many pages with one message each; the newest, "1", is loaded. */
function openThread(pageCount: number) {
  const highlight = jest.fn();
  const scroller = createThreadScroller<Message>(highlight);
  const scrollToIndex = jest.fn();
  const list = { scrollToIndex, scrollToOffset: jest.fn() };
  scroller.listRef.current = list as unknown as FlatList<ThreadEntry<Message>>;
  let loaded = 0;

  const fetchNextPage = jest.fn(async () => {
    loaded += 1;
    const messages = Array.from({ length: loaded }, (_, index) => ({ id: String(index + 1) }));
    const hasNextPage = loaded < pageCount;
    const pager = { hasNextPage, isFetchNextPageError: false, fetchNextPage };
    scroller.update({ entries: messages.map(toEntry), pager, askForOlder: () => undefined });
    return { data: messages, hasNextPage, isError: false };
  });
  void fetchNextPage();
  fetchNextPage.mockClear();
  return { scroller, scrollToIndex, highlight, fetchNextPage };
}

beforeEach(() => jest.useFakeTimers());

it.each([
  ['loaded', '1', 20, 0, 0],
  ['ten pages away', '11', 20, 10, 10],
  ['eleven pages away', '12', 20, 10, null],
  ['nowhere', 'gone', 3, 2, null],
])('a message that is %s', async (_, id, pageCount, pagesLoaded, index) => {
  const { scroller, scrollToIndex, highlight, fetchNextPage } = openThread(pageCount);
  scroller.jumpTo(id);
  await jest.advanceTimersByTimeAsync(200);

  expect(fetchNextPage).toHaveBeenCalledTimes(pagesLoaded);
  expect(scrollToIndex.mock.calls.map(([call]) => call.index)).toEqual(
    index === null ? [] : [index],
  );
  await jest.advanceTimersByTimeAsync(1500);
  expect(highlight.mock.calls.flat()).toEqual(index === null ? [] : [id, null]);
});

it('a second highlight outlives the end of the first', async () => {
  const { scroller, highlight, fetchNextPage } = openThread(2);
  await fetchNextPage();
  scroller.jumpTo('1');
  await jest.advanceTimersByTimeAsync(1000);
  scroller.jumpTo('2');
  await jest.advanceTimersByTimeAsync(1000);
  expect(highlight.mock.calls.flat()).toEqual(['1', '2']);
});
