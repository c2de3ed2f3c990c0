/*
 * Defines the read operations on the catalogue's analytics. Each `defineQuery` call turns one
 * address into a URL builder, a request function, a query key, query options and a hook, which are
 * renamed on export because all of them share this module's namespace. Only the overview describes
 * its answer; the other queries describe nothing but their parameters.
 */
import { record } from '@/shared/api/promised-answer';
import { defineQuery, type } from '@/shared/api/rest-operation';

/** The figures of the whole catalogue. */
export type CatalogueOverview = {
  /** Null while unknown, which is not 0. */
  totalStreams: number | null;
  releases: number;
};

/**
 * The one query here without `params`.
 */
export const {
  getUrl: getAnalyticsGetOverviewUrl,
  request: analyticsGetOverview,
  getQueryKey: getAnalyticsGetOverviewQueryKey,
  getQueryOptions: getAnalyticsGetOverviewQueryOptions,
  useOperation: useAnalyticsGetOverview,
} = defineQuery('/analytics/overview', { answer: record<CatalogueOverview>() });

/**
 * `object` accepts parameters of any shape, so the compiler won't catch a misspelt name such as
 * `page`.
 */
export const {
  getUrl: getAnalyticsGetReleaseAnalyticsUrl,
  request: analyticsGetReleaseAnalytics,
  getQueryKey: getAnalyticsGetReleaseAnalyticsQueryKey,
  getQueryOptions: getAnalyticsGetReleaseAnalyticsQueryOptions,
  useOperation: useAnalyticsGetReleaseAnalytics,
} = defineQuery('/analytics/releases', { params: type<object>() });

/**
 * `{id}` is a literal part of the address given here, a place for the release's id and not a query
 * parameter.
 */
export const {
  getUrl: getAnalyticsGetReleaseDetailsUrl,
  request: analyticsGetReleaseDetails,
  getQueryKey: getAnalyticsGetReleaseDetailsQueryKey,
  getQueryOptions: getAnalyticsGetReleaseDetailsQueryOptions,
  useOperation: useAnalyticsGetReleaseDetails,
} = defineQuery('/analytics/releases/{id}', { params: type<object>() });

export const {
  getUrl: getAnalyticsGetTrackAnalyticsUrl,
  request: analyticsGetTrackAnalytics,
  getQueryKey: getAnalyticsGetTrackAnalyticsQueryKey,
  getQueryOptions: getAnalyticsGetTrackAnalyticsQueryOptions,
  useOperation: useAnalyticsGetTrackAnalytics,
} = defineQuery('/analytics/tracks/{id}', { params: type<object>() });

/**
 * Like its neighbours it passes no `answer`, so the shape of the earnings isn't stated here.
 */
export const {
  getUrl: getAnalyticsGetEarningsAnalyticsUrl,
  request: analyticsGetEarningsAnalytics,
  getQueryKey: getAnalyticsGetEarningsAnalyticsQueryKey,
  getQueryOptions: getAnalyticsGetEarningsAnalyticsQueryOptions,
  useOperation: useAnalyticsGetEarningsAnalytics,
} = defineQuery('/analytics/earnings', { params: type<object>() });

export const {
  getUrl: getAnalyticsGetStreamingAnalyticsUrl,
  request: analyticsGetStreamingAnalytics,
  getQueryKey: getAnalyticsGetStreamingAnalyticsQueryKey,
  getQueryOptions: getAnalyticsGetStreamingAnalyticsQueryOptions,
  useOperation: useAnalyticsGetStreamingAnalytics,
} = defineQuery('/analytics/streams', { params: type<object>() });
