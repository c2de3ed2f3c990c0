/*
 * Draws the row of sort tabs above a feed, with room for a filter button at its end. The selection
 * belongs to the caller: a press reports the new order, and the row changes when `sortBy` comes
 * back.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { SortOption } from '@/modules/feed/lib/sort-options';
import { usePalette } from '@/shared/theme/appearance';
import { CONTENT_GUTTER, CONTROL_HEIGHT, SPACE } from '@/shared/theme/tokens';
import { ControlStrip } from '@/shared/ui/control-strip';
import { IconButton } from '@/shared/ui/icon-button';
import { BarsFilterSolidIcon } from '@/shared/ui/icons/bars-filter-solid-icon';
import { SegmentTab } from '@/shared/ui/segment-tab';

/**
 * Serves as both the width of the fade and the inset for revealing a tab, so that the selected tab
 * comes to rest clear of the faded edge.
 */
const FADE = SPACE.xl;

/**
 * `Sort` ties the three together: options, current value and callback must share one set of names.
 */
type FeedControlsProps<Sort extends string> = {
  sortOptions: readonly SortOption<Sort>[];
  sortBy: Sort;
  gutter?: number;
  /** Stands at the end of the row. */
  filters?: ReactNode;
  onSortChange: (sort: Sort) => void;
};

/** The orders of a feed. */
export function FeedControls<Sort extends string>({
  sortOptions,
  sortBy,
  gutter = CONTENT_GUTTER,
  filters,
  onSortChange,
}: FeedControlsProps<Sort>) {
  // The tabs scroll and the filters stay put beside them. The right padding exists only with
  // filters and is 10 less than the gutter, so a gutter of 16 gives 6. If `sortBy` matches no
  // option, the revealed index is -1 and no tab is selected.
  return (
    <View style={[styles.row, filters ? { paddingRight: gutter - 10 } : null]}>
      <ControlStrip
        accessibilityRole="tablist"
        accessibilityLabel="Сортировка"
        revealedIndex={sortOptions.findIndex(({ value }) => value === sortBy)}
        revealInset={FADE}
        fadeWidth={FADE}
        style={styles.strip}
        contentContainerStyle={{ paddingLeft: gutter, paddingRight: SPACE.sm }}
      >
        {sortOptions.map(({ value, label }) => (
          <SegmentTab
            key={value}
            label={label}
            isSelected={value === sortBy}
            onPress={() => onSortChange(value)}
          />
        ))}
      </ControlStrip>
      {filters}
    </View>
  );
}

type FeedFiltersButtonProps = { isChanged: boolean; onPress: () => void };

/**
 * The dot conveys the change by colour alone, so the spoken label states it as well.
 */
export function FeedFiltersButton({ isChanged, onPress }: FeedFiltersButtonProps) {
  const { accent } = usePalette();
  return (
    <View>
      <IconButton
        icon={BarsFilterSolidIcon}
        size="compact"
        accessibilityLabel={isChanged ? 'Фильтры, изменены' : 'Фильтры'}
        onPress={onPress}
      />
      {isChanged ? <View style={[styles.dot, { backgroundColor: accent }]} /> : null}
    </View>
  );
}

/**
 * The dot lies over the button's corner and ignores touches, so a press on it still reaches the
 * button.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: CONTROL_HEIGHT },
  strip: { flexGrow: 1, flexShrink: 1 },
  dot: {
    position: 'absolute',
    top: 8,
    right: 8,
    width: 8,
    height: 8,
    borderRadius: 4,
    pointerEvents: 'none',
  },
});
