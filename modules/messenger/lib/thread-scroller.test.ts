/*
 * Checks that a jump keeps aiming at its message by id while rows shift under it. A fake list
 * reports the row as missing until `isLaidOut` is set, which drives the scroller's retry loop
 * under fake timers. Between two tries a newer entry is put in front, so the second try has to
 * look the index up again.
 */
import type { FlatList } from 'react-native';

import type { ThreadEntry } from '@/modules/messenger/lib/chat-time';
import { createThreadScroller } from '@/modules/messenger/lib/thread-scroller';

type Message = { id: string };

const toEntry = (id: string): ThreadEntry<Message> => ({
  kind: 'message',
  key: id,
  item: { id },
  isFirstInRun: true,
  isLastInRun: true,
});

it('a jump follows its message until that is laid out, wherever it has moved', async () => {
  jest.useFakeTimers();
  const scroller = createThreadScroller<Message>(jest.fn());
  const show = (...ids: string[]) =>
    scroller.update({
      entries: ids.map(toEntry),
      pager: {
        isPending: false,
        isError: false,
        isReloading: false,
        isFetchingNextPage: false,
        hasNextPage: false,
        isFetchNextPageError: false,
        fetchNextPage: () => undefined,
      },
      askForOlder: () => undefined,
    });
  let isLaidOut = false;
  // The report comes from inside the call, because the scroller looks for a missing row right
  // after `scrollToIndex` returns.
  const scrollToIndex = jest.fn(({ index }: { index: number }) => {
    if (!isLaidOut) scroller.noteMissingRow({ index, averageItemLength: 100 });
  });
  const scrollToOffset = jest.fn();
  const list = { scrollToIndex, scrollToOffset };
  scroller.listRef.current = list as unknown as FlatList<ThreadEntry<Message>>;

  show('b', 'a');
  scroller.jumpTo('a');
  // Row 1 at an average length of 100 gives the estimated offset 1 * 100 = 100.
  expect(scrollToOffset).toHaveBeenLastCalledWith({ offset: 100, animated: false });
  show('c', 'b', 'a');
  isLaidOut = true;
  // Longer than several retry delays, so a loop that failed to stop after the second try would add
  // further indexes to the list below.
  await jest.advanceTimersByTimeAsync(1000);
  expect(scrollToIndex.mock.calls.map(([{ index }]) => index)).toEqual([1, 2]);
});
