import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import { hashKey } from '@tanstack/react-query';
import { type ReactElement, type ReactNode, type RefObject, useEffect, useRef } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useKeyboardState } from 'react-native-keyboard-controller';

import { useNextPage } from '@/shared/api/use-next-page';
import type { PagedListState } from '@/shared/api/use-paged-list';
import { makeRowKeys } from '@/shared/lib/row-keys';
import { useDelayedFlag } from '@/shared/lib/use-delayed-flag';
import { SPACE } from '@/shared/theme/tokens';
import { useBottomInset } from '@/shared/ui/bottom-inset';
import { ContentReveal } from '@/shared/ui/content-reveal';
import { useHeaderInset } from '@/shared/ui/header-inset';
import { LoadError } from '@/shared/ui/load-error';
import { LoadMoreFooter } from '@/shared/ui/load-more-footer';
import { PullRefreshControl } from '@/shared/ui/pull-refresh-control';
import { RowBoundary } from '@/shared/ui/row-boundary';

const WAITING_DELAY_MS = 300;
/** How far beyond the window rows are drawn. */
const DRAW_DISTANCE = 500;
/** How long a list may grow to the length of the one whose place it takes. */
const OFFSET_WAIT_MS = 1000;

type PagedListProps<Row> = {
  list: PagedListState;
  /** What is drawn of the list's data: its records, or headings and records. */
  rows: readonly Row[] | undefined;
  getKey: (row: Row) => string;
  renderRow: (row: Row) => ReactElement;
  /** Scrolls with the rows and outlives all states, so that a search field in it keeps its focus. */
  header?: ReactElement;
  /** Shown while the first rows load, unless they come within a moment. */
  waiting: ReactNode;
  /** The length of that moment in milliseconds. */
  waitingDelay?: number;
  empty: ReactNode;
  /** Shown for failures that aren't failures of a request. */
  errorMessage: string;
  /** The indicator turns until the returned promise settles. Left out: the list loads again. */
  onRefresh?: () => unknown;
  /** Follows the last row of the last page. */
  end?: ReactElement;
  /** Rows of another order are on their way, to take the place of these. */
  isDimmed?: boolean;
  gutter?: number;
  rowGap?: number;
  topSpace?: number;
  endSpace?: number;
  /** A field to write in stands below the list, and keeps it clear of the tab bar and the keyboard. */
  isAboveField?: boolean;
  scroller?: RefObject<FlashListRef<Row> | null>;
  /** Shared by lists that take turns under one header: each begins where the last one stood. */
  sharedOffset?: RefObject<number>;
} & Pick<
  FlashListProps<Row>,
  'getItemType' | 'onScroll' | 'scrollEventThrottle' | 'viewabilityConfigCallbackPairs'
>;

/** The one view of a list that comes in pages. */
export function PagedList<Row>({
  list,
  rows = [],
  getKey,
  renderRow,
  header,
  waiting,
  waitingDelay,
  empty,
  errorMessage,
  onRefresh,
  end,
  isDimmed = false,
  gutter = 0,
  rowGap = 0,
  topSpace = 0,
  endSpace = SPACE.lg,
  isAboveField = false,
  scroller,
  sharedOffset,
  onScroll,
  ...listProps
}: PagedListProps<Row>) {
  const ownScroller = useRef<FlashListRef<Row>>(null);
  const ref = scroller ?? ownScroller;
  const headerInset = useHeaderInset();
  const screenInset = useBottomInset();
  const bottomInset = isAboveField ? 0 : screenInset;
  const wantNextPage = useNextPage(list, rows.length > 0);
  const keys = makeRowKeys(rows, getKey);
  const hasRows = rows.length > 0;

  useBeginAtTop(hashKey(list.queryKey), ref);
  const reachOffset = useSharedOffset(sharedOffset, ref);

  const view = (
    <FlashList
      ref={ref}
      data={rows}
      keyExtractor={(_, index) => keys[index] ?? ''}
      // The list gives the views of rows that left the window to others: what a row remembers must
      // not go with them.
      renderItem={({ item }) => (
        <View key={getKey(item)} style={{ paddingHorizontal: gutter, paddingBottom: rowGap }}>
          <RowBoundary row={item}>{renderRow(item)}</RowBoundary>
        </View>
      )}
      drawDistance={DRAW_DISTANCE}
      maintainVisibleContentPosition={{ disabled: true }}
      onScroll={(event) => {
        if (list.setIsBeingRead) {
          const firstRow = (ref.current?.getFirstItemOffset() ?? 0) - headerInset;
          const { y } = event.nativeEvent.contentOffset;
          list.setIsBeingRead(y > Math.max(0, firstRow));
        }
        onScroll?.(event);
      }}
      keyboardShouldPersistTaps="handled"
      // Not `keyboardDismissMode`: in the browser a search that shortens the list would lose its focus.
      onScrollBeginDrag={() => Keyboard.dismiss()}
      onEndReached={() => {
        if (!list.isFetchNextPageError) wantNextPage();
      }}
      onEndReachedThreshold={0.5}
      onContentSizeChange={reachOffset}
      refreshControl={<PullRefreshControl onRefresh={onRefresh ?? list.refetch} />}
      ListHeaderComponent={header}
      ListEmptyComponent={
        <View style={styles.rest}>
          <RestOfList
            list={list}
            waiting={waiting}
            waitingDelay={waitingDelay}
            empty={empty}
            errorMessage={errorMessage}
            gutter={gutter}
          />
        </View>
      }
      ListFooterComponent={
        <>
          {hasRows ? (
            !list.hasNextPage && !list.isError && end ? (
              end
            ) : (
              <LoadMoreFooter
                isLoading={list.isFetchingNextPage || (list.isReloading && list.hasNextPage)}
                isFailed={list.isFetchNextPageError}
                onRetry={wantNextPage}
              />
            )
          ) : null}
          {isAboveField ? null : <KeyboardRoom />}
        </>
      }
      style={(isDimmed || (list.isPlaceholderData && hasRows)) && styles.dimmed}
      contentContainerStyle={{
        flexGrow: 1,
        paddingTop: headerInset + topSpace,
        paddingBottom: bottomInset + endSpace,
      }}
      {...listProps}
    />
  );

  if (header) return view;
  return <ContentReveal key={list.isPending ? 'waiting' : 'here'}>{view}</ContentReveal>;
}

