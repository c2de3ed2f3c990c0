/*
 * Sample calls of the analytics queries, each with the request line it sends.
 */
import type { OperationCase } from '@/shared/api/generated/endpoints/operation-case';

/**
 * `{ page: 1 }` shows up in `sends` as `?page=1`; the overview takes no parameters and has no
 * query. `{id}` stays unfilled in the paths.
 */
export const cases: OperationCase[] = [
  { name: 'analyticsGetOverview', sends: 'GET /analytics/overview' },
  {
    name: 'analyticsGetReleaseAnalytics',
    sends: 'GET /analytics/releases?page=1',
    params: { page: 1 },
  },
  {
    name: 'analyticsGetReleaseDetails',
    sends: 'GET /analytics/releases/{id}?page=1',
    params: { page: 1 },
  },
  {
    name: 'analyticsGetTrackAnalytics',
    sends: 'GET /analytics/tracks/{id}?page=1',
    params: { page: 1 },
  },
  {
    name: 'analyticsGetEarningsAnalytics',
    sends: 'GET /analytics/earnings?page=1',
    params: { page: 1 },
  },
  {
    name: 'analyticsGetStreamingAnalytics',
    sends: 'GET /analytics/streams?page=1',
    params: { page: 1 },
  },
];
