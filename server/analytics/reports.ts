/*
 * Counts a person's single streams into the reports of the analytics screens. Each report first
 * cuts the listening down to the days of a period, then groups those streams by platform, country,
 * source or track. Nothing is stored between calls and the listening isn't changed, so the figures
 * of different reports agree for the same period. The days come with the latest first, and the
 * cuts by position rely on that order.
 */
import type { Listening, ListeningDay, Stream } from '@/server/analytics/seed-listening';
import { daysAgo } from '@/server/core/dates';
import { Refusal } from '@/server/core/refusal';
import type {
  AnalyticsDateRange,
  AnalyticsPeriod,
  AnalyticsPlatform,
  ListeningSources,
  PlatformAnalyticsReport,
  StreamsAnalytics,
  TopTrackStat,
} from '@/shared/api/generated/endpoints/advanced-analytics/advanced-analytics';

/**
 * 'all' has no entry, as its length differs from person to person.
 */
const PERIOD_DAYS: Record<Exclude<AnalyticsPeriod, 'all'>, number> = {
  '7d': 7,
  '30d': 30,
  '90d': 90,
  '1y': 365,
};

/** Every platform that has a report of its own, in the order of their tabs. */
const PLATFORMS: AnalyticsPlatform[] = [
  { code: 'yandex', name: 'Яндекс Музыка' },
  { code: 'vk', name: 'VK Музыка' },
  { code: 'spotify', name: 'Spotify' },
  { code: 'zvuk', name: 'Звук' },
  { code: 'A/B City', name: 'A/B City' },
];

/** How a platform names the ways to its listeners. The first two tell how many listened for long. */
const PLATFORM_SOURCES = [
  { key: 'algorithm', label: 'Рекомендации' },
  { key: 'curated', label: 'Плейлисты редакции' },
  { key: 'own', label: 'Коллекции слушателей' },
  { key: 'other', label: 'Другое' },
] as const;

/**
 * The platforms vk, yandex, vk give { vk: 2, yandex: 1 }. A key that no item has is missing, not
 * 0, so readers must allow for undefined.
 */
const countBy = <Item>(items: readonly Item[], getKey: (item: Item) => string) => {
  const counts: Record<string, number> = {};
  for (const item of items) counts[getKey(item)] = (counts[getKey(item)] ?? 0) + 1;
  return counts;
};

const listStreams = (days: readonly ListeningDay[]): Stream[] => days.flatMap((day) => day.streams);

/**
 * The cast lets any text in: 'all', a missing period and an unknown one find no entry and fall
 * back to the whole history.
 */
function getPeriodDays({ historyDays }: Listening, period: string | undefined): number {
  return PERIOD_DAYS[period as keyof typeof PERIOD_DAYS] ?? historyDays;
}

/** The days of the period, the earliest first. */
const listDays = (listening: Listening, period: string | undefined): ListeningDay[] =>
  listening.days.slice(0, getPeriodDays(listening, period)).reverse();

/**
 * The range follows the period's length, not the days with data: with a history of 800 days of
 * which 300 were heard, 'all' starts 800 days ago.
 */
const getDateRange = (listening: Listening, period: string | undefined): AnalyticsDateRange => ({
  start: daysAgo(getPeriodDays(listening, period)).slice(0, 10),
  end: daysAgo(0),
});

/** The most heard first. */
function rankTracks(streams: readonly Stream[]): { track: TopTrackStat; streams: Stream[] }[] {
  // Tracks are told apart as objects, not by name or id, so streams of one track must share one
  // object; a copy would be ranked on its own. Tracks with equal counts stay in the order in which
  // they were first heard.
  const tracks = [...new Set(streams.map(({ track }) => track))];
  return tracks
    .map((track) => ({ track, streams: streams.filter((stream) => stream.track === track) }))
    .sort((one, other) => other.streams.length - one.streams.length);
}

/**
 * All the figures come from the same list of streams, so the days, the platforms and the countries
 * each add up to totalStreams. A day without streams stays in the history with 0.
 */