/** What stands where no row does. */
function RestOfList({
  list,
  waiting,
  waitingDelay = WAITING_DELAY_MS,
  empty,
  errorMessage,
  gutter,
}: Pick<
  PagedListProps<unknown>,
  'list' | 'waiting' | 'waitingDelay' | 'empty' | 'errorMessage' | 'gutter'
>) {
  const isWaiting = list.isPending || (list.hasNextPage && !list.isError);
  const isSlow = useDelayedFlag(isWaiting, waitingDelay);

  if (isWaiting) return isSlow ? waiting : null;
  if (list.isError) {
    return (
      <LoadError
        error={list.error}
        fallbackMessage={errorMessage}
        style={gutter ? { paddingHorizontal: gutter } : undefined}
      />
    );
  }
  return empty;
}

/** Lets the end of what a search has found scroll above the keyboard, which lies over the list. */
function KeyboardRoom() {
  const bottomInset = useBottomInset();
  const height = useKeyboardState((keyboard) => (keyboard.isVisible ? keyboard.height : 0));
  return height > bottomInset ? <View style={{ height: height - bottomInset }} /> : null;
}

/** Another filter's rows begin at their first one. */
function useBeginAtTop<Row>(listKey: string, scroller: RefObject<FlashListRef<Row> | null>): void {
  const shownKey = useRef(listKey);

  useEffect(() => {
    if (shownKey.current === listKey) return;
    shownKey.current = listKey;
    const list = scroller.current;
    if (!list) return;
    // A header stays where it is: the filter may stand in it.
    const offset = Math.min(list.getAbsoluteLastScrollOffset(), list.getFirstItemOffset());
    list.scrollToOffset({ offset, animated: false });
  }, [listKey, scroller]);
}

/** Yields what brings the list to that offset, as soon as its content is long enough. */
function useSharedOffset<Row>(
  offset: RefObject<number> | undefined,
  scroller: RefObject<FlashListRef<Row> | null>,
) {
  const isReached = useRef(false);

  useEffect(() => {
    const list = scroller.current;
    if (!offset || !list) return;
    // A list that stays shorter is not to jump when its rows are pressed.
    const timer = setTimeout(() => (isReached.current = true), OFFSET_WAIT_MS);
    return () => {
      clearTimeout(timer);
      offset.current = list.getAbsoluteLastScrollOffset();
    };
  }, [offset, scroller]);

  return (_width: number, contentHeight: number) => {
    const list = scroller.current;
    if (!offset || !list || isReached.current) return;
    isReached.current = contentHeight - list.getWindowSize().height >= offset.current;
    list.scrollToOffset({ offset: offset.current, animated: false });
  };
}

const styles = StyleSheet.create({
  dimmed: { opacity: 0.6 },
  rest: { flexGrow: 1 },
});
