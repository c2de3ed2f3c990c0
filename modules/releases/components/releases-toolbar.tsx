/*
 * Shows the number of releases found next to the buttons for filtering and for a new release. It
 * keeps no state: the numbers and both handlers come from the parent. The room for the number is
 * worked out from the word forms and not from the number itself, so the row is laid out alike
 * before and after loading.
 */
import { View } from 'react-native';

import { RELEASE_FORMS } from '@/modules/releases/lib/release-filters';
import { pluralizeRu } from '@/shared/lib/plural-ru';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { CONTENT_GUTTER, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { BarsFilterSolidIcon } from '@/shared/ui/icons/bars-filter-solid-icon';
import { PillAction } from '@/shared/ui/pill-action';
import { QuietChip } from '@/shared/ui/quiet-chip';
import { restOfRow } from '@/shared/ui/rest-of-row';
import { useWordRoom } from '@/shared/ui/whole-words';

type ReleasesToolbarProps = {
  /** Unknown until the first page has come. */
  total: number | undefined;
  /**
   * At 0 the chip reads just «Фильтры»; at 2 it reads «Фильтры · 2».
   */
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
  // The same before the number is known: the buttons keep their places.
  const totalRoom = useWordRoom(RELEASE_FORMS, 'composerChip');

  // While the total is unknown the text is empty but still rendered, because it is this element
  // that holds the room in the row.
  return (
    <View style={styles.toolbar}>
      <AppText
        variant="composerChip"
        numberOfLines={2}
        style={[styles.total, restOfRow(totalRoom)]}
      >
        {total === undefined ? '' : pluralizeRu(total, RELEASE_FORMS)}
      </AppText>
      <View style={styles.actions}>
        <QuietChip
          icon={BarsFilterSolidIcon}
          label={activeFilterCount > 0 ? `Фильтры · ${activeFilterCount}` : 'Фильтры'}
          isInline
          onPress={onOpenFilters}
        />
        <PillAction isCompact tone="accent" label="Новый релиз" onPress={onCreateRelease} />
      </View>
    </View>
  );
}

/**
 * The row may wrap when the number and the buttons don't fit side by side; the automatic left
 * margin then takes up the free space of the buttons' own line.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  toolbar: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: SPACE.sm,
    paddingHorizontal: CONTENT_GUTTER,
    paddingVertical: SPACE.sm,
  },
  total: { color: palette.composerFaint },
  // At the right edge below the number too.
  actions: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm, marginLeft: 'auto' },
}));
