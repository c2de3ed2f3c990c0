import { type QueryClient, queryOptions, useQuery } from '@tanstack/react-query';

import { loadFeedPage } from '@/modules/posts/lib/feed-pages';
import { fromEcosystemPost } from '@/modules/posts/lib/post-mappers';
import { activeStoriesQuery } from '@/modules/stories/lib/story-queries';
import {
  bonusTasksGetTasks,
  getBonusTasksGetTasksQueryKey,
} from '@/shared/api/generated/endpoints/bonus-tasks/bonus-tasks';
import {
  ecosystemPostsFindAll,
  type EcosystemPostsParams,
  getEcosystemPostsFindAllQueryKey,
} from '@/shared/api/generated/endpoints/ecosystem-posts/ecosystem-posts';
import {
  getShowcaseGetTopTracksQueryKey,
  showcaseGetTopTracks,
} from '@/shared/api/generated/endpoints/showcase/showcase';

const CHART = { limit: 12 };
const LATEST_POSTS: EcosystemPostsParams = { page: 1, limit: 4, sortBy: 'recent' };

const bonusTasksQuery = queryOptions({
  queryKey: getBonusTasksGetTasksQueryKey(),
  queryFn: async ({ signal }) => (await bonusTasksGetTasks({ signal })).data,
});

const chartTracksQuery = queryOptions({
  queryKey: getShowcaseGetTopTracksQueryKey(CHART),
  queryFn: async ({ signal }) => (await showcaseGetTopTracks(CHART, { signal })).data,
});

export const useChartTracks = () => useQuery(chartTracksQuery);

const ecosystemPostsQuery = queryOptions({
  queryKey: getEcosystemPostsFindAllQueryKey(LATEST_POSTS),
  queryFn: async ({ signal, client }) => {
    const request = () => ecosystemPostsFindAll(LATEST_POSTS, { signal });
    return (await loadFeedPage(client, request, fromEcosystemPost)).posts;
  },
});

/** Starts the fetches of the home overview; the screen joins them. */
export function prefetchOverview(queryClient: QueryClient): void {
  void queryClient.prefetchQuery(activeStoriesQuery);
  void queryClient.prefetchQuery(bonusTasksQuery);
  void queryClient.prefetchQuery(chartTracksQuery);
  void queryClient.prefetchQuery(ecosystemPostsQuery);
}
