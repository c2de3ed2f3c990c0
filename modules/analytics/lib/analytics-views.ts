/*
 * Turns analytics reports into models that the screens can draw as they are: ranked bars, daily
 * lines, track rows and short notes. `buildOverview` serves all platforms together and
 * `buildPlatformView` a single one, with the same helpers. In both, the days are settled first,
 * the lines are then read along those days, and a long silent start is cut last. Counts go through
 * `parseCount`, since a report may bring them as texts or leave them out. The notes on platforms,
 * countries and sources rely on rows that are already ranked.
 */
import {
  getCountryName,
  getPlatformName,
  UNKNOWN_COUNTRY,
} from '@/modules/analytics/lib/analytics-names';
import {
  fillMissingDays,
  type LastWeekSummary,
  listReportedDays,
  sum,
  summarizeLastWeek,
  toDay,
} from '@/modules/analytics/lib/daily-series';
import { shortenTitle } from '@/modules/analytics/lib/format-share';
import type { ChartSeries } from '@/modules/analytics/lib/series-colors';
import { SOURCE_GROUPS } from '@/modules/analytics/lib/source-groups';
import type {
  PlatformAnalyticsReport,
  StreamsAnalytics,
  TopTrackStat,
} from '@/shared/api/generated/endpoints/advanced-analytics/advanced-analytics';
import type { ImageRef } from '@/shared/api/image-url';
import { parseCount } from '@/shared/lib/parse-count';
import { toNote } from '@/shared/ui/handwriting';

/**
 * `key` stays as the report wrote it, since daily values and colours are looked up by it; `label`
 * is for reading. An absent `secondaryValue` means there is nothing to show, which differs from 0.
 */
export type BarRow = { key: string; label: string; value: number; secondaryValue?: number };

export type AnalyticsTrackRow = {
  key: string;
  title: string;
  subtitle: string | null;
  imageKey: ImageRef | null;
  releaseId: string | null;
  value: number;
};

/**
 * A line has one value for each of `dates`, at the same index, so the two can only be cut
 * together.
 */
type DailyChart = { dates: string[]; series: ChartSeries[] };

export type OverviewModel = DailyChart & {
  totalStreams: number;
  lastWeek: LastWeekSummary;
  platformRows: BarRow[];
  countryRows: BarRow[];
  platformNote: string | null;
  countryNote: string | null;
  tracks: AnalyticsTrackRow[];
  tracksNote: string | null;
};

export type MetricTile = { key: string; label: string; value: number; note?: string };

export type PlatformViewModel = DailyChart & {
  tiles: MetricTile[];
  sourceRows: BarRow[];
  sourcesNote: string | null;
  tracks: AnalyticsTrackRow[];
  tracksNote: string | null;
  mainMetricLabel: string;
};

const COUNTRIES_SHOWN = 5;
/**
 * The total comes on top of these, so the overview has at most five lines.
 */
const PLATFORMS_CHARTED = 4;
const METRICS_CHARTED = 5;
const TITLE_MAX = 32;
/** Up to a year, a period shows all its days. */
const WHOLE_RANGE_MAX_DAYS = 366;

/** A value of an answer under a key that came from outside; 0 when there is none. */
const readValue = (values: object | undefined, key: string): number =>
  values && Object.hasOwn(values, key) ? parseCount((values as Record<string, unknown>)[key]) : 0;

/**
 * `filter` makes a new array, so the sort in place doesn't disturb the caller's rows. Equal values
 * keep their order.
 */
const keepRanked = <Row extends BarRow>(rows: Row[]): Row[] =>
  rows.filter(({ value }) => value > 0).sort((one, other) => other.value - one.value);

/** A long history begins on its first day that isn't empty. */
function skipSilentStart({ dates, series }: DailyChart): DailyChart {
  if (dates.length <= WHOLE_RANGE_MAX_DAYS) return { dates, series };
  // One value above 0 in any line is enough for a day to count.
  const start = dates.findIndex((_, day) => series.some(({ values }) => (values[day] ?? 0) > 0));
  // 0 means that the first day already has something, −1 that no day has. Nothing is cut in either
  // case; `slice(-1)` would leave a single day.
  if (start <= 0) return { dates, series };
  return {
    dates: dates.slice(start),
    series: series.map((line) => ({ ...line, values: line.values.slice(start) })),
  };
}

/**
 * The key and the value come from the caller, because the two reports identify and count tracks
 * differently. Blank parts are left out of the subtitle, and with none left it is null.
 */
const toTrackRow = (
  { trackName, artist, releaseName, imageKey, releaseId }: TopTrackStat,
  key: string,
  value: number,
): AnalyticsTrackRow => ({
  key,
  title: trackName || 'Без названия',
  subtitle: [artist, releaseName].filter((text) => text?.trim()).join(' · ') || null,
  imageKey: imageKey ?? null,
  releaseId: releaseId ?? null,
  value,
});

/**
 * Takes the first track without sorting, so it relies on the order of the report. Null when there
 * are no tracks.
 */
const describeHit = ([hit]: AnalyticsTrackRow[]): string | null =>
  hit ? `хит — ${shortenTitle(hit.title, TITLE_MAX)}` : null;

export const hasStreamingData = ({
  totalStreams,
  streamHistory,
  topTracks,
}: StreamsAnalytics): boolean =>
  totalStreams > 0 || streamHistory.length > 0 || topTracks.length > 0;

/**
 * Needs ranked rows without zeros: a lone row then means that no other platform had streams.
 */
