/*
 * Defines the server queries behind the overview and the hooks that read them, along with the
 * claiming of bonus tasks. Each query is a single options object shared by its hook, the list of
 * keys and, for those open to all, the prefetch, so all of them reach the same cache entry. Posts
 * go through loadFeedPage and a mapper before they are cached, while the other lists are stored as
 * the server sent them. The tasks are the one list that changes by itself: a timer loads them
 * again, and a claim writes the server's new list straight into the cache.
 */
import {
  type QueryClient,
  type QueryKey,
  queryOptions,
  useQuery,
  useQueryClient,
} from '@tanstack/react-query';
import { useEffect } from 'react';

import { loadFeedPage } from '@/modules/posts/lib/feed-pages';
import { fromEcosystemPost, fromProfilePost } from '@/modules/posts/lib/post-mappers';
import { activeStoriesQuery } from '@/modules/stories/lib/story-queries';
import {
  getBalanceGetBalanceQueryKey,
  getBalanceGetTransactionsQueryKey,
} from '@/shared/api/generated/endpoints/balance/balance';
import {
  type BonusTask,
  bonusTasksClaim,
  bonusTasksGetTasks,
  getBonusTasksGetTasksQueryKey,
} from '@/shared/api/generated/endpoints/bonus-tasks/bonus-tasks';
import {
  ecosystemPostsFindAll,
  type EcosystemPostsParams,
  getEcosystemPostsFindAllQueryKey,
} from '@/shared/api/generated/endpoints/ecosystem-posts/ecosystem-posts';
import {
  getProfilePostsGetFeedQueryKey,
  getProfilePostsGetLeadersQueryKey,
  type PostFeedParams,
  profilePostsGetFeed,
  profilePostsGetLeaders,
} from '@/shared/api/generated/endpoints/profile-posts/profile-posts';
import {
  getShowcaseGetTopTracksQueryKey,
  showcaseGetTopTracks,
} from '@/shared/api/generated/endpoints/showcase/showcase';
import { readDate } from '@/shared/lib/read-date';
import { useCommand } from '@/shared/lib/use-command';

/**
 * Asks for just one post, and only among those with media, because this one is shown with a large
 * picture.
 */
const LEAD_POST: PostFeedParams = {
  page: 1,
  sortBy: 'trending',
  dateRange: 'month',
  includeReposts: 'false',
  limit: 1,
  hasMedia: true,
};
/**
 * Differs from the lead's parameters, so it gets a cache entry of its own. The lead may turn up
 * here too, in which case useTrendingPosts drops it and three of the four remain.
 */
const OTHER_POSTS: PostFeedParams = { ...LEAD_POST, limit: 4, hasMedia: false };
const LEADERS = { limit: 3 };
const CHART = { limit: 12 };
const LATEST_POSTS: EcosystemPostsParams = { page: 1, limit: 4, sortBy: 'recent' };

/** The server turns a task over at its time, and its clock may be a little behind. */
const TURN_MS = 1000;
/** A timer takes no longer wait. */
const LONGEST_WAIT_MS = 2 ** 31 - 1;

/**
 * Builds the key and the request from the same parameters, so two sets of parameters can't share a
 * cache entry.
 */
const trendingPostsQuery = (params: PostFeedParams) =>
  queryOptions({
    queryKey: getProfilePostsGetFeedQueryKey(params),
    // The client comes from the query context, which lets these options be defined outside any
    // component. The signal cancels the request when the query is cancelled.
    queryFn: async ({ signal, client }) => {
      const request = () => profilePostsGetFeed(params, { signal });
      return (await loadFeedPage(client, request, fromProfilePost)).posts;
    },
  });

const leadPostQuery = trendingPostsQuery(LEAD_POST);
const otherPostsQuery = trendingPostsQuery(OTHER_POSTS);

const leadersQuery = queryOptions({
  queryKey: getProfilePostsGetLeadersQueryKey(LEADERS),
  queryFn: async ({ signal }) => (await profilePostsGetLeaders(LEADERS, { signal })).data,
});

const bonusTasksQuery = queryOptions({
  queryKey: getBonusTasksGetTasksQueryKey(),
  queryFn: async ({ signal }) => (await bonusTasksGetTasks({ signal })).data,
});

const chartTracksQuery = queryOptions({
  queryKey: getShowcaseGetTopTracksQueryKey(CHART),
  queryFn: async ({ signal }) => (await showcaseGetTopTracks(CHART, { signal })).data,
});

const ecosystemPostsQuery = queryOptions({
  queryKey: getEcosystemPostsFindAllQueryKey(LATEST_POSTS),
  // Goes the same way as the trending posts, but with the mapper for ecosystem posts, so both
  // blocks deal in the same kind of post.
  queryFn: async ({ signal, client }) => {
    const request = () => ecosystemPostsFindAll(LATEST_POSTS, { signal });
    return (await loadFeedPage(client, request, fromEcosystemPost)).posts;
  },
});

/** All that the overview shows, from top to bottom. */
export const OVERVIEW_QUERY_KEYS: readonly QueryKey[] = [
  activeStoriesQuery,
  leadPostQuery,
  otherPostsQuery,
  leadersQuery,
  bonusTasksQuery,
  chartTracksQuery,
  ecosystemPostsQuery,
].map(({ queryKey }) => queryKey);

