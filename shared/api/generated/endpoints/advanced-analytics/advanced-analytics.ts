import type { ImageRef } from '@/shared/api/image-url';
import { record } from '@/shared/api/promised-answer';
import { defineMutation, defineQuery, type } from '@/shared/api/rest-operation';

export type AnalyticsPeriod = '7d' | '30d' | '90d' | '1y' | 'all';

export type AnalyticsParams = { period?: AnalyticsPeriod };

/** First and last day. The first ten characters of every date here are its calendar day. */
export type AnalyticsDateRange = { start: string; end: string };

/** A track in a report. */
export type TopTrackStat = {
  trackId?: string;
  isrc?: string;
  trackName: string;
  artist?: string;
  releaseName?: string;
  imageKey?: ImageRef | null;
  /** The user's release that holds the track. */
  releaseId?: string | null;
};

/** Platforms are named by their codes in any letter case. */
export type StreamsAnalytics = {
  dateRange: AnalyticsDateRange;
  /** When it is 0, the days may still add up to more. */
  totalStreams: number;
  /** Days without streams may be missing. */
  streamHistory: { date: string; streams: number; platforms?: Record<string, number> }[];
  platformBreakdown: Record<string, { totalStreams: number }>;
  /** By two-letter code, Russian name or "UNKNOWN". */
  countryBreakdown: Record<string, number>;
  topTracks: (TopTrackStat & { streams: number })[];
};

/** Where listeners found the music, now and in the period before. */
export type ListeningSources = {
  groups: {
    key: 'algorithm' | 'curated' | 'own' | 'other';
    streams: number;
    previousStreams: number;
  }[];
  hasPrevious: boolean;
};

/** A platform with a report of its own. */
export type AnalyticsPlatform = { code: string; name: string };

export type PlatformAnalyticsReport = {
  dateRange: AnalyticsDateRange;
  /** Beside the date, a number or numeric text under the key of each metric. */
  history: { date: string; [metricKey: string]: number | string | undefined }[];
  /** The first metric is the main one. */
  metrics: { key: string; label: string; total: number }[];
  /** Unique listeners of the last days; a window of 0 is the whole history. */
  listeners: { total: number; windowDays: number } | null;
  /** The paid streams lasted longer than 30 seconds; absent where the platform doesn't count them. */
  sources: { key: string; label: string; streams: number; paidStreams?: number | null }[];
  topTracks: (TopTrackStat & { metrics: Record<string, number> })[];
};

export const {
  getUrl: getAdvancedAnalyticsGetUserStreamsUrl,
  request: advancedAnalyticsGetUserStreams,
  getQueryKey: getAdvancedAnalyticsGetUserStreamsQueryKey,
  getQueryOptions: getAdvancedAnalyticsGetUserStreamsQueryOptions,
  useOperation: useAdvancedAnalyticsGetUserStreams,
} = defineQuery('/advanced-analytics/streams', {
  answer: record<StreamsAnalytics>(
    'dateRange',
    'streamHistory[].date',
    'platformBreakdown',
    'countryBreakdown',
    'topTracks[]',
  ),
  params: type<AnalyticsParams>(),
});

export const {
  getUrl: getAdvancedAnalyticsGetUserSourcesUrl,
  request: advancedAnalyticsGetUserSources,
  getQueryKey: getAdvancedAnalyticsGetUserSourcesQueryKey,
  getQueryOptions: getAdvancedAnalyticsGetUserSourcesQueryOptions,
  useOperation: useAdvancedAnalyticsGetUserSources,
} = defineQuery('/advanced-analytics/sources', {
  answer: record<ListeningSources>('groups[].key'),
  params: type<AnalyticsParams>(),
});

export const {
  getUrl: getAdvancedAnalyticsGetUserPlatformsUrl,
  request: advancedAnalyticsGetUserPlatforms,
  getQueryKey: getAdvancedAnalyticsGetUserPlatformsQueryKey,
  getQueryOptions: getAdvancedAnalyticsGetUserPlatformsQueryOptions,
  useOperation: useAdvancedAnalyticsGetUserPlatforms,
} = defineQuery('/advanced-analytics/platforms', {
  answer: record<{ platforms: AnalyticsPlatform[] }>('platforms[].code', 'platforms[].name'),
  params: type<AnalyticsParams>(),
});

export const {
  getUrl: getAdvancedAnalyticsGetUserPlatformUrl,
  request: advancedAnalyticsGetUserPlatform,
  getQueryKey: getAdvancedAnalyticsGetUserPlatformQueryKey,
  getQueryOptions: getAdvancedAnalyticsGetUserPlatformQueryOptions,
  useOperation: useAdvancedAnalyticsGetUserPlatform,
} = defineQuery('/advanced-analytics/platforms/{code}', {
  answer: record<PlatformAnalyticsReport>(
    'dateRange',
    'history[].date',
    'metrics[].key',
    'sources[]',
    'topTracks[]',
  ),
  params: type<AnalyticsParams>(),
});

export const {
  getUrl: getAdvancedAnalyticsOverviewUrl,
  request: advancedAnalyticsOverview,
  getQueryKey: getAdvancedAnalyticsOverviewQueryKey,
  getQueryOptions: getAdvancedAnalyticsOverviewQueryOptions,
  useOperation: useAdvancedAnalyticsOverview,
} = defineQuery('/advanced-analytics/overview');

export const {
  getUrl: getAdvancedAnalyticsParserStatusUrl,
  request: advancedAnalyticsParserStatus,
  getQueryKey: getAdvancedAnalyticsParserStatusQueryKey,
  getQueryOptions: getAdvancedAnalyticsParserStatusQueryOptions,
  useOperation: useAdvancedAnalyticsParserStatus,
} = defineQuery('/advanced-analytics/parser-status');

export const {
  getUrl: getAdvancedAnalyticsListImportsUrl,
  request: advancedAnalyticsListImports,
  getQueryKey: getAdvancedAnalyticsListImportsQueryKey,
  getQueryOptions: getAdvancedAnalyticsListImportsQueryOptions,
  useOperation: useAdvancedAnalyticsListImports,
} = defineQuery('/advanced-analytics/imports', { params: type<object>() });

export const {
  getUrl: getAdvancedAnalyticsImportCsvUrl,
  request: advancedAnalyticsImportCsv,
  getMutationKey: getAdvancedAnalyticsImportCsvMutationKey,
  getMutationOptions: getAdvancedAnalyticsImportCsvMutationOptions,
  useOperation: useAdvancedAnalyticsImportCsv,
} = defineMutation('advancedAnalyticsImportCsv', 'POST', '/advanced-analytics/import');

export const {
  getUrl: getAdvancedAnalyticsImportPlatformUrl,
  request: advancedAnalyticsImportPlatform,
  getMutationKey: getAdvancedAnalyticsImportPlatformMutationKey,
  getMutationOptions: getAdvancedAnalyticsImportPlatformMutationOptions,
  useOperation: useAdvancedAnalyticsImportPlatform,
} = defineMutation(
  'advancedAnalyticsImportPlatform',
  'POST',
  '/advanced-analytics/import-platform',
);

export const {
  getUrl: getAdvancedAnalyticsTriggerUrl,
  request: advancedAnalyticsTrigger,
  getMutationKey: getAdvancedAnalyticsTriggerMutationKey,
  getMutationOptions: getAdvancedAnalyticsTriggerMutationOptions,
  useOperation: useAdvancedAnalyticsTrigger,
} = defineMutation('advancedAnalyticsTrigger', 'POST', '/advanced-analytics/trigger', {
  params: type<object>(),
});
