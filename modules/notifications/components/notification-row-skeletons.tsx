/*
 * Draws placeholder rows in the shape of notification rows while the first notifications load.
 */
import { View } from 'react-native';

import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { PAGE_GUTTER, RADIUS, SPACE } from '@/shared/theme/tokens';
import { FramedGroup } from '@/shared/ui/framed-group';

/**
 * The numbers serve only as React keys; the length of the array sets how many placeholders appear.
 */
const ROWS = [0, 1, 2, 3, 4];

export function NotificationRowSkeletons() {
  const styles = useThemedStyles();
  // `accessible` joins the whole group into one element, so a screen reader announces a single
  // loading label instead of stepping through empty shapes.
  return (
    <View accessible role="progressbar" aria-label="Загружаем уведомления" style={styles.group}>
      <FramedGroup>
        {ROWS.map((row) => (
          <View key={row} style={styles.row}>
            <View style={styles.circle} />
            <View style={styles.bars}>
              <View style={[styles.bar, styles.message]} />
              <View style={[styles.bar, styles.time]} />
            </View>
          </View>
        ))}
      </FramedGroup>
    </View>
  );
}

/**
 * The circle repeats the 36-point size that `notification-row.tsx` keeps in `CIRCLE_SIZE`. The two
 * are not linked, so change them together or the rows will shift when real content replaces the
 * placeholders.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  group: { paddingHorizontal: PAGE_GUTTER },
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md, padding: SPACE.lg },
  circle: { width: 36, height: 36, borderRadius: 18, backgroundColor: palette.framedFill },
  bars: { flex: 1, gap: SPACE.sm },
  bar: { borderRadius: RADIUS.xs, backgroundColor: palette.framedFill },
  message: { width: '70%', height: 12 },
  time: { width: '24%', height: 10 },
}));
