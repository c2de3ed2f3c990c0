import { buildOverview, buildPlatformView } from '@/modules/analytics/lib/analytics-views';
import { listRangeDays } from '@/modules/analytics/lib/daily-series';
import type {
  PlatformAnalyticsReport,
  StreamsAnalytics,
} from '@/shared/api/generated/endpoints/advanced-analytics/advanced-analytics';

const DAY = '2024-03-01';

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
  expect(model.platformRows.map(({ key }) => key)).toEqual(['vk', 'constructor']);
  expect(model.series.map(({ values }) => values)).toEqual([[9], [6], [0]]);
});

it('a single platform has all the streams', () => {
  const platformBreakdown = { zvuk: { totalStreams: 1 } };
  expect(buildOverview(makeReport({ platformBreakdown })).platformNote).toBe('всё — Звук');
});

it.each([
  { length: 800, silent: 500, shown: 300 },
  { length: 366, silent: 100, shown: 366 },
  { length: 800, silent: 800, shown: 800 },
])('of $length days, the first $silent silent, $shown are shown', ({ length, silent, shown }) => {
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
  expect(model).toMatchObject({
    series: [{ values: [12] }],
    tiles: [{ label: 'Запуски' }, { label: 'Слушатели', note: 'за 28 дн.' }],
    sourcesNote: 'чаще всего — моя музыка',
    tracks: [{ key: '1', value: 12 }],
    mainMetricLabel: 'Запуски',
  });
  expect(model.sourceRows.map(({ secondaryValue }) => secondaryValue)).toEqual([3, 0, undefined]);
});

it('a platform without metrics still names its tracks and listeners', () => {
  const model = buildPlatformView(
    makePlatformReport({
      listeners: { total: 5, windowDays: 0 },
      topTracks: [{ trackName: 'Снег', metrics: { plays: 12 } }],
    }),
  );
  expect(model).toMatchObject({
    series: [],
    tiles: [{ key: 'listeners', note: 'за всё время' }],
    tracks: [{ value: 0 }],
    mainMetricLabel: 'Прослушивания',
  });
});
