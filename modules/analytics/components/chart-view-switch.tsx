/*
 * Offers the ways to draw the chart and settles which of them applies. The choice is kept in a
 * store, and `useChartView` checks it against the period before anyone uses it. The switch marks
 * its pill by that same hook, so a component that draws by the hook's result agrees with the pill.
 */
import { Pressable, View } from 'react-native';

import {
  canShowView,
  CHART_VIEW_OPTIONS,
  type ChartView,
  useChartViewStore,
} from '@/modules/analytics/lib/chart-view-store';
import type { AnalyticsPeriod } from '@/shared/api/generated/endpoints/advanced-analytics/advanced-analytics';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { COMPACT_CONTROL_HEIGHT, PILL_RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { verticalTouchSlop } from '@/shared/ui/touch-slop';

/** The chosen view, or the days where the period can't show it; the choice itself stays. */
export function useChartView(period: AnalyticsPeriod): ChartView {
  const view = useChartViewStore((state) => state.view);
  // The fallback is returned without a check, so the period must be able to show 'daily':
  // otherwise the switch would filter it out and no pill would be checked.
  return canShowView(view, period) ? view : 'daily';
}

export function ChartViewSwitch({ period }: { period: AnalyticsPeriod }) {
  const styles = useThemedStyles();
  const shownView = useChartView(period);
  const setView = useChartViewStore((state) => state.setView);

  return (
    <View collapsable={false} role="radiogroup" aria-label="Вид графика" style={styles.row}>
      {CHART_VIEW_OPTIONS.filter(({ value }) => canShowView(value, period)).map(
        ({ value, label }) => {
          // Compared with the view that is shown, not the stored one. If the stored view is
          // filtered out for this period, the pill of 'daily' is checked instead.
          const isChecked = value === shownView;
          // Spaces in the label become non-breaking, so its words stay together; a pill that
          // doesn't fit moves to the next row as a whole. The touch slop is worked out from the
          // pill's height and extends it vertically.
          return (
            <Pressable
              key={value}
              role="radio"
              aria-checked={isChecked}
              hitSlop={verticalTouchSlop(COMPACT_CONTROL_HEIGHT)}
              onPress={() => setView(value)}
              style={({ pressed }) => [
                styles.pill,
                isChecked && styles.checked,
                pressed && styles.pressed,
              ]}
            >
              <AppText
                variant="composerChip"
                numberOfLines={1}
                style={isChecked ? styles.checkedLabel : styles.label}
              >
                {label.replaceAll(' ', '\u00A0')}
              </AppText>
            </Pressable>
          );
        },
      )}
    </View>
  );
}

/**
 * `pressed` changes the opacity alone, so it can lie over `checked` without losing the background.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.xs },
  pill: {
    justifyContent: 'center',
    minHeight: COMPACT_CONTROL_HEIGHT,
    paddingHorizontal: 14,
    borderRadius: PILL_RADIUS,
  },
  checked: { backgroundColor: palette.tabSelected },
  pressed: { opacity: 0.7 },
  label: { color: palette.contentMuted },
  checkedLabel: { color: palette.handwriting },
}));
