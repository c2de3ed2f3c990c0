import type { ReactElement, ReactNode } from 'react';
import { ActivityIndicator, FlatList, PixelRatio, StyleSheet, View } from 'react-native';

import { DayChip } from '@/modules/messenger/components/day-chip';
import type { ThreadEntry } from '@/modules/messenger/lib/chat-time';
import { FOLLOW_DISTANCE } from '@/modules/messenger/lib/thread-scroller';
import type { ThreadNavigator } from '@/modules/messenger/lib/use-thread-navigator';
import type { PagedListState } from '@/shared/api/use-paged-list';
import { useDelayedFlag } from '@/shared/lib/use-delayed-flag';
import { usePalette } from '@/shared/theme/appearance';
import { SPACE } from '@/shared/theme/tokens';
import { LoadError } from '@/shared/ui/load-error';
import { LoadMoreFooter } from '@/shared/ui/load-more-footer';

const SPINNER_DELAY_MS = 300;
/** In windows. Older messages are there before a quick reader reaches the last one. */
const LOAD_AHEAD = 2;
/**
 * Few messages at a time are drawn beyond the window, for they are dear. On the way to one far away,
 * which leads past all others, many.
 */
const DRAWING = {
  calm: { windowSize: 7, maxToRenderPerBatch: 10 },
  jumping: { windowSize: 41, maxToRenderPerBatch: 80 },
};
/** The phone holds the place even at the newest message, and would leave the next one out of sight. */
const HOLD_PLACE = {
  minIndexForVisible: 0,
  // Android compares it with its own pixels.
  autoscrollToTopThreshold: PixelRatio.getPixelSizeForLayoutSize(FOLLOW_DISTANCE),
};

/**
 * A mouse wheel scrolls without a drag; turned up, it reads back. Only browsers tell of it, so the list's
 * type doesn't know it.
 */
const releaseByWheel = (release: () => void) => ({
  onWheel: ({ deltaY }: { deltaY: number }) => {
    if (deltaY < 0) release();
  },
});

export type MessageEntry<Item> = Extract<ThreadEntry<Item>, { kind: 'message' }>;

type ChatThreadProps<Item> = {
  navigator: ThreadNavigator<Item>;
  thread: PagedListState;
  /** Shown for failures that aren't failures of a request. */
  errorFallback: string;
  emptyState: ReactNode;
  renderMessage: (entry: MessageEntry<Item>) => ReactElement;
};

/** The messages of a chat, from the newest at the bottom upwards. */
export function ChatThread<Item>({
  navigator,
  thread,
  errorFallback,
  emptyState,
  renderMessage,
}: ChatThreadProps<Item>) {
  const { accent } = usePalette();
  const isSlow = useDelayedFlag(thread.isPending, SPINNER_DELAY_MS);
  const { listRef, entries, highlightedId } = navigator;

  if (thread.isPending) {
    return (
      <View style={styles.middle}>{isSlow ? <ActivityIndicator color={accent} /> : null}</View>
    );
  }
  if (entries.length === 0) {
    return thread.isError ? (
      <View style={styles.fill}>
        <LoadError error={thread.error} fallbackMessage={errorFallback} />
      </View>
    ) : (
      <View style={styles.middle}>{emptyState}</View>
    );
  }
  return (
    <FlatList
      ref={listRef}
      inverted
      data={entries}
      keyExtractor={({ key }) => key}
      renderItem={({ item }) =>
        item.kind === 'day' ? <DayChip label={item.label} /> : renderMessage(item)
      }
      {...DRAWING[highlightedId ? 'jumping' : 'calm']}
      maintainVisibleContentPosition={HOLD_PLACE}
      onScroll={({ nativeEvent }) => navigator.noteDistance(nativeEvent.contentOffset.y)}
      onEndReached={navigator.loadOlder}
      onEndReachedThreshold={LOAD_AHEAD}
      onScrollToIndexFailed={navigator.noteMissingRow}
      onScrollBeginDrag={navigator.releaseNewest}
      {...releaseByWheel(navigator.releaseNewest)}
      onContentSizeChange={navigator.keepNewestInView}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      ListFooterComponent={
        <LoadMoreFooter
          isLoading={thread.isFetchingNextPage}
          isFailed={thread.isFetchNextPageError}
          onRetry={navigator.retryOlder}
        />
      }
      style={styles.fill}
      // The list is turned around: its content begins at the bottom.
      contentContainerStyle={styles.content}
    />
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: SPACE.xl },
  content: { paddingTop: SPACE.md, paddingBottom: SPACE.sm },
});
