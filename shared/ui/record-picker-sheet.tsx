/*
 * Shows a paged list of records in a bottom sheet and loads further pages as the user scrolls to
 * the end. The caller draws each record, while the list state decides what stands in for missing
 * records and what the footer says. A first load that is pending or has failed is shown in place
 * of the rows; trouble with a later page is shown below them.
 */
import type { ReactElement, ReactNode } from 'react';
import { ActivityIndicator, FlatList, Pressable, View } from 'react-native';

import { useNextPage } from '@/shared/api/use-next-page';
import type { PagedListState } from '@/shared/api/use-paged-list';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { BottomSheet, SHEET_CONTENT_INSET } from '@/shared/ui/bottom-sheet';
import { LoadError } from '@/shared/ui/load-error';
import { LoadMoreFooter } from '@/shared/ui/load-more-footer';
import type { OverlayTransition } from '@/shared/ui/use-overlay-transition';

type RecordPickerSheetProps<Item> = {
  transition: OverlayTransition;
  title: string;
  list: PagedListState;
  /**
   * Undefined counts as an empty list, so the sheet can open before the first page has come.
   */
  records: readonly Item[] | undefined;
  /** Mostly a `RecordOption`. */
  renderRecord: (record: Item) => ReactElement;
  empty: ReactNode;
  /** Shown for failures that aren't failures of a request. */
  errorMessage: string;
};

/** The user's own records of one kind, to choose one. */
export function RecordPickerSheet<Item extends { id: string }>({
  transition,
  title,
  list,
  records = [],
  renderRecord,
  empty,
  errorMessage,
}: RecordPickerSheetProps<Item>) {
  // One function serves both the scrolling and the retry button of the footer.
  const wantNextPage = useNextPage(list, records.length > 0);

  return (
    <BottomSheet
      transition={transition}
      title={title}
      onScrollToEnd={() => {
        // After a failed page, scrolling no longer asks for it. Otherwise every return to the end
        // could repeat the failing request; the footer's retry is the way on.
        if (!list.isFetchNextPageError) wantNextPage();
      }}
      renderScroller={(scroller) => (
        <FlatList
          {...scroller}
          data={records}
          keyExtractor={({ id }) => id}
          renderItem={({ item }) => renderRecord(item)}
          ListEmptyComponent={
            <NoRecords list={list} errorMessage={errorMessage}>
              {empty}
            </NoRecords>
          }
          ListFooterComponent={
            <LoadMoreFooter
              isLoading={list.isFetchingNextPage}
              isFailed={list.isFetchNextPageError}
              onRetry={wantNextPage}
            />
          }
        />
      )}
    />
  );
}

type NoRecordsProps = { list: PagedListState; errorMessage: string; children: ReactNode };

/**
 * The list shows this only while it has no rows, so records already loaded stay visible when a
 * later request fails. Pending is asked first, then failure; what remains is a list that is really
 * empty, and only then the caller's children appear.
 */
function NoRecords({ list, errorMessage, children }: NoRecordsProps) {
  const { spinner } = useThemedStyles();
  // The indicator takes its colour as a prop, so it is read out of the same themed style that
  // gives the margins.
  if (list.isPending) return <ActivityIndicator color={spinner.color} style={spinner} />;
  return list.isError ? <LoadError error={list.error} fallbackMessage={errorMessage} /> : children;
}

type RecordOptionProps = {
  cover: ReactNode;
  title: string;
  details: string;
  onPress: () => void;
};

/** One record of a picker. */
export function RecordOption({ cover, title, details, onPress }: RecordOptionProps) {
  const styles = useThemedStyles();

  // The label joins title and details with a comma. Blank details are trimmed to nothing and
  // filtered out, so the title is then read without a trailing comma.
  return (
    <Pressable
      role="button"
      aria-label={[title, details.trim()].filter(Boolean).join(', ')}
      onPress={onPress}
      style={({ pressed }) => [styles.option, pressed && styles.pressed]}
    >
      {cover}
      <View style={styles.texts}>
        <AppText variant="contentNameSmall" numberOfLines={1} style={styles.title}>
          {title}
        </AppText>
        <AppText variant="composerChip" numberOfLines={1} style={styles.details}>
          {details}
        </AppText>
      </View>
    </Pressable>
  );
}

/**
 * The side padding belongs to the option and not to the list, so the pressed background spans that
 * padding too. The texts take the width left beside the cover, which is what lets a long title be
 * cut to one line.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  spinner: { marginVertical: SPACE.xxl, color: palette.accent },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    paddingVertical: SPACE.sm,
    paddingHorizontal: SHEET_CONTENT_INSET,
    borderRadius: RADIUS.md,
  },
  pressed: { backgroundColor: palette.neutralFill },
  texts: { flex: 1, gap: SPACE.xxs },
  title: { color: palette.contentBody },
  details: { color: palette.composerQuiet },
}));
