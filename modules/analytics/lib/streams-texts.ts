import { getPeriodNote } from '@/modules/analytics/lib/analytics-periods';
import type { OverviewModel } from '@/modules/analytics/lib/analytics-views';
import type { AnalyticsPeriod } from '@/shared/api/generated/endpoints/advanced-analytics/advanced-analytics';
import { formatCount } from '@/shared/lib/format-count';
import { pluralRu } from '@/shared/lib/plural-ru';

/** What the hero of a page about all streams says. */
export const describeStreams = (
  { totalStreams, lastWeek }: OverviewModel,
  period: AnalyticsPeriod,
) => ({
  note: getPeriodNote(period),
  value: formatCount(totalStreams),
  label: pluralRu(totalStreams, ['прослушивание', 'прослушивания', 'прослушиваний']),
  trend: lastWeek.trend,
  trendNote: `за последние 7 дней · ${formatCount(lastWeek.total)}`,
});
