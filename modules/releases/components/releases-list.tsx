/*
 * Connects the releases catalogue to a paged list: it passes the query with its rows and supplies
 * the row, the skeleton, the error text and the empty state. The empty state depends on the
 * filters, offering a reset when some are active and otherwise saying that there are no releases
 * yet.
 */
import { StyleSheet, View } from 'react-native';

import { ReleaseRow } from '@/modules/releases/components/release-row';
import { ReleaseRowSkeletons } from '@/modules/releases/components/release-row-skeletons';
import type { useReleasesCatalog } from '@/modules/releases/lib/releases-catalog';
import { CONTENT_GUTTER } from '@/shared/theme/tokens';
import { MusicAlbumSolidIcon } from '@/shared/ui/icons/music-album-solid-icon';
import { SearchSolidIcon } from '@/shared/ui/icons/search-solid-icon';
import { PagedList } from '@/shared/ui/paged-list';
import { PillAction } from '@/shared/ui/pill-action';
import { QuietEmpty } from '@/shared/ui/quiet-empty';

type EmptyStateProps = { hasActiveFilters: boolean; onResetFilters: () => void };

/**
 * Derived from the hook's return type, so the prop follows the hook without a second definition.
 * The hook is imported as a type only and has to be called by the parent.
 */
type ReleasesListProps = EmptyStateProps & { catalog: ReturnType<typeof useReleasesCatalog> };

/**
 * Everything except the catalogue is gathered by the rest pattern and passed on to the empty state
 * untouched.
 */
export function ReleasesList({ catalog, ...emptyState }: ReleasesListProps) {
  return (
    <PagedList
      list={catalog}
      rows={catalog.data?.releases}
      getKey={({ id }) => id}
      renderRow={(release) => <ReleaseRow release={release} />}
      waiting={<ReleaseRowSkeletons />}
      empty={<ReleasesEmptyState {...emptyState} />}
      errorMessage="Не удалось загрузить релизы. Попробуйте ещё раз"
      gutter={CONTENT_GUTTER}
    />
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

/**
 * No palette colour is involved, so a plain style sheet made once at load is enough here.
 */
const styles = StyleSheet.create({
  centered: { flex: 1, justifyContent: 'center' },
});
