import type { QueryClient } from '@tanstack/react-query';

import { getBonusTasksGetTasksQueryOptions } from '@/shared/api/generated/endpoints/bonus-tasks/bonus-tasks';
import { getEcosystemPostsFindAllQueryOptions } from '@/shared/api/generated/endpoints/ecosystem-posts/ecosystem-posts';
import { getShowcaseGetTopTracksQueryOptions } from '@/shared/api/generated/endpoints/showcase/showcase';
import { getStoriesGetActiveStoriesQueryOptions } from '@/shared/api/generated/endpoints/stories/stories';

/** Starts the fetches of the home overview; the screen joins them. */
export function prefetchOverview(queryClient: QueryClient): void {
  void queryClient.prefetchQuery(getStoriesGetActiveStoriesQueryOptions());
  void queryClient.prefetchQuery(getBonusTasksGetTasksQueryOptions());
  void queryClient.prefetchQuery(getShowcaseGetTopTracksQueryOptions({ limit: 12 }));
  void queryClient.prefetchQuery(
    getEcosystemPostsFindAllQueryOptions({ page: 1, limit: 4, sortBy: 'recent' }),
  );
}
