/*
 * Checks how reports become the models that the screens draw, above all when data is incomplete or
 * oddly typed. Two makers give an otherwise empty report of one day, and each test overrides only
 * the fields it is about. The last table goes through reports that break their own types and
 * compares just the fields named in `shown`. As `toMatchObject` also compares the length of
 * arrays, a row too many fails there as well.
 */
import { buildOverview, buildPlatformView } from '@/modules/analytics/lib/analytics-views';
import { listRangeDays } from '@/modules/analytics/lib/daily-series';
import { buildSourceGroups } from '@/modules/analytics/lib/source-groups';
import type {
  PlatformAnalyticsReport,
  StreamsAnalytics,
} from '@/shared/api/generated/endpoints/advanced-analytics/advanced-analytics';

const DAY = '2024-03-01';

/**
 * All fields are present and empty, so the rows a test expects can only come from what it gives.
 */
const makeReport = (given: Partial<StreamsAnalytics> = {}): StreamsAnalytics => ({
  dateRange: { start: DAY, end: DAY },
  totalStreams: 0,
  streamHistory: [],
  platformBreakdown: {},
  countryBreakdown: {},
  topTracks: [],
  ...given,
});

const makePlatformReport = (
  given: Partial<PlatformAnalyticsReport> = {},
): PlatformAnalyticsReport => ({
  dateRange: { start: DAY, end: DAY },
  history: [],
  metrics: [],
  listeners: null,
  sources: [],
  topTracks: [],
  ...given,
});

it('a report becomes ranked rows, charted platforms and notes', () => {
  const model = buildOverview(
    makeReport({
      streamHistory: [{ date: DAY, streams: 9, platforms: { vk: 6 } }],
      platformBreakdown: {
        constructor: { totalStreams: 3 },
        vk: { totalStreams: 6 },
        deezer: { totalStreams: 0 },
      },
      countryBreakdown: { UNKNOWN: 7, KZ: 2 },
      topTracks: [
        { trackName: ' Поезд ', artist: 'Лея', releaseName: ' ', isrc: 'A', streams: 9 },
        { trackName: 'Снег', streams: 0 },
      ],
    }),
  );
  // The report's own total is 0 here, so 9 comes from adding up the days. The unknown country
  // leads with 7 and still gives way to KZ with 2. The second track has no ISRC and is told apart
  // by its name and index.
  expect(model).toMatchObject({
    totalStreams: 9,
    platformNote: 'лидирует VK Музыка',
    countryNote: 'больше всего — Казахстан',
    tracksNote: 'хит — Поезд',
    tracks: [
      { key: 'A', subtitle: 'Лея' },
      { key: 'Снег-1', subtitle: null },
    ],
  });
  // `deezer` has no streams and drops out; the others are ranked, 6 before 3.
  expect(model.platformRows.map(({ key }) => key)).toEqual(['vk', 'constructor']);
  // The total, then `vk`, then `constructor`: the day has no such key of its own, so it reads as 0
  // and not as the function that objects inherit.
  expect(model.series.map(({ values }) => values)).toEqual([[9], [6], [0]]);
});

it('a single platform has all the streams', () => {
  const platformBreakdown = { zvuk: { totalStreams: 1 } };
  expect(buildOverview(makeReport({ platformBreakdown })).platformNote).toBe('всё — Звук');
});

// The limit is 366 days. Over it the silent start goes, 800 − 500 = 300; at exactly 366 nothing is
// cut; a history that is silent to the end has no first day to begin on, so all 800 stay.
it.each([
  { length: 800, silent: 500, shown: 300 },
  { length: 366, silent: 100, shown: 366 },
  { length: 800, silent: 800, shown: 800 },
])('of $length days, the first $silent silent, $shown are shown', ({ length, silent, shown }) => {
  // Both ends belong to the range, hence one day less than `length` is added.
  const end = new Date(Date.parse(DAY) + (length - 1) * 86_400_000).toISOString();
  const dateRange = { start: DAY, end };
  const streamHistory = listRangeDays(dateRange).map((date, index) => ({
    date,
    streams: index < silent ? 0 : 1,
  }));
  const { dates, series } = buildOverview(makeReport({ dateRange, streamHistory }));
  expect(dates).toHaveLength(shown);
  expect(series[0]?.values).toHaveLength(shown);
});

it('a platform speaks in its own terms', () => {
  const model = buildPlatformView(
    makePlatformReport({
      history: [{ date: DAY, plays: '12' }],
      metrics: [{ key: 'plays', label: 'Запуски', total: 12 }],
      listeners: { total: 5, windowDays: 28 },
      sources: [
        { key: 'other', label: 'Другое', streams: 7, paidStreams: 3 },
        { key: 'own', label: 'Моя музыка', streams: 4, paidStreams: null },
        { key: 'radio', label: 'Радио', streams: 1 },
        { key: 'search', label: 'Поиск', streams: 0 },
      ],
      topTracks: [{ trackId: '1', trackName: 'Снег', metrics: { plays: 12 } }],
    }),
  );
  // The text '12' of the history is read as a number. `other` leads the sources with 7, yet the
  // note takes the next one, `own` with 4.
  expect(model).toMatchObject({
    series: [{ values: [12] }],
    tiles: [{ label: 'Запуски' }, { label: 'Слушатели', note: 'за 28 дн.' }],
    sourcesNote: 'чаще всего — моя музыка',
    tracks: [{ key: '1', value: 12 }],
    mainMetricLabel: 'Запуски',
  });
  // Three rows, as the source with 0 streams is gone: a given count, a null that reads as 0, and
  // an absent field that stays absent.
  expect(model.sourceRows.map(({ secondaryValue }) => secondaryValue)).toEqual([3, 0, undefined]);
});

