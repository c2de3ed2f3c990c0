/*
 * Lays out the report of one platform: a main figure, further facts, the chart, the listening
 * sources and the tracks. The report first becomes a model through `buildPlatformView`, and the
 * figures, series and rows are all taken from it, while the period serves the note and the chart.
 * Parts without data behave differently: the main figure, the facts and the sources vanish, but
 * the track section stays and says that it is empty.
 */
import { StyleSheet, View } from 'react-native';

import { AnalyticsBars } from '@/modules/analytics/components/analytics-bars';
import { AnalyticsHero } from '@/modules/analytics/components/analytics-hero';
import { AnalyticsTrackList } from '@/modules/analytics/components/analytics-track-list';
import { PeriodChart } from '@/modules/analytics/components/period-chart';
import {
  ANALYTICS_HERO_GAP,
  ANALYTICS_SECTION_GAP,
  ANALYTICS_SECTION_LOOK,
} from '@/modules/analytics/lib/analytics-layout';
import { getPeriodNote } from '@/modules/analytics/lib/analytics-periods';
import { buildPlatformView } from '@/modules/analytics/lib/analytics-views';
import { sum } from '@/modules/analytics/lib/daily-series';
import { useSeriesColors } from '@/modules/analytics/lib/series-colors';
import type {
  AnalyticsPeriod,
  PlatformAnalyticsReport,
} from '@/shared/api/generated/endpoints/advanced-analytics/advanced-analytics';
import { formatCompactCount, formatCount } from '@/shared/lib/format-count';
import { makeRowKeys } from '@/shared/lib/row-keys';
import { SPACE } from '@/shared/theme/tokens';
import { ContentSection } from '@/shared/ui/content-section';
import { FramedGroup } from '@/shared/ui/framed-group';
import { QuietFact } from '@/shared/ui/quiet-fact';

const NO_DATA = 'За этот период данных нет';

type PlatformAnalyticsProps = { analytics: PlatformAnalyticsReport; period: AnalyticsPeriod };

/** One platform in its own terms. */
export function PlatformAnalytics({ analytics, period }: PlatformAnalyticsProps) {
  const model = buildPlatformView(analytics);
  // The chart takes series that already have colours, so these are added here to the model's whole
  // set.
  const series = useSeriesColors(model.series);
  // The order of the tiles matters, since the first becomes the large figure. Three tiles give
  // that figure and two facts, one tile gives no frame of facts, and with none `mainTile` is
  // undefined and both are left out.
  const [mainTile, ...facts] = model.tiles;
  // Built from `facts`, not from all tiles, so that the indexes match those of the loop below.
  const factKeys = makeRowKeys(facts, ({ key }) => key);

  // The main figure is written in full and the facts in compact form. The sources get the sum of
  // their own rows as `total`, so rows of 30 and 70 come with 100, whatever the main figure says.
  return (
    <View style={styles.page}>
      <View style={styles.lead}>
        {mainTile ? (
          <AnalyticsHero
            note={getPeriodNote(period)}
            value={formatCount(mainTile.value)}
            label={mainTile.label}
          />
        ) : null}
        {facts.length > 0 ? (
          <FramedGroup>
            <View style={styles.facts}>
              {facts.map(({ label, note, value }, index) => (
                <QuietFact
                  key={factKeys[index]}
                  isStrong
                  label={note ? `${label} ${note}` : label}
                  value={formatCompactCount(value)}
                />
              ))}
            </View>
          </FramedGroup>
        ) : null}
        <PeriodChart period={period} dates={model.dates} series={series} />
      </View>
      {model.sourceRows.length > 0 ? (
        <ContentSection
          {...ANALYTICS_SECTION_LOOK}
          caption={model.sourcesNote ?? undefined}
          title="Источники прослушивания"
        >
          <AnalyticsBars
            isFramed
            rows={model.sourceRows}
            total={sum(model.sourceRows.map(({ value }) => value))}
            emptyText={NO_DATA}
            describeSecondary={(figure) => `дольше 30 секунд — ${figure}`}
          />
        </ContentSection>
      ) : null}
      <ContentSection
        {...ANALYTICS_SECTION_LOOK}
        caption={model.tracksNote ?? undefined}
        title="Треки"
      >
        <AnalyticsTrackList
          rows={model.tracks}
          valueLabel={model.mainMetricLabel}
          emptyText={NO_DATA}
        />
      </ContentSection>
    </View>
  );
}

/**
 * `lead` keeps the figure, the facts and the chart together under one gap, while `page` sets the
 * gap between sections.
 */
const styles = StyleSheet.create({
  page: { gap: ANALYTICS_SECTION_GAP },
  lead: { gap: ANALYTICS_HERO_GAP },
  facts: { gap: SPACE.md, padding: SPACE.lg },
});
