/*
 * Answers the requests for listening figures. Each endpoint fetches the listening of the person
 * who asks, hands it to a report function, with the period from the query where there is one, and
 * wraps the result as a success. Nothing is counted or stored in the endpoints themselves, so a
 * change to a figure belongs in the reports or in the seeds.
 */
import {
  listPlatforms,
  reportPlatform,
  reportSources,
  reportStreams,
} from '@/server/analytics/reports';
import {
  ARTIST_LISTENING,
  LABEL_LISTENING,
  type Listening,
  seedListening,
  SINGLE_LISTENING,
} from '@/server/analytics/seed-listening';
import { success } from '@/server/core/answers';
import { type EndpointsOf, get } from '@/server/core/endpoint';
import type { Family } from '@/server/core/family';
import { createPersonalSlice } from '@/server/core/slices';
import { getCatalogue } from '@/server/releases/catalogue';
import type * as AdvancedAnalytics from '@/shared/api/generated/endpoints/advanced-analytics/advanced-analytics';
import type * as Analytics from '@/shared/api/generated/endpoints/analytics/analytics';

/**
 * The first function makes an empty history, from which the reports count zero streams; the
 * functions under the keys make seeded ones.
 */
const getListening = createPersonalSlice<Listening>(() => ({ historyDays: 0, days: [] }), {
  artist: (person) => seedListening(person, ARTIST_LISTENING),
  polus: (person) => seedListening(person, LABEL_LISTENING),
  sonya: (person) => seedListening(person, SINGLE_LISTENING),
  tim: (person) => seedListening(person, SINGLE_LISTENING),
});

/**
 * A platform's code comes from the path, and reportPlatform refuses an unknown one with 404. The
 * overview has no period: it asks for 'all', which counts the whole history, and of the releases
 * it counts only the live ones.
 */
const endpoints: EndpointsOf<typeof AdvancedAnalytics & typeof Analytics> = {
  advancedAnalyticsGetUserStreams: get('/advanced-analytics/streams', ({ me, query }) =>
    success(reportStreams(getListening(me), query.period)),
  ),

  advancedAnalyticsGetUserSources: get('/advanced-analytics/sources', ({ me, query }) =>
    success(reportSources(getListening(me), query.period)),
  ),

  advancedAnalyticsGetUserPlatforms: get('/advanced-analytics/platforms', ({ me, query }) =>
    success({ platforms: listPlatforms(getListening(me), query.period) }),
  ),

  advancedAnalyticsGetUserPlatform: get(
    '/advanced-analytics/platforms/{code}',
    ({ me, path, query }) => success(reportPlatform(getListening(me), path.code, query.period)),
  ),

  analyticsGetOverview: get('/analytics/overview', ({ me }) =>
    success({
      totalStreams: reportStreams(getListening(me), 'all').totalStreams,
      releases: getCatalogue(me).releases.filter(({ isLive }) => isLive).length,
    }),
  ),
};

/** How often people's music is heard, where and by whom. */
export const analytics = { endpoints } satisfies Family;
