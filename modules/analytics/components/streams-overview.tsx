/*
 * Turns one streams report into a page whose blocks depend on two access flags. The report goes
 * through `buildOverview`, its series are given colours, and the same coloured series feed both
 * the daily chart and the platform bars, so a charted platform has one colour in both. Without any
 * access the page is the chart and a note on the tariff; track access adds the hero and the
 * tracks, full access also the listening groups, platforms and countries. A report with no data is
 * replaced as a whole by an invitation to create a release.
 */
import { useRouter } from 'expo-router';
import { View } from 'react-native';

import { AnalyticsBars } from '@/modules/analytics/components/analytics-bars';
import { AnalyticsHero } from '@/modules/analytics/components/analytics-hero';
import { AnalyticsTrackList } from '@/modules/analytics/components/analytics-track-list';
import { PeriodChart } from '@/modules/analytics/components/period-chart';
import { PlatformMark } from '@/modules/analytics/components/platform-mark';
import { SourceGroupsList } from '@/modules/analytics/components/source-groups-list';
import {
  ANALYTICS_HERO_GAP,
  ANALYTICS_SECTION_GAP,
  ANALYTICS_SECTION_LOOK,
} from '@/modules/analytics/lib/analytics-layout';
import { getPeriodNote } from '@/modules/analytics/lib/analytics-periods';
import { buildOverview, hasStreamingData } from '@/modules/analytics/lib/analytics-views';
import { useSeriesColors } from '@/modules/analytics/lib/series-colors';
import { buildSourceGroups, findLeadingGroup } from '@/modules/analytics/lib/source-groups';
import { describeStreams } from '@/modules/analytics/lib/streams-texts';
import type {
  AnalyticsPeriod,
  ListeningSources,
  StreamsAnalytics,
} from '@/shared/api/generated/endpoints/advanced-analytics/advanced-analytics';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { AppText } from '@/shared/ui/app-text';
import { ContentSection } from '@/shared/ui/content-section';
import { CountryFlag, hasCountryFlag } from '@/shared/ui/country-flag';
import { ChartBarAxisXSolidIcon } from '@/shared/ui/icons/chart-bar-axis-x-solid-icon';
import { PillAction } from '@/shared/ui/pill-action';
import { QuietEmpty } from '@/shared/ui/quiet-empty';

/**
 * Shared by platforms, countries and tracks: a report may have streams and still lack rows for one
 * of the three.
 */
const NO_DATA = 'Данных пока нет';
const FLAG_SIZE = 18;

type StreamsOverviewProps = {
  /**
   * The flags don't change it: the model is built from the whole report, and the access only
   * decides what is drawn.
   */
  analytics: StreamsAnalytics;
  period: AnalyticsPeriod;
  isFullAccess: boolean;
  /** True whenever the access is full. */
  isTrackAccess: boolean;
  /** None while they load, when they failed, and without full access. */
  sourceGroups?: ListeningSources;
};

/** What was heard on all platforms, as far as the tariff shows it. */
export function StreamsOverview({
  analytics,
  period,
  isFullAccess,
  isTrackAccess,
  sourceGroups,
}: StreamsOverviewProps) {
  const styles = useThemedStyles();
  const model = buildOverview(analytics);
  // The total is the first series of the model, so a slice of one leaves just that line: without
  // full access no platform gets into the chart.
  const series = useSeriesColors(isFullAccess ? model.series : model.series.slice(0, 1));
  const sources = sourceGroups && buildSourceGroups(sourceGroups);

  // Stands after `useThemedStyles` and `useSeriesColors`: React needs the same hooks in the same
  // order on each render, and a report can go from empty to filled while the page is mounted.
  if (!hasStreamingData(analytics)) return <NoAnalytics />;

  // Only the first four platforms have a line in the chart, so a fifth finds nothing here: its bar
  // takes the faint colour and its mark gets no channels.
  const findSeries = (key: string) => series.find((line) => line.key === key);
  // Placed in one of two spots: under the hero with track access, in a section of its own without
  // it.
  const chart = <PeriodChart period={period} dates={model.dates} series={series} />;

  return (
    <View style={styles.page}>
      {isTrackAccess ? (
        <View style={styles.lead}>
          <AnalyticsHero {...describeStreams(model, period)} />
          {chart}
        </View>
      ) : (
        <ContentSection
          {...ANALYTICS_SECTION_LOOK}
          caption={getPeriodNote(period)}
          title="Динамика по дням"
        >
          {chart}
        </ContentSection>
      )}
      {isFullAccess && sources && !sources.isEmpty && findLeadingGroup(sources.rows) ? (
        <ContentSection
          {...ANALYTICS_SECTION_LOOK}
          caption={sources.note ?? undefined}
          title="Как вас слушают"
        >
          <SourceGroupsList rows={sources.rows} />
        </ContentSection>
      ) : null}
      {isFullAccess ? (
        <>
          <ContentSection
            {...ANALYTICS_SECTION_LOOK}
            caption={model.platformNote ?? undefined}
            title="Площадки"
          >
            <AnalyticsBars
              isFramed
              rows={model.platformRows}
              total={model.totalStreams}
              emptyText={NO_DATA}
              getColor={({ key }) => findSeries(key)?.color ?? styles.faint.color}
              renderLeading={({ key }) => (
                <PlatformMark platform={key} channels={findSeries(key)?.channels} />
              )}
            />
          </ContentSection>
          <ContentSection
            {...ANALYTICS_SECTION_LOOK}
            caption={model.countryNote ?? undefined}
            title="Страны"
          >
            <AnalyticsBars
              isFramed
              rows={model.countryRows}
              total={model.totalStreams}
              emptyText={NO_DATA}
              renderLeading={({ key }) => {
                // Reports may write a code in either case, so `kz` and `KZ` are made to ask for
                // the same flag. A key can also be a whole country name; a row whose key has no
                // flag goes without one.
                const code = key.toUpperCase();
                return hasCountryFlag(code) ? <CountryFlag code={code} size={FLAG_SIZE} /> : null;
              }}
            />
          </ContentSection>
        </>
      ) : null}
      {isTrackAccess ? (
        <ContentSection
          {...ANALYTICS_SECTION_LOOK}
          caption={model.tracksNote ?? undefined}
          title="Треки"
        >
          <AnalyticsTrackList rows={model.tracks} valueLabel="Стримы" emptyText={NO_DATA} />
        </ContentSection>
      ) : null}
      {isFullAccess ? null : (
        <AppText variant="dialogText" style={styles.faint}>
          {isTrackAccess
            ? 'Площадки и страны не входят в ваш тариф.'
            : 'Площадки, страны и треки не входят в ваш тариф.'}
        </AppText>
      )}
    </View>
  );
}

/**
 * The router is read here, so the overview itself needs no navigation hook.
 */
function NoAnalytics() {
  const router = useRouter();
  return (
    <QuietEmpty
      icon={ChartBarAxisXSolidIcon}
      title="Аналитики пока нет"
      text="Цифры появятся, когда первый релиз выйдет на площадки и оттуда придут отчёты"
    >
      <PillAction
        tone="accent"
        label="Создать релиз"
        isInline
        onPress={() => router.push('/release-editor/new')}
      />
    </QuietEmpty>
  );
}

/**
 * `faint` serves twice: as the style of the tariff note and, through `styles.faint.color`, as the
 * colour of platform bars without a chart line. It must keep a `color`.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  page: { gap: ANALYTICS_SECTION_GAP },
  lead: { gap: ANALYTICS_HERO_GAP },
  faint: { color: palette.composerFaint },
}));
