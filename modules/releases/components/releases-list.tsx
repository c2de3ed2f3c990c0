import { FlatList, StyleSheet, View } from 'react-native';

import { ReleaseRow } from '@/modules/releases/components/release-row';
import { ReleaseRowSkeletons } from '@/modules/releases/components/release-row-skeletons';
import type { useReleasesCatalog } from '@/modules/releases/lib/releases-catalog';
import { useDelayedFlag } from '@/shared/lib/use-delayed-flag';
import { CONTENT_GUTTER, SPACE } from '@/shared/theme/tokens';
import { useBottomInset } from '@/shared/ui/bottom-inset';
import { ContentReveal } from '@/shared/ui/content-reveal';
import { MusicAlbumSolidIcon } from '@/shared/ui/icons/music-album-solid-icon';
import { SearchSolidIcon } from '@/shared/ui/icons/search-solid-icon';
import { LoadError } from '@/shared/ui/load-error';
import { LoadMoreFooter } from '@/shared/ui/load-more-footer';
import { PillAction } from '@/shared/ui/pill-action';
import { PullRefreshControl } from '@/shared/ui/pull-refresh-control';
import { QuietEmpty } from '@/shared/ui/quiet-empty';

type EmptyStateProps = { hasActiveFilters: boolean; onResetFilters: () => void };

type ReleasesListProps = EmptyStateProps & {
  catalog: ReturnType<typeof useReleasesCatalog>;
  onRefresh: () => unknown;
};

export function ReleasesList({
  catalog,
  hasActiveFilters,
  onResetFilters,
  onRefresh,
}: ReleasesListProps) {
  const bottomInset = useBottomInset();
  const isSlow = useDelayedFlag(catalog.isPending, 300);
  const releases = catalog.data?.releases ?? [];

  if (catalog.isPending) {
    return isSlow ? (
      <ContentReveal>
        <ReleaseRowSkeletons />
      </ContentReveal>
    ) : null;
  }
  if (catalog.isError && releases.length === 0) {
    return (
      <LoadError
        error={catalog.error}
        fallbackMessage="Не удалось загрузить релизы. Попробуйте ещё раз"
        onRetry={catalog.refetch}
      />
    );
  }

  const loadMore = () => {
    const { hasNextPage, isFetchingNextPage, isFetchNextPageError, fetchNextPage } = catalog;
    if (hasNextPage && !isFetchingNextPage && !isFetchNextPageError) void fetchNextPage();
  };

  return (
    <ContentReveal>
      <FlatList
        data={releases}
        // The server may show a release on two pages when the list shifts between them.
        keyExtractor={({ id }, index) => `${id}-${index}`}
        renderItem={({ item }) => <ReleaseRow release={item} />}
        windowSize={9}
        onEndReached={loadMore}
        onEndReachedThreshold={0.5}
        refreshControl={<PullRefreshControl onRefresh={onRefresh} />}
        ListEmptyComponent={
          <ReleasesEmptyState hasActiveFilters={hasActiveFilters} onResetFilters={onResetFilters} />
        }
        ListFooterComponent={
          <LoadMoreFooter
            isLoading={catalog.isFetchingNextPage}
            isFailed={catalog.isFetchNextPageError}
            onRetry={catalog.fetchNextPage}
          />
        }
        style={catalog.isPlaceholderData && styles.stale}
        contentContainerStyle={[
          releases.length > 0 ? styles.rows : styles.empty,
          { paddingBottom: bottomInset + SPACE.lg },
        ]}
      />
    </ContentReveal>
  );
}

function ReleasesEmptyState({ hasActiveFilters, onResetFilters }: EmptyStateProps) {
  return (
    <View style={styles.centered}>
      {hasActiveFilters ? (
        <QuietEmpty
          icon={SearchSolidIcon}
          title="Релизы не найдены"
          text="Попробуйте изменить фильтры"
        >
          <PillAction tone="quiet" label="Сбросить фильтры" isInline onPress={onResetFilters} />
        </QuietEmpty>
      ) : (
        <QuietEmpty
          icon={MusicAlbumSolidIcon}
          title="Релизы не найдены"
          text="У вас пока нет релизов"
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  stale: { opacity: 0.6 },
  rows: { paddingHorizontal: CONTENT_GUTTER },
  empty: { flexGrow: 1 },
  centered: { flex: 1, justifyContent: 'center' },
});
