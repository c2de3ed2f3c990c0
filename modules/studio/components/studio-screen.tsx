/*
 * Puts the artist's overview page together from three separate queries: streaming analytics,
 * catalogue totals and the nearest release. The analytics decide most of the page: with streams
 * they bring the lead chart and the top tracks, without streams a note, and until they arrive a
 * spinner or an error. The catalogue figures and the release section are drawn in each of these
 * cases, so one failed query doesn't empty the page. The lead and the track list each build their
 * own model from the same analytics answer.
 */
import { ActivityIndicator, View } from 'react-native';

import { AnalyticsHero } from '@/modules/analytics/components/analytics-hero';
import { AnalyticsLineChart } from '@/modules/analytics/components/analytics-line-chart';
import { AnalyticsTrackList } from '@/modules/analytics/components/analytics-track-list';
import {
  ANALYTICS_HERO_GAP,
  ANALYTICS_SECTION_GAP,
  ANALYTICS_SECTION_LOOK,
} from '@/modules/analytics/lib/analytics-layout';
import { buildOverview, hasStreamingData } from '@/modules/analytics/lib/analytics-views';
import { useSeriesColors } from '@/modules/analytics/lib/series-colors';
import { describeStreams } from '@/modules/analytics/lib/streams-texts';
import { CabinetScreen } from '@/modules/cabinet/components/cabinet-screen';
import { formatReleaseDate } from '@/modules/releases/lib/release-format';
import { CatalogFigures } from '@/modules/studio/components/catalog-figures';
import {
  UpcomingReleaseCard,
  UpcomingReleaseEmpty,
} from '@/modules/studio/components/upcoming-release-card';
import {
  refreshStudio,
  STUDIO_PERIOD,
  useAnalyticsOverview,
  useStudioStreams,
  useUpcomingRelease,
} from '@/modules/studio/lib/studio-queries';
import type { StreamsAnalytics } from '@/shared/api/generated/endpoints/advanced-analytics/advanced-analytics';
import { formatCount } from '@/shared/lib/format-count';
import { useOpenInTab } from '@/shared/navigation/use-focus-layer';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { CONTENT_GUTTER, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { ContentSection } from '@/shared/ui/content-section';
import { CircleInfoSolidIcon } from '@/shared/ui/icons/circle-info-solid-icon';
import { LoadError } from '@/shared/ui/load-error';
import { QueryView } from '@/shared/ui/query-view';
import { ScrollPage } from '@/shared/ui/scroll-page';

const TRACKS_SHOWN = 3;
const NO_DATA = 'Данных пока нет';
/**
 * Stands in while the catalogue totals are loading and also when they failed, as the screen reads
 * nothing but their data. A real zero is still shown as a figure, because only null and undefined
 * lead here.
 */
const UNKNOWN_FIGURE = '…';

/** The artist's music at a glance: the last month, the whole catalogue, the next release. */
export function StudioScreen() {
  const styles = useThemedStyles();
  const openInTab = useOpenInTab();
  const streams = useStudioStreams();
  const { data: catalogue } = useAnalyticsOverview();
  const analytics = streams.data;
  // False both before the analytics arrive and when they arrive without streams. The conditions
  // below therefore ask for `analytics` as well, or the note about missing reports would show
  // during loading.
  const hasStreams = analytics !== undefined && hasStreamingData(analytics);

  // Exactly one of the lead, the error, the spinner and the note is drawn. Data comes before
  // errors: if a refresh fails while earlier analytics are still held, they stay on screen and no
  // error replaces them. The note comes under the figures, the other three above them.
  return (
    <CabinetScreen title="Студия" isSectionHeader>
      <ScrollPage
        onRefresh={refreshStudio}
        gutter={CONTENT_GUTTER}
        gap={ANALYTICS_SECTION_GAP}
        endSpace={SPACE.xxxl}
      >
        <View style={styles.top}>
          {hasStreams ? <StreamsLead analytics={analytics} /> : null}
          {!analytics && streams.isError ? (
            <LoadError
              error={streams.error}
              fallbackMessage="Ошибка при загрузке аналитики стриминга"
              style={styles.error}
            />
          ) : null}
          {!analytics && !streams.isError ? <Spinner /> : null}
          <CatalogFigures
            figures={[
              {
                value:
                  catalogue?.totalStreams == null
                    ? UNKNOWN_FIGURE
                    : formatCount(catalogue.totalStreams),
                label: 'Прослушивания всего по каталогу',
              },
              {
                value: String(catalogue?.releases ?? UNKNOWN_FIGURE),
                label: 'Активные релизы в вашем каталоге',
              },
            ]}
          />
          {analytics && !hasStreams ? <NoStreamsNote /> : null}
        </View>
        {hasStreams ? (
          <TopTracks analytics={analytics} onMore={() => openInTab('/analytics')} />
        ) : null}
        <NearestRelease />
      </ScrollPage>
    </CabinetScreen>
  );
}

function StreamsLead({ analytics }: { analytics: StreamsAnalytics }) {
  const styles = useThemedStyles();
  const model = buildOverview(analytics);
  // Only the first series is drawn. Slicing keeps it a list, as the chart expects, and a model
  // without series gives an empty list instead of a missing entry.
  const series = useSeriesColors(model.series.slice(0, 1));
  // The trend is split from the other texts because it depends on the last week: with a total of 0
  // the hero gets null in its place, while the remaining texts are passed on as they are.
  const { trend, ...texts } = describeStreams(model, STUDIO_PERIOD);
  return (
    <View style={styles.lead}>
      <AnalyticsHero {...texts} trend={model.lastWeek.total > 0 ? trend : null} />
      <AnalyticsLineChart dates={model.dates} series={series} emptyText={NO_DATA} />
    </View>
  );
}

function NoStreamsNote() {
  const styles = useThemedStyles();
  return (
    <View style={styles.note}>
      <View style={styles.noteIcon}>
        <CircleInfoSolidIcon size={14} color={styles.faint.color} />
      </View>
      <AppText variant="composerChip" style={[styles.faint, styles.noteText]}>
        Цифры появятся, когда первый релиз выйдет на площадки и оттуда придут отчёты
      </AppText>
    </View>
  );
}

type TopTracksProps = { analytics: StreamsAnalytics; onMore: () => void };

function TopTracks({ analytics, onMore }: TopTracksProps) {
  const { tracks, tracksNote } = buildOverview(analytics);
  // Streams don't guarantee tracks. Without any, the whole section goes, with its title and its
  // way to the analytics tab, so the empty text of the list isn't reached from here.
  if (tracks.length === 0) return null;
  return (
    <ContentSection
      {...ANALYTICS_SECTION_LOOK}
      caption={tracksNote ?? undefined}
      title="Треки"
      onMore={onMore}
    >
      <AnalyticsTrackList
        rows={tracks.slice(0, TRACKS_SHOWN)}
        valueLabel="Стримы"
        emptyText={NO_DATA}
      />
    </ContentSection>
  );
}

function NearestRelease() {
  const styles = useThemedStyles();
  const query = useUpcomingRelease();
  // Read here as well because the caption lies outside `QueryView`. It is left out both before the
  // data has loaded and when there is no upcoming release; the body below tells these two apart.
  const release = query.data;
  return (
    <ContentSection
      {...ANALYTICS_SECTION_LOOK}
      caption={release ? `выходит ${formatReleaseDate(release.releaseDate)}` : undefined}
      title="Ближайший релиз"
    >
      <QueryView
        query={query}
        errorMessage="Не удалось загрузить релизы"
        errorStyle={styles.error}
        waiting={<Spinner />}
        waitingDelay={0}
        outlivesFailure={() => false}
      >
        {(nearest) =>
          nearest ? <UpcomingReleaseCard release={nearest} /> : <UpcomingReleaseEmpty />
        }
      </QueryView>
    </ContentSection>
  );
}

function Spinner() {
  const styles = useThemedStyles();
  // The indicator takes its colour as a prop and not from a style, so the themed colour is read
  // out of the `spinner` entry.
  return <ActivityIndicator color={styles.spinner.color} style={styles.waiting} />;
}

/**
 * `spinner` is never applied as a style and only carries a palette colour; `faint` does both, for
 * the text of the note and the colour of its icon. `noteText` takes the width left beside the
 * icon, so that a long note wraps there instead of running out of the row.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  top: { gap: SPACE.xxl },
  lead: { gap: ANALYTICS_HERO_GAP },
  error: { paddingHorizontal: 0 },
  note: { flexDirection: 'row', gap: SPACE.sm },
  noteIcon: { marginTop: 2 },
  noteText: { flex: 1 },
  faint: { color: palette.composerFaint },
  spinner: { color: palette.handwriting },
  waiting: { marginVertical: SPACE.xl },
}));
