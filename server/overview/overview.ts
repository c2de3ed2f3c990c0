/*
 * Serves what is the same for every user: stories, ecosystem posts and the chart of top tracks.
 * Stories and posts come from slices of the state that begin with seeds, the chart from listChart;
 * no route here looks at the caller or changes anything.
 */
import { numberPage, success } from '@/server/core/answers';
import { type EndpointsOf, get } from '@/server/core/endpoint';
import type { Family } from '@/server/core/family';
import { createSlice } from '@/server/core/slices';
import { listChart } from '@/server/overview/chart';
import { seedEcosystemPosts } from '@/server/overview/seed-ecosystem-posts';
import { seedStories } from '@/server/overview/seed-stories';
import type * as EcosystemPosts from '@/shared/api/generated/endpoints/ecosystem-posts/ecosystem-posts';
import type * as Showcase from '@/shared/api/generated/endpoints/showcase/showcase';
import type * as Stories from '@/shared/api/generated/endpoints/stories/stories';

const getStories = createSlice(seedStories);
const getEcosystemPosts = createSlice(seedEcosystemPosts);

/**
 * The intersection makes one object answer for three API groups, so leaving out a route of any of
 * them fails to compile. Top tracks are cut to the limit in the query, 20 when none is given.
 */
const endpoints: EndpointsOf<typeof EcosystemPosts & typeof Showcase & typeof Stories> = {
  storiesGetActiveStories: get('/stories', ({ state }) => success(getStories(state))),

  ecosystemPostsFindAll: get('/ecosystem-posts', ({ state, query }) =>
    success(numberPage('posts', getEcosystemPosts(state), query)),
  ),

  showcaseGetTopTracks: get('/showcase/top-tracks', ({ state, query }) =>
    success(listChart(state).slice(0, Number(query.limit ?? 20))),
  ),
};

/** What the service itself tells everybody: news, stories, the chart. */
export const overview = { endpoints } satisfies Family;
