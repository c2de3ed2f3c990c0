/*
 * Gathers the queries of the overview into one result: a list for each block, and one shared state
 * for loading, failure and refresh. Access to the community decides which queries count and
 * whether their data is shown. Lists fall back to empty arrays, so blocks check only their length.
 * An error is reported once nothing is pending, except during a refresh, when the earlier error is
 * kept in view.
 */
import { type UseQueryResult, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { useCommunityAccess } from '@/modules/account/lib/use-community-access';
import {
  OVERVIEW_QUERY_KEYS,
  useBonusTasks,
  useChartTracks,
  useEcosystemPosts,
  useLeaders,
  useStories,
  useTrendingPosts,
} from '@/modules/overview/lib/overview-queries';
import { useUserGetProfile } from '@/shared/api/generated/endpoints/user/user';
import { retryFailed } from '@/shared/api/retry-failed';

/** What the blocks of the overview show, and how its queries fare as long as that is nothing. */
export function useOverview() {
  const client = useQueryClient();
  const { isBlocked, isOpen } = useCommunityAccess();
  const profile = useUserGetProfile();
  const storiesQuery = useStories();
  const trendingPosts = useTrendingPosts(isOpen);
  const leadersQuery = useLeaders(isOpen);
  const tasksQuery = useBonusTasks();
  const chartQuery = useChartTracks();
  const ownPostsQuery = useEcosystemPosts();
  /** What a load that is being tried again had failed with. */
  const [retried, setRetried] = useState<Error | null>(null);

  const stories = storiesQuery.data ?? [];
  // Emptied for a blocked reader even if posts are still cached, since disabling a query doesn't
  // remove its data. The leaders below follow the same rule.
  const trending = isBlocked ? [] : trendingPosts.posts;
  const leaders = (!isBlocked && leadersQuery.data) || [];
  const tasks = tasksQuery.data ?? [];
  const chart = chartQuery.data ?? [];
  const ownPosts = ownPostsQuery.data ?? [];
  // A task without a time to wait for is open now. If all of them are waiting, or there are none,
  // the block is hidden.
  const hasOpenTask = tasks.some(({ availableAt }) => !availableAt);

  const queries: Pick<UseQueryResult, 'status' | 'error'>[] = [
    storiesQuery,
    tasksQuery,
    chartQuery,
    ownPostsQuery,
  ];
  // The community queries count only once they are enabled. A disabled query without data stays
  // pending, so adding them earlier would keep the whole overview pending. For a blocked reader
  // neither they nor the profile count.
  if (isOpen) queries.push(leadersQuery, ...trendingPosts.queries);
  // The community waits for the profile, and fails with it.
  else if (!isBlocked) queries.push(profile);
  const isPending = queries.some(({ status }) => status === 'pending');
  // The first failure in the order of the array, so the reader gets one message even if several
  // queries failed.
  const failure = queries.find(({ status }) => status === 'error')?.error ?? null;

  const refresh = async () => {
    // Must come before the reload: a failed query without data goes back to pending when it is
    // fetched again and loses its error. The copy keeps the message on screen until the new
    // answers are in.
    setRetried(failure);
    await Promise.all([
      ...OVERVIEW_QUERY_KEYS.map((queryKey) => client.invalidateQueries({ queryKey })),
      // The profile among them, and what the header shows.
      retryFailed(),
    ]);
    setRetried(null);
  };

  return {
    stories,
    trending,
    leadPostId: trendingPosts.leadPostId,
    leaders,
    tasks,
    tasksLoadedAt: tasksQuery.dataUpdatedAt,
    hasOpenTask,
    chart,
    ownPosts,
    isCommunityOffered: !isBlocked,
    hasContent:
      hasOpenTask || [stories, trending, leaders, chart, ownPosts].some(({ length }) => length > 0),
    /** Nothing has been answered yet. */
    isLoading: isPending && queries.every(({ status }) => status !== 'success'),
    isPending,
    error: isPending ? retried : failure,
    refresh,
    // Reloads only queries that are in use and stale, and doesn't touch the retried error, so a
    // return to the section stays quiet.
    refreshStale: () => {
      for (const queryKey of OVERVIEW_QUERY_KEYS) {
        void client.refetchQueries({ queryKey, type: 'active', stale: true });
      }
    },
  };
}
