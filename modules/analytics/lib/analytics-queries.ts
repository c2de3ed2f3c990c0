/*
 * Wraps the generated analytics requests in hooks that hand over the data without its envelope.
 * The streams are requested whatever the tariff, whereas the sources and the list of platforms
 * wait for full access, so the answer of `useAnalyticsAccess` has to reach them first.
 */
import { keepPreviousData, usePrefetchQuery } from '@tanstack/react-query';

import {
  type AnalyticsPeriod,
  getAdvancedAnalyticsGetUserStreamsQueryOptions,
  useAdvancedAnalyticsGetUserPlatform,
  useAdvancedAnalyticsGetUserPlatforms,
  useAdvancedAnalyticsGetUserSources,
  useAdvancedAnalyticsGetUserStreams,
} from '@/shared/api/generated/endpoints/advanced-analytics/advanced-analytics';
import { useTariffsGetMyEntitlements } from '@/shared/api/generated/endpoints/tariffs/tariffs';
import { refreshPaths } from '@/shared/api/refresh-paths';

/**
 * Five minutes: until then React Query takes the tariff from its cache without asking again.
 */
const ACCESS_FRESH_MS = 300_000;

/** How much of the analytics the tariff opens. */
export const useAnalyticsAccess = () =>
  useTariffsGetMyEntitlements({
    query: {
      staleTime: ACCESS_FRESH_MS,
      // Full access includes track access, so the pair never says full without track. A missing
      // track flag counts as closed.
      select: ({ canAccessFullAnalytics, canAccessTrackAnalytics }) => ({
        isFullAccess: canAccessFullAnalytics,
        isTrackAccess: canAccessFullAnalytics || canAccessTrackAnalytics === true,
      }),
    },
  });

export const useStreams = (period: AnalyticsPeriod) =>
  useAdvancedAnalyticsGetUserStreams({ period }, { query: { select: ({ data }) => data } });

/** Everybody sees the streams: they needn't wait until the tariff is known. */
export const usePrefetchedStreams = (period: AnalyticsPeriod) =>
  usePrefetchQuery(getAdvancedAnalyticsGetUserStreamsQueryOptions({ period }));

export const useListeningSources = (period: AnalyticsPeriod, isFullAccess: boolean) =>
  useAdvancedAnalyticsGetUserSources(
    { period },
    { query: { enabled: isFullAccess, select: ({ data }) => data } },
  );

/** The platforms with reports of their own. Those of the last period stay until the new ones come. */
export const useReportedPlatforms = (period: AnalyticsPeriod, isFullAccess: boolean) =>
  useAdvancedAnalyticsGetUserPlatforms(
    { period },
    {
      query: {
        enabled: isFullAccess,
        placeholderData: keepPreviousData,
        // One entry for each code: when a code comes twice, the `Map` keeps the place of the first
        // and the content of the last.
        select: ({ data: { platforms } }) => [
          ...new Map(platforms.map((platform) => [platform.code, platform])).values(),
        ],
      },
    },
  );

export const usePlatformReport = (code: string, period: AnalyticsPeriod) =>
  useAdvancedAnalyticsGetUserPlatform(code, { period }, { query: { select: ({ data }) => data } });

/**
 * Covers the tariff along with the figures, as it decides which of them are requested.
 */
export const refreshAnalytics = () =>
  refreshPaths(['/advanced-analytics', '/tariffs/my-entitlements']);
