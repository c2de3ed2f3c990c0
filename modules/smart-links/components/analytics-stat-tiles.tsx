/*
 * Shows a set of figures as a wrapping grid of tiles, each with a label, a value and perhaps a
 * note. Tiles start from a shared base width and grow to fill their row, so the number of columns
 * follows from the space available.
 */
import { View } from 'react-native';

import { formatCount } from '@/shared/lib/format-count';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { InnerStroke } from '@/shared/ui/inner-stroke';

/** Two tiles stand side by side on a phone. */
const TILE_WIDTH = 140;

/**
 * `key` identifies the tile among its siblings and must be unique within one grid.
 */
export type StatTile = {
  key: string;
  label: string;
  /**
   * Formatted by `formatCount` unless `displayValue` is given. The fallback uses `??`, so even an
   * empty `displayValue` replaces the number.
   */
  value: number;
  /** Shown in place of the value. */
  displayValue?: string;
  note?: string;
};

/**
 * Long values shrink to stay on one line, while labels may take two before they are cut.
 */
export function AnalyticsStatTiles({ tiles }: { tiles: readonly StatTile[] }) {
  const styles = useThemedStyles();
  return (
    <View style={styles.grid}>
      {tiles.map(({ key, label, value, displayValue, note }) => (
        <View key={key} style={styles.tile}>
          <AppText variant="composerChip" numberOfLines={2} style={styles.faint}>
            {label}
          </AppText>
          <AppText variant="title" numberOfLines={1} adjustsFontSizeToFit style={styles.value}>
            {displayValue ?? formatCount(value)}
          </AppText>
          {note ? (
            <AppText variant="composerChip" style={styles.faint}>
              {note}
            </AppText>
          ) : null}
          <InnerStroke color={styles.edge.color} radius={RADIUS.lg} />
        </View>
      ))}
    </View>
  );
}

/**
 * In a grid 360 wide, two tiles need 280 plus a gap and fit, three would need 420 and do not; the
 * third wraps and grows across its own row. `edge` is not applied to a view: it only carries the
 * themed colour to `InnerStroke`.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.sm },
  tile: {
    flexGrow: 1,
    flexBasis: TILE_WIDTH,
    gap: SPACE.xs,
    padding: SPACE.lg,
    borderRadius: RADIUS.lg,
    backgroundColor: palette.framedFill,
  },
  faint: { color: palette.composerFaint },
  value: { color: palette.contentText },
  edge: { color: palette.composerEdge },
}));
