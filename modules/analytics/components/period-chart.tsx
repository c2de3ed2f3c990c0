import { View } from 'react-native';

import { AnalyticsLineChart } from '@/modules/analytics/components/analytics-line-chart';
import { ChartViewSwitch, useChartView } from '@/modules/analytics/components/chart-view-switch';
import type { ColoredSeries } from '@/modules/analytics/lib/series-colors';
import type { AnalyticsPeriod } from '@/shared/api/generated/endpoints/advanced-analytics/advanced-analytics';
import { SPACE } from '@/shared/theme/tokens';

type PeriodChartProps = {
  period: AnalyticsPeriod;
  dates: readonly string[];
  series: readonly ColoredSeries[];
};

/** The chart of a period under the switch of its views. */
export function PeriodChart({ period, dates, series }: PeriodChartProps) {
  const view = useChartView(period);
  return (
    <View style={{ gap: SPACE.lg }}>
      <ChartViewSwitch period={period} />
      <AnalyticsLineChart
        // A day that was chosen in one period or view means nothing in another.
        key={`${period} ${view}`}
        dates={dates}
        series={series}
        emptyText="За этот период данных нет"
        view={view}
      />
    </View>
  );
}