it('a platform without metrics still names its tracks and listeners', () => {
  const model = buildPlatformView(
    makePlatformReport({
      listeners: { total: 5, windowDays: 0 },
      topTracks: [{ trackName: 'Снег', metrics: { plays: 12 } }],
    }),
  );
  // With no metric to read by, the 12 plays of the track are not picked up and its value is 0.
  expect(model).toMatchObject({
    series: [],
    tiles: [{ key: 'listeners', note: 'за всё время' }],
    tracks: [{ value: 0 }],
    mainMetricLabel: 'Прослушивания',
  });
});

const TWO_WEEKS = { start: DAY, end: '2024-03-14' };

/**
 * Takes a bare `object`, so a case can hold what the report's type doesn't describe, such as a
 * platform that is null.
 */
const buildHollowOverview = (given: object) => buildOverview(makeReport(given));
const buildHollowPlatform = (given: object) => buildPlatformView(makePlatformReport(given));
const buildHollowGroups = (...groups: object[]) =>
  buildSourceGroups({ groups, hasPrevious: true } as Parameters<typeof buildSourceGroups>[0]);

it.each([
  {
    hollow: 'a day without a date',
    // The trend shows where the week ends: 8–14 March has 150 and 1–7 March has 100, which is 50
    // percent up. Counted back from the end of the range, 30 March, the last week would be empty.
    // The 7 streams without a date are in neither.
    build: () =>
      buildHollowOverview({
        dateRange: { start: DAY, end: '2024-03-30' },
        streamHistory: [
          { date: DAY, streams: 100 },
          { date: '2024-03-14', streams: 150 },
          { date: null, streams: 7 },
        ],
      }),
    shown: { lastWeek: { total: 150, trend: { direction: 'up', percent: 50 } } },
  },
  {
    hollow: 'counts as texts',
    // Added as texts, '19' and '12' would give '1912' instead of 31, and compared as texts '9'
    // would rank above '22'.
    build: () =>
      buildHollowOverview({
        dateRange: TWO_WEEKS,
        totalStreams: '31',
        streamHistory: [
          { date: '2024-03-13', streams: '19' },
          { date: '2024-03-14', streams: '12' },
        ],
        countryBreakdown: { RU: '9', KZ: '22' },
        topTracks: [{ trackName: 'Снег', streams: '31' }],
      }),
    shown: {
      totalStreams: 31,
      lastWeek: { total: 31 },
      countryRows: [{ value: 22 }, { value: 9 }],
      tracks: [{ value: 31 }],
    },
  },
  {
    hollow: 'a platform without figures, a track without a name',
    // Null for `vk` reads as 0, which leaves it out of the rows; an empty track is still listed.
    build: () =>
      buildHollowOverview({
        platformBreakdown: { vk: null, zvuk: { totalStreams: '5' } },
        topTracks: [{}],
      }),
    shown: {
      platformRows: [{ key: 'zvuk', value: 5 }],
      tracks: [{ title: 'Без названия', value: 0 }],
    },
  },
  {
    hollow: 'metrics without a name or a total, unknown listeners, sources without a name',
    // The unnamed `long` goes altogether, while `saves` without a total loses its tile and keeps
    // its line in the chart. Listeners without a total get no tile either. The unnamed source is
    // shown under the general label, and the note passes over it.
    build: () =>
      buildHollowPlatform({
        metrics: [
          { key: 'plays', label: 'Запуски', total: '12' },
          { key: 'long', label: null, total: 4 },
          { key: 'saves', label: 'Сохранения', total: null },
        ],
        listeners: {},
        sources: [
          { key: 'a', label: null, streams: '9' },
          { key: 'b', label: 'Радио', streams: 5 },
        ],
        topTracks: [{ metrics: null }],
      }),
    shown: {
      tiles: [{ label: 'Запуски', value: 12 }],
      series: [{ key: 'plays' }, { key: 'saves' }],
      sourceRows: [{ label: 'Другое', value: 9 }, { label: 'Радио' }],
      sourcesNote: 'чаще всего — радио',
      tracks: [{ title: 'Без названия', value: 0 }],
    },
  },
  {
    hollow: 'listening groups without streams',
    // Missing counts read as 0, so the first group has the whole of both periods: 4 of 4 and 2 of
    // 2.
    build: () =>
      buildHollowGroups({ key: 'own', streams: '4', previousStreams: 2 }, { key: 'curated' }),
    shown: {
      rows: [
        { share: 100, previousShare: 100 },
        { share: 0, previousShare: 0 },
      ],
    },
  },
  {
    hollow: 'listening from elsewhere only',
    // The 90 streams keep the groups from being empty, but `other` is not a group that the note
    // can name.
    build: () => buildHollowGroups({ key: 'other', streams: 90, previousStreams: 3 }),
    shown: { isEmpty: false, note: null },
  },
])('a report is shown as far as it goes: $hollow', ({ build, shown }) => {
  expect(build()).toMatchObject(shown);
});
