/*
 * Loads the statistics of one link for a chosen range and lays them out as tiles, a chart by day
 * and lists of bars. The range belongs to the parent: a tab reports the pick, and the new prop
 * then changes the query. Once data is there, the totals are read a single time and feed the
 * tiles, the bars and the closing line. Clicks are the whole for the platform bars, and views are
 * the whole for the sources, countries and devices.
 */
import { StyleSheet, View } from 'react-native';

import { AnalyticsBars } from '@/modules/analytics/components/analytics-bars';
import { AnalyticsLineChart } from '@/modules/analytics/components/analytics-line-chart';
import { useSeriesColors } from '@/modules/analytics/lib/series-colors';
import { AnalyticsSection } from '@/modules/smart-links/components/analytics-section';
import { AnalyticsStatTiles } from '@/modules/smart-links/components/analytics-stat-tiles';
import {
  describeAllTime,
  formatCtr,
  formatUniqueShare,
} from '@/modules/smart-links/lib/link-format';
import {
  getCountryLabel,
  getDeviceLabel,
  getPlatformTitle,
  getSourceLabel,
} from '@/modules/smart-links/lib/link-stat-labels';
import { LINK_STATS_RANGES } from '@/modules/smart-links/lib/link-stats-ranges';
import { readTotals } from '@/modules/smart-links/lib/link-totals';
import { useLinkAnalytics } from '@/modules/smart-links/lib/smart-link-queries';
import type { LinkStatsRange, SmartLinkAnalytics } from '@/modules/smart-links/lib/smart-links-api';
import { usePalette } from '@/shared/theme/appearance';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { Handwriting } from '@/shared/ui/handwriting';
import { QueryView } from '@/shared/ui/query-view';
import { SegmentTab } from '@/shared/ui/segment-tab';

/**
 * Shared by the three breakdowns of views; the platforms have a text of their own, as they count
 * clicks.
 */
const NO_DATA = 'Нет данных.';

type LinkStatsProps = {
  linkId: string;
  range: LinkStatsRange;
  /**
   * Only reports the pick. The selected tab doesn't move until the parent passes the new `range`.
   */
  onRangeChange: (range: LinkStatsRange) => void;
};

/** How often a page was opened and its buttons were pressed. */
export function LinkStats({ linkId, range, onRangeChange }: LinkStatsProps) {
  const { handwriting } = usePalette();
  // Asks by link and range together, so a change of either one is a different request.
  const query = useLinkAnalytics({ linkId, range });
  // Falls back to an empty note for a range that isn't in the list, so the tile still gets a
  // string.
  const rangeNote = LINK_STATS_RANGES.find(({ id }) => id === range)?.note ?? '';

  // The tabs stand outside the query's view, so another range can be picked while one is loading
  // or has failed.
  return (
    <View style={styles.block}>
      <Handwriting role="heading" variant="sectionNote" color={handwriting} isTilted={false}>
        аналитика
      </Handwriting>
      <View role="tablist" style={styles.ranges}>
        {LINK_STATS_RANGES.map(({ id, label }) => (
          <SegmentTab
            key={id}
            label={label}
            isSelected={id === range}
            onPress={() => onRangeChange(id)}
          />
        ))}
      </View>
      <QueryView
        query={query}
        errorMessage="Не удалось загрузить аналитику."
        errorStyle={styles.error}
        waitingDelay={0}
      >
        {(analytics) => <StatsBody analytics={analytics} rangeNote={rangeNote} />}
      </QueryView>
    </View>
  );
}

/**
 * `rangeNote` goes under the views tile; the other tiles explain their own numbers.
 */
type StatsBodyProps = { analytics: SmartLinkAnalytics; rangeNote: string };

/**
 * A component of its own because it calls a hook on loaded data, which the render function inside
 * the query's view couldn't do properly.
 */
function StatsBody({ analytics, rangeNote }: StatsBodyProps) {
  const { series } = analytics;
  // These values also replace the raw totals handed to the breakdowns below, so a tile and the
  // bars under it are measured against the same number.
  const totals = readTotals(analytics.totals);
  // Both lines and the chart's dates are mapped from the same `series` in the same order, so the
  // value at index 3 belongs to the date at index 3. Filtering one of them alone would shift its
  // points to other days.
  const lines = useSeriesColors([
    { key: 'views', label: 'Просмотры', values: series.map(({ views }) => views) },
    { key: 'clicks', label: 'Клики', values: series.map(({ clicks }) => clicks) },
  ]);

  return (
    <>
      <AnalyticsStatTiles
        tiles={[
          { key: 'views', label: 'Просмотры', value: totals.views, note: rangeNote },
          {
            key: 'unique',
            label: 'Уникальные',
            value: totals.uniqueViews,
            note: formatUniqueShare(totals.uniqueViews, totals.views),
          },
          { key: 'clicks', label: 'Клики', value: totals.clicks, note: 'по площадкам' },
          {
            key: 'ctr',
            label: 'CTR',
            value: totals.ctr,
            displayValue: formatCtr(totals.clicks, totals.views),
            note: 'просмотров с кликом',
          },
        ]}
      />
      <AnalyticsSection title="Динамика по дням">
        <AnalyticsLineChart
          dates={series.map(({ day }) => day)}
          series={lines}
          emptyText="За этот период данных нет"
        />
      </AnalyticsSection>
      {listBreakdowns({ ...analytics, totals }).map(({ title, note, ...bars }) => (
        <AnalyticsSection key={title} title={title} note={note}>
          <AnalyticsBars {...bars} />
        </AnalyticsSection>
      ))}
      <AppText variant="caption" tone="tertiary">
        {describeAllTime(totals.allTimeViews, totals.allTimeClicks)}
      </AppText>
    </>
  );
}

/**
 * Keeps the raw key beside its label, so two keys that get the same label still make two distinct
 * rows. The label is looked up by the function that fits the kind of key.
 */
const toRow = (key: string, value: number, getLabel: (key: string) => string) => ({
  key,
  label: getLabel(key),
  value,
});

/** The views or clicks of the range by what they have in common, in the service's order. */
const listBreakdowns = ({ totals, platforms, sources, countries, devices }: SmartLinkAnalytics) => [
  {
    title: 'Площадки',
    note: 'куда кликают',
    rows: platforms.map(({ platform, clicks }) => toRow(platform, clicks, getPlatformTitle)),
    total: totals.clicks,
    emptyText: 'Кликов по площадкам ещё не было.',
  },
  {
    title: 'Источники',
    note: 'откуда приходят',
    rows: sources.map(({ source, views }) => toRow(source, views, getSourceLabel)),
    total: totals.views,
    emptyText: NO_DATA,
  },
  {
    title: 'Страны',
    note: 'по часовому поясу и языку',
    rows: countries.map(({ country, views }) => toRow(country, views, getCountryLabel)),
    total: totals.views,
    emptyText: NO_DATA,
  },
  {
    title: 'Устройства',
    note: 'с чего открывают',
    rows: devices.map(({ device, views }) => toRow(device, views, getDeviceLabel)),
    total: totals.views,
    emptyText: NO_DATA,
  },
];

/**
 * `error` takes the side padding off the error message, and `ranges` lets the tabs wrap where they
 * don't fit in one row.
 */
const styles = StyleSheet.create({
  block: { gap: SPACE.lg },
  ranges: { flexDirection: 'row', flexWrap: 'wrap' },
  error: { paddingHorizontal: 0 },
});
