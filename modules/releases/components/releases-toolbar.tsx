import { View } from 'react-native';

import { RELEASE_FORMS } from '@/modules/releases/lib/release-filters';
import { pluralizeRu } from '@/shared/lib/plural-ru';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { CONTENT_GUTTER, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { BarsFilterSolidIcon } from '@/shared/ui/icons/bars-filter-solid-icon';
import { PillAction } from '@/shared/ui/pill-action';
import { QuietChip } from '@/shared/ui/quiet-chip';

type ReleasesToolbarProps = {
  /** Unknown until the first page has come. */
  total: number | undefined;
  activeFilterCount: number;
  onOpenFilters: () => void;
  onCreateRelease: () => void;
};

export function ReleasesToolbar({
  total,
  activeFilterCount,
  onOpenFilters,
  onCreateRelease,
}: ReleasesToolbarProps) {
  const styles = useThemedStyles();

  return (
    <View style={styles.toolbar}>
      <AppText variant="composerChip" numberOfLines={1} style={styles.total}>
        {total === undefined ? '' : pluralizeRu(total, RELEASE_FORMS)}
      </AppText>
      <QuietChip
        icon={BarsFilterSolidIcon}
        label={activeFilterCount > 0 ? `Фильтры · ${activeFilterCount}` : 'Фильтры'}
        isInline
        onPress={onOpenFilters}
      />
      <PillAction
        tone="accent"
        label="Новый релиз"
        onPress={onCreateRelease}
        style={styles.create}
      />
    </View>
  );
}

const useThemedStyles = createThemedStyles((palette) => ({
  toolbar: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: SPACE.sm,
    paddingHorizontal: CONTENT_GUTTER,
    paddingVertical: SPACE.sm,
  },
  total: { flex: 1, color: palette.composerFaint },
  create: { paddingHorizontal: SPACE.lg, paddingVertical: 10 },
}));
