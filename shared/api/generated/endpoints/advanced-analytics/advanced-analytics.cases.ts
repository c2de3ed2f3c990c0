/*
 * Sample calls of the advanced analytics operations, each pairing an operation's name with the
 * method and address it sends and, where there is a query, with the parameters behind it.
 */
import type { OperationCase } from '@/shared/api/generated/endpoints/operation-case';

/**
 * The query in `sends` mirrors `params`: `{ period: '30d' }` gives `?period=30d`, and an entry
 * without `params` has no query. The `{code}` of a path stays unfilled and is not among the
 * `params`.
 */
export const cases: OperationCase[] = [
  {
    name: 'advancedAnalyticsGetUserStreams',
    sends: 'GET /advanced-analytics/streams?period=30d',
    params: { period: '30d' },
  },
  {
    name: 'advancedAnalyticsGetUserSources',
    sends: 'GET /advanced-analytics/sources?period=7d',
    params: { period: '7d' },
  },
  {
    name: 'advancedAnalyticsGetUserPlatforms',
    sends: 'GET /advanced-analytics/platforms?period=1y',
    params: { period: '1y' },
  },
  {
    name: 'advancedAnalyticsGetUserPlatform',
    sends: 'GET /advanced-analytics/platforms/{code}?period=all',
    params: { period: 'all' },
  },
  { name: 'advancedAnalyticsOverview', sends: 'GET /advanced-analytics/overview' },
  { name: 'advancedAnalyticsParserStatus', sends: 'GET /advanced-analytics/parser-status' },
  {
    name: 'advancedAnalyticsListImports',
    sends: 'GET /advanced-analytics/imports?page=1',
    params: { page: 1 },
  },
  { name: 'advancedAnalyticsImportCsv', sends: 'POST /advanced-analytics/import' },
  { name: 'advancedAnalyticsImportPlatform', sends: 'POST /advanced-analytics/import-platform' },
  {
    name: 'advancedAnalyticsTrigger',
    sends: 'POST /advanced-analytics/trigger?platform=vk',
    params: { platform: 'vk' },
  },
];