export function reportStreams(listening: Listening, period: string | undefined): StreamsAnalytics {
  const days = listDays(listening, period);
  const streams = listStreams(days);
  return {
    dateRange: getDateRange(listening, period),
    totalStreams: streams.length,
    streamHistory: days.map((day) => ({
      date: day.date,
      streams: day.streams.length,
      platforms: countBy(day.streams, ({ platform }) => platform),
    })),
    platformBreakdown: Object.fromEntries(
      Object.entries(countBy(streams, ({ platform }) => platform)).map(([platform, count]) => [
        platform,
        { totalStreams: count },
      ]),
    ),
    countryBreakdown: countBy(streams, ({ country }) => country),
    topTracks: rankTracks(streams).map(({ track, streams: heard }) => ({
      ...track,
      streams: heard.length,
    })),
  };
}

/**
 * Sets the period against the equally long stretch before it: '7d' compares the entries 0 to 6
 * with 7 to 13. hasPrevious asks for a full stretch: 60 days of listening have one for '30d', but
 * none for '90d'.
 */
export function reportSources(listening: Listening, period: string | undefined): ListeningSources {
  const length = getPeriodDays(listening, period);
  const previousDays = listening.days.slice(length, 2 * length);
  const streams = countBy(listStreams(listDays(listening, period)), ({ source }) => source);
  const previous = countBy(listStreams(previousDays), ({ source }) => source);
  return {
    groups: PLATFORM_SOURCES.map(({ key }) => ({
      key,
      streams: streams[key] ?? 0,
      previousStreams: previous[key] ?? 0,
    })),
    hasPrevious: previousDays.length === length,
  };
}

/** Those that were heard in the period. */
export function listPlatforms(
  listening: Listening,
  period: string | undefined,
): AnalyticsPlatform[] {
  // Filtering the fixed list keeps the order of the tabs, whichever platform was heard most.
  const heard = countBy(listStreams(listDays(listening, period)), ({ platform }) => platform);
  return PLATFORMS.filter(({ code }) => heard[code]);
}

/**
 * An unknown code is refused before anything is counted, while a known platform that nobody heard
 * gets a report full of zeros.
 */
export function reportPlatform(
  listening: Listening,
  code: string,
  period: string | undefined,
): PlatformAnalyticsReport {
  if (!PLATFORMS.some((platform) => platform.code === code)) {
    throw new Refusal(404, 'Площадка не найдена');
  }
  // Only the streams are filtered, not the days, so the history has no gaps where the platform was
  // silent.
  const days = listDays(listening, period).map(({ date, streams }) => ({
    date,
    streams: streams.filter(({ platform }) => platform === code),
  }));
  const streams = listStreams(days);
  const countLong = (list: Stream[]) => list.filter(({ isLong }) => isLong).length;
  // Spreading false adds nothing, so the last two sources lack paidStreams altogether instead of
  // showing 0. This depends on the order of PLATFORM_SOURCES.
  const sources = PLATFORM_SOURCES.map(({ key, label }, index) => {
    const found = streams.filter(({ source }) => source === key);
    return {
      key,
      label,
      streams: found.length,
      ...(index < 2 && { paidStreams: countLong(found) }),
    };
  });
  // The listeners are derived from the streams, a third of them rounded up: 10 streams give 4
  // listeners, and 0 give 0. Their window stays 28 days whatever the period is.
  return {
    dateRange: getDateRange(listening, period),
    history: days.map((day) => ({
      date: day.date,
      streams: day.streams.length,
      // The platforms' own reports hold their figures as text.
      long: String(countLong(day.streams)),
    })),
    metrics: [
      { key: 'streams', label: 'Прослушивания', total: streams.length },
      { key: 'long', label: 'Дольше 30 секунд', total: countLong(streams) },
    ],
    listeners: { total: Math.ceil(streams.length / 3), windowDays: 28 },
    sources,
    topTracks: rankTracks(streams).map(({ track, streams: heard }) => ({
      ...track,
      metrics: { streams: heard.length, long: countLong(heard) },
    })),
  };
}
