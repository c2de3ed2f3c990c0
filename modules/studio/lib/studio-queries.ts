/*
 * Gathers the queries behind the studio screen: the analytics overview, the streams report and the
 * nearest upcoming release. The hooks hand the selected data on, and `refreshStudio` asks for all
 * their paths anew at once.
 */
import { useStreams } from '@/modules/analytics/lib/analytics-queries';
import { findUpcomingRelease } from '@/modules/studio/lib/find-upcoming-release';
import type { ApiEnvelope } from '@/shared/api/envelope';
import type { AnalyticsPeriod } from '@/shared/api/generated/endpoints/advanced-analytics/advanced-analytics';
import { useAnalyticsGetOverview } from '@/shared/api/generated/endpoints/analytics/analytics';
import {
  type ReleasesParams,
  type ReleasesPage,
  useReleaseGetUserReleases,
} from '@/shared/api/generated/endpoints/release/release';
import { refreshPaths } from '@/shared/api/refresh-paths';

export const STUDIO_PERIOD: AnalyticsPeriod = '30d';

/** Those that come out soonest are among the first. */
const APPROVED: ReleasesParams = {
  status: 'approved',
  sortBy: 'releaseDate',
  sortOrder: 'ASC',
  limit: 50,
};

/**
 * `select` takes the envelope off, so callers get the report itself.
 */
export const useAnalyticsOverview = () =>
  useAnalyticsGetOverview({ query: { select: ({ data }) => data } });

/** The analytics screen begins with the same report. */
export const useStudioStreams = () => useStreams(STUDIO_PERIOD);

/**
 * The clock is read when the selection runs, so "today" is the day of that run.
 */
const selectUpcomingRelease = ({ data }: ApiEnvelope<ReleasesPage>) =>
  findUpcomingRelease(data.releases, Date.now());

/**
 * The search sees only the one page of at most 50 releases, and gives null when none of them is
 * later than today.
 */
export const useUpcomingRelease = () =>
  useReleaseGetUserReleases(APPROVED, { query: { select: selectUpcomingRelease } });

export const refreshStudio = () =>
  refreshPaths(['/analytics/overview', '/advanced-analytics/streams', '/releases']);
