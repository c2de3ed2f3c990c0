import { success } from '@/server/core/answers';
import { type EndpointsOf, get } from '@/server/core/endpoint';
import type { Family } from '@/server/core/family';
import { listChart } from '@/server/showcase/chart';
import type * as Showcase from '@/shared/api/generated/endpoints/showcase/showcase';

const endpoints: EndpointsOf<typeof Showcase> = {
  showcaseGetTopTracks: get('/showcase/top-tracks', ({ state, query }) =>
    success(listChart(state).slice(0, Number(query.limit ?? 20))),
  ),
};

export const showcase = { endpoints } satisfies Family;
