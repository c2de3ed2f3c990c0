/*
 * Answers with the head of the shared chart: as many tracks as limit asks for, or 20 without it.
 */
import { success } from '@/server/core/answers';
import { type EndpointsOf, get } from '@/server/core/endpoint';
import type * as Showcase from '@/shared/api/generated/endpoints/showcase/showcase';

export const showcase: EndpointsOf<typeof Showcase> = {
  showcaseGetTopTracks: get('/showcase/top-tracks', ({ state, query }) =>
    success(state.chart.slice(0, Number(query.limit ?? 20))),
  ),
};
