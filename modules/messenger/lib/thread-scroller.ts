import { createRef, type RefObject } from 'react';
import type { FlatList } from 'react-native';

import type { ThreadEntry } from '@/modules/messenger/lib/chat-time';

/** So close to the newest message, the list moves along with those that arrive. */
export const FOLLOW_DISTANCE = 80;
const HIGHLIGHT_MS = 1500;
/** The rows of the last page are there by then. */
const JUMP_DELAY_MS = 120;
const RETRY_DELAY_MS = 250;
const MAX_RETRIES = 20;
/** How many pages one jump may load. */
const PAGE_BUDGET = 10;

type OlderPage<Item> = { data?: readonly Item[]; hasNextPage: boolean; isError: boolean };

/** What the thread holds now. */
type ThreadState<Item> = {
  /** The newest first. */
  entries: readonly ThreadEntry<Item>[];
  pager: {
    hasNextPage: boolean;
    isFetchNextPageError: boolean;
    fetchNextPage: () => Promise<OlderPage<Item>>;
  };
  askForOlder: () => void;
};

export type ThreadScroller<Item> = {
  listRef: RefObject<FlatList<ThreadEntry<Item>> | null>;
  /** Scrolls to the newest message and stays there until the user drags the list. */
  scrollToNewest: () => void;
  keepNewestInView: () => void;
  releaseNewest: () => void;
  /** Shows a message, wherever in the history it stands. */
  jumpTo: (messageId: string) => void;
  /** For the list's report that a row isn't laid out yet. */
  retryJump: (failure: { index: number; averageItemLength: number }) => void;
  loadOlder: () => void;
  /** After a failure, which ends the loading until the user asks again. */
  retryOlder: () => void;
  /** Told of every scroll: how far the list is from the newest message. */
  noteDistance: (distance: number) => void;
};

const NOTHING: ThreadState<never> = {
  entries: [],
  pager: {
    hasNextPage: false,
    isFetchNextPageError: false,
    fetchNextPage: async () => ({ hasNextPage: false, isError: false }),
  },
  askForOlder: () => undefined,
};

/** Scrolls the bottom-up list of a thread, in every way in which that happens. */
export function createThreadScroller<Item extends { id: string }>(
  setHighlightedId: (id: string | null) => void,
): ThreadScroller<Item> & { update: (state: ThreadState<Item>) => void } {
  const listRef = createRef<FlatList<ThreadEntry<Item>>>();
  let thread: ThreadState<Item> = NOTHING;
  let isFollowing = false;
  let distance = 0;
  let highlight: { id: string; timer: ReturnType<typeof setTimeout> } | null = null;
  let retriesLeft = 0;

  const scrollTo = (offset: number, animated: boolean) =>
    listRef.current?.scrollToOffset({ offset, animated });

  const findIndex = (messageId: string) =>
    thread.entries.findIndex(({ kind, key }) => kind === 'message' && key === messageId);

  const centre = (index: number) => {
    // The list throws at a row that it doesn't have.
    if (index < 0 || index >= thread.entries.length) return;
    listRef.current?.scrollToIndex({ index, animated: true, viewPosition: 0.5 });
  };

  const holdHighlight = (id: string) => {
    clearTimeout(highlight?.timer);
    const timer = setTimeout(() => {
      highlight = null;
      setHighlightedId(null);
    }, HIGHLIGHT_MS);
    highlight = { id, timer };
  };

  const show = (messageId: string) => {
    const index = findIndex(messageId);
    if (index < 0) return;
    isFollowing = false;
    retriesLeft = MAX_RETRIES;
    centre(index);
    setHighlightedId(messageId);
    if (highlight?.id !== messageId) holdHighlight(messageId);
  };

  const search = async (messageId: string) => {
    for (let count = 0; count < PAGE_BUDGET; count++) {
      const { data, hasNextPage, isError } = await thread.pager.fetchNextPage();
      if (!hasNextPage || isError || data?.some(({ id }) => id === messageId)) break;
    }
    setTimeout(show, JUMP_DELAY_MS, messageId);
  };

  return {
    listRef,
    update: (state) => {
      const hasNewMessage = thread.entries[0]?.key !== state.entries[0]?.key;
      thread = state;
      if (hasNewMessage && distance > 0 && distance <= FOLLOW_DISTANCE) scrollTo(0, true);
    },
    scrollToNewest: () => {
      isFollowing = true;
      scrollTo(0, true);
    },
    keepNewestInView: () => {
      if (isFollowing) scrollTo(0, false);
    },
    releaseNewest: () => {
      isFollowing = false;
    },
    jumpTo: (messageId) => {
      if (findIndex(messageId) >= 0) show(messageId);
      else if (thread.pager.hasNextPage) void search(messageId);
    },
    retryJump: ({ index, averageItemLength }) => {
      if (retriesLeft-- <= 0) return;
      scrollTo(index * averageItemLength, false);
      setTimeout(() => {
        centre(index);
        // After a long way, the message stays marked for as long as any other.
        if (highlight) holdHighlight(highlight.id);
      }, RETRY_DELAY_MS);
    },
    noteDistance: (newDistance) => {
      distance = newDistance;
    },
    loadOlder: () => {
      if (!thread.pager.isFetchNextPageError) thread.askForOlder();
    },
    retryOlder: () => thread.askForOlder(),
  };
}