function describePlatforms([leader, ...others]: BarRow[]): string | null {
  if (!leader) return null;
  return `${others.length > 0 ? 'лидирует ' : 'всё — '}${leader.label}`;
}

/**
 * Unknown listeners may lead the rows, but the first country with a name gets the note.
 */
function describeCountries(rows: BarRow[]): string | null {
  const leader = rows.find(({ label }) => label !== UNKNOWN_COUNTRY);
  return leader ? `больше всего — ${leader.label}` : null;
}

export function buildOverview(report: StreamsAnalytics): OverviewModel {
  const { dateRange, streamHistory, platformBreakdown, countryBreakdown, topTracks } = report;
  // Missing days are filled in so that the lines and the weekly summary run over consecutive days.
  const days = fillMissingDays(
    streamHistory.map(({ date, streams }) => ({ date, value: parseCount(streams) })),
    dateRange,
  );
  const values = days.map(({ value }) => value);
  const platformRows = keepRanked(
    Object.entries(platformBreakdown).map(([key, platform]) => ({
      key,
      label: getPlatformName(key),
      value: readValue(platform, 'totalStreams'),
    })),
  );
  const countryRows = keepRanked(
    Object.entries(countryBreakdown).map(([key, streams]) => ({
      key,
      label: getCountryName(key),
      value: parseCount(streams),
    })),
  ).slice(0, COUNTRIES_SHOWN);
  // Without an ISRC the index keeps two tracks of the same name apart.
  const tracks = topTracks.map((track, index) =>
    toTrackRow(track, track.isrc || `${track.trackName}-${index}`, parseCount(track.streams)),
  );
  // Keyed by `toDay`, so that a record is found by the plain dates of `days` even if the history
  // writes a time as well.
  const platformsByDay = new Map(
    streamHistory.map(({ date, platforms }) => [toDay(date), platforms]),
  );

  // The total and the last week are taken from the uncut days. When the report's own total reads
  // as 0, the sum of the days stands in for it.
  return {
    ...skipSilentStart({
      dates: days.map(({ date }) => date),
      series: [
        { key: 'total', label: 'Всего', values },
        ...platformRows.slice(0, PLATFORMS_CHARTED).map(({ key, label }) => ({
          key,
          label,
          values: days.map(({ date }) => readValue(platformsByDay.get(date), key)),
        })),
      ],
    }),
    totalStreams: parseCount(report.totalStreams) || sum(values),
    lastWeek: summarizeLastWeek(days),
    platformRows,
    countryRows,
    platformNote: describePlatforms(platformRows),
    countryNote: describeCountries(countryRows),
    tracks,
    tracksNote: describeHit(tracks),
  };
}

const describeListeners = ({
  total,
  windowDays,
}: NonNullable<PlatformAnalyticsReport['listeners']>): MetricTile => ({
  key: 'listeners',
  label: 'Слушатели',
  value: total,
  note: windowDays > 0 ? `за ${windowDays} дн.` : 'за всё время',
});

export function buildPlatformView(report: PlatformAnalyticsReport): PlatformViewModel {
  const { dateRange, history, listeners, sources, topTracks } = report;
  // A figure says nothing without its name, and nothing new when it comes twice.
  const metrics = report.metrics.filter(
    ({ key, label }, index) =>
      label && report.metrics.findIndex((metric) => metric.key === key) === index,
  );
  // Whole records are kept, as each metric is a field of its own in them: `{ date, plays: '12' }`
  // gives 12 under `plays`.
  const recordsByDay = new Map(history.map((record) => [toDay(record.date), record]));
  // The lines are all read along these dates, and a metric that a day lacks gives 0.
  const dates = listReportedDays(dateRange, [...recordsByDay.keys()]);
  // The first named metric gives the tracks their value and their label; it is undefined when the
  // platform has none.
  const [mainMetric] = metrics;
  const sourceRows = keepRanked(
    sources.map(({ key, label, streams, paidStreams }) => ({
      key,
      label: label || SOURCE_GROUPS.other.label,
      value: parseCount(streams),
      // Null is a platform's word for none; without any word there is nothing to show.
      ...(paidStreams !== undefined && { secondaryValue: parseCount(paidStreams) }),
    })),
  );
  // Checked by label too, because a source without a name has been given the label of `other`
  // under a key of its own.
  const mainSource = sourceRows.find(
    ({ key, label }) => key !== 'other' && label !== SOURCE_GROUPS.other.label,
  );
  const tracks = topTracks.map((track, index) =>
    toTrackRow(
      track,
      track.trackId || track.isrc || `${track.trackName}-${index}`,
      mainMetric ? readValue(track.metrics, mainMetric.key) : 0,
    ),
  );

  // Only the first five metrics get a line, while the tiles take any metric with a total. Tiles
  // without a value are dropped before `parseCount`, which would turn null into a 0 that the
  // platform never reported.
  return {
    ...skipSilentStart({
      dates,
      series: metrics.slice(0, METRICS_CHARTED).map(({ key, label }) => ({
        key,
        label,
        values: dates.map((date) => readValue(recordsByDay.get(date), key)),
      })),
    }),
    tiles: [
      ...metrics.map(({ key, label, total }) => ({ key, label, value: total })),
      ...(listeners ? [describeListeners(listeners)] : []),
    ]
      .filter(({ value }) => value != null)
      .map((tile) => ({ ...tile, value: parseCount(tile.value) })),
    sourceRows,
    sourcesNote: mainSource ? `чаще всего — ${toNote(mainSource.label)}` : null,
    tracks,
    tracksNote: describeHit(tracks),
    mainMetricLabel: mainMetric?.label ?? 'Прослушивания',
  };
}
