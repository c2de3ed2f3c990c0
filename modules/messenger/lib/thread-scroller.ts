import { createRef, type RefObject } from 'react';
import type { FlatList } from 'react-native';

import type { ThreadEntry } from '@/modules/messenger/lib/chat-time';
import { createRowSearch, type SearchedPages } from '@/shared/lib/row-search';

/** So close to the newest message, the list moves along with those that arrive. */
export const FOLLOW_DISTANCE = 80;
const HIGHLIGHT_MS = 1500;
const RETRY_DELAY_MS = 250;
const MAX_RETRIES = 20;
/** How many pages one jump may load. */
const PAGE_BUDGET = 10;

/** What the thread holds now. */
type ThreadState<Item> = {
  /** The newest first. */
  entries: readonly ThreadEntry<Item>[];
  pager: SearchedPages;
  askForOlder: () => void;
};

type MissingRow = { index: number; averageItemLength: number };

export type ThreadScroller<Item> = {
  listRef: RefObject<FlatList<ThreadEntry<Item>> | null>;
  /** Scrolls to the newest message and stays there until the user scrolls the list. */
  scrollToNewest: () => void;
  keepNewestInView: () => void;
  releaseNewest: () => void;
  /** Shows a message, wherever in the history it stands. */
  jumpTo: (messageId: string) => void;
  /** For the list's report that a row isn't laid out yet. */
  noteMissingRow: (row: MissingRow) => void;
  loadOlder: () => void;
  /** After a failure, which ends the loading until the user asks again. */
  retryOlder: () => void;
  /** Told of every scroll: how far the list is from the newest message. */
  noteDistance: (distance: number) => void;
};

const wait = (duration: number) => new Promise((resolve) => setTimeout(resolve, duration));

/** Scrolls the bottom-up list of a thread, in every way in which that happens. */
export function createThreadScroller<Item extends { id: string }>(
  setHighlightedId: (id: string | null) => void,
): ThreadScroller<Item> & { update: (state: ThreadState<Item>) => void } {
  const listRef = createRef<FlatList<ThreadEntry<Item>>>();
  let thread: ThreadState<Item> | null = null;
  let isFollowing = false;
  let distance = 0;
  let missingRow: MissingRow | null = null;

  const scrollTo = (offset: number, animated: boolean) =>
    listRef.current?.scrollToOffset({ offset, animated });

  const centre = async (findIndex: () => number) => {
    isFollowing = false;
    for (let tries = 0; tries <= MAX_RETRIES; tries++) {
      const index = findIndex();
      // The list throws at a row that it doesn't have.
      if (index < 0) return;
      missingRow = null;
      listRef.current?.scrollToIndex({ index, animated: true, viewPosition: 0.5 });
      const row = missingRow as MissingRow | null;
      if (!row) return;
      scrollTo(row.index * row.averageItemLength, false);
      await wait(RETRY_DELAY_MS);
    }
  };

  const search = createRowSearch({
    scrollTo: centre,
    // Marked from the first moment: on a long way the list draws more at a time.
    onChange: (row) => setHighlightedId(row && row.key),
    duration: HIGHLIGHT_MS,
    pageBudget: PAGE_BUDGET,
  });

  return {
    listRef,
    update: (state) => {
      const hasNewMessage = thread?.entries[0]?.key !== state.entries[0]?.key;
      thread = state;
      search.update({ keys: state.entries.map(({ key }) => key), pages: state.pager });
      if (hasNewMessage && distance > 0 && distance <= FOLLOW_DISTANCE) scrollTo(0, true);
    },
    scrollToNewest: () => {
      search.giveUp();
      isFollowing = true;
      scrollTo(0, true);
    },
    keepNewestInView: () => {
      if (isFollowing) scrollTo(0, false);
    },
    releaseNewest: () => {
      isFollowing = false;
    },
    jumpTo: search.show,
    noteMissingRow: (row) => {
      missingRow = row;
    },
    noteDistance: (newDistance) => {
      distance = newDistance;
    },
    loadOlder: () => {
      if (!thread?.pager.isFetchNextPageError) thread?.askForOlder();
    },
    retryOlder: () => thread?.askForOlder(),
  };
}