/**
 * These three run for every reader, unlike the community queries below, which wait for their
 * enabled flag.
 */
export const useStories = () => useQuery(activeStoriesQuery);
export const useChartTracks = () => useQuery(chartTracksQuery);
export const useEcosystemPosts = () => useQuery(ecosystemPostsQuery);

/** The community is asked once it is known to be open to the reader. */
export const useLeaders = (enabled: boolean) => useQuery({ ...leadersQuery, enabled });

/** One post with a picture, shown large, and a few more. */
export function useTrendingPosts(enabled: boolean) {
  // A disabled query starts no request by itself but still returns what the cache holds, so the
  // caller has to hide the posts from a reader who may not see them.
  const lead = useQuery({ ...leadPostQuery, enabled });
  const others = useQuery({ ...otherPostsQuery, enabled });
  // The two answers arrive independently. With lead a and others b, a, c, d the result is a, b, c,
  // d, so no id appears twice. If only the others have arrived, leadPostId is null and all of them
  // count as ordinary posts.
  const leadPosts = lead.data ?? [];
  const leadIds = leadPosts.map(({ id }) => id);

  return {
    posts: [...leadPosts, ...(others.data ?? []).filter(({ id }) => !leadIds.includes(id))],
    leadPostId: leadIds[0] ?? null,
    queries: [lead, others],
  };
}

/**
 * Finds the earliest time at which a waiting task opens again, in milliseconds. Tasks without a
 * readable time are dropped. The check for an empty list is needed because Math.min without
 * arguments gives Infinity, which would pass for a time.
 */
const findNextTurn = (tasks: readonly BonusTask[] = []): number | null => {
  const times = tasks
    .map(({ availableAt }) => readDate(availableAt)?.getTime())
    .filter((time) => time !== undefined);
  return times.length > 0 ? Math.min(...times) : null;
};

/** The tasks load again when the next one that waits can be done anew. */
export function useBonusTasks() {
  const tasks = useQuery(bonusTasksQuery);
  const { refetch } = tasks;
  const nextTurn = findNextTurn(tasks.data);

  // Depends on the time as a number and not on the task list, so a reload that leaves the earliest
  // time unchanged doesn't restart the timer.
  useEffect(() => {
    if (nextTurn === null) return undefined;
    // A task due in 5000 ms is asked for after 6000. A time already past counts as zero, so the
    // reload comes after 1000 ms and not at once.
    const wait = Math.max(nextTurn - Date.now(), 0) + TURN_MS;
    // A delay above this limit, roughly 24.8 days, overflows in setTimeout and would fire at once.
    const timer = setTimeout(() => void refetch(), Math.min(wait, LONGEST_WAIT_MS));
    // Clears the old timer when the time changes or the component unmounts, so at most one is
    // running per use of the hook.
    return () => clearTimeout(timer);
  }, [nextTurn, refetch]);

  return tasks;
}

/** One claim at a time, whichever task it is for. */
export function useClaimTask() {
  const client = useQueryClient();
  const { queryKey } = bonusTasksQuery;

  // The cancel has to finish before the write. Otherwise an older response could land afterwards
  // and show the claimed task as open again.
  const write = async (tasks: BonusTask[]) => {
    // A list that is on its way may be from before the claim.
    await client.cancelQueries({ queryKey });
    client.setQueryData(queryKey, tasks);
  };

  const { run, isRunning, variables } = useCommand({
    subject: queryKey,
    name: 'claim',
    isExclusive: true,
    // The claim answers with the whole task list, which replaces the cached one without another
    // fetch. On failure the list is loaded again in the background, and the error is thrown on so
    // the command still counts as failed.
    send: async (taskId: string, options) => {
      try {
        await write((await bonusTasksClaim(taskId, options)).data.tasks);
      } catch (error) {
        // What was offered may be out of date.
        void client.invalidateQueries({ queryKey });
        throw error;
      }
    },
    // Finds out whether a claim took effect by reading the tasks anew. It counts as done only if
    // the task is in the list and no longer claimable, so a task that is missing gives false. The
    // fresh list is cached in either case.
    wasCarriedOut: async (taskId, options) => {
      const { data: tasks } = await bonusTasksGetTasks(options);
      await write(tasks);
      return tasks.some(({ id, claimable }) => id === taskId && !claimable);
    },
    reads: [
      leadersQuery.queryKey,
      getBalanceGetBalanceQueryKey(),
      getBalanceGetTransactionsQueryKey(),
    ],
    texts: { failed: 'Не удалось забрать бонусы' },
  });

  // The task id is given out only while a claim runs, so a finished claim leaves no task marked as
  // busy.
  return {
    claim: (taskId: string) => void run(taskId),
    isPending: isRunning,
    claimingTaskId: isRunning ? variables : null,
  };
}

/** Starts the fetches of the home overview; the screen joins them. */
export function prefetchOverview(queryClient: QueryClient): void {
  // Nothing is awaited, and prefetchQuery doesn't throw, so a failure here stays in the query for
  // the screen to deal with. Trending posts and leaders are left out because they must wait until
  // the community is known to be open to the reader.
  void queryClient.prefetchQuery(activeStoriesQuery);
  void queryClient.prefetchQuery(bonusTasksQuery);
  void queryClient.prefetchQuery(chartTracksQuery);
  void queryClient.prefetchQuery(ecosystemPostsQuery);
}
