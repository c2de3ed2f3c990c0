/*
 * Holds the place of the release list while it loads, with five grey rows that take their cover
 * size and gap from the real row.
 */
import { View } from 'react-native';

import { RELEASE_COVER_SIZE, RELEASE_ROW_GAP } from '@/modules/releases/components/release-row';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { CONTENT_GUTTER, RADIUS, SPACE } from '@/shared/theme/tokens';

const ROWS = [0, 1, 2, 3, 4];
/**
 * Each width doubles as the React key of its bar, so the values have to stay distinct.
 */
const BAR_WIDTHS = ['70%', '50%', '35%'] as const;

export function ReleaseRowSkeletons() {
  const styles = useThemedStyles();

  // Being accessible makes the whole group a single element with one loading label, so a screen
  // reader doesn't step through the blank shapes.
  return (
    <View accessible role="progressbar" aria-label="Загружаем релизы" style={styles.list}>
      {ROWS.map((row) => (
        <View key={row} style={styles.row}>
          <View style={styles.cover} />
          <View style={styles.bars}>
            {BAR_WIDTHS.map((width) => (
              <View key={width} style={[styles.bar, { width }]} />
            ))}
          </View>
        </View>
      ))}
    </View>
  );
}

/**
 * The imported sizes and the same vertical padding as the real row keep the covers from shifting
 * when the data arrives.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  list: { paddingHorizontal: CONTENT_GUTTER },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: RELEASE_ROW_GAP,
    paddingVertical: SPACE.sm,
  },
  cover: {
    width: RELEASE_COVER_SIZE,
    height: RELEASE_COVER_SIZE,
    borderRadius: RADIUS.sm,
    backgroundColor: palette.framedFill,
  },
  bars: { flex: 1, gap: SPACE.sm },
  bar: { height: 12, borderRadius: RADIUS.xs, backgroundColor: palette.framedFill },
}));
