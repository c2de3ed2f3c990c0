/*
 * Connects members' stories to the server and the query cache. The feed is cached in the server's
 * own shape and mapped to groups only when read, so local changes such as a view or a like are
 * written to the raw records and reach the readers through that mapping. Likes, comments and
 * deletion plug this module's endpoints into shared hooks, with the feed serving as the source for
 * checking a like.
 */
import { type QueryClient, queryOptions, useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';

import { useCommunityAccess } from '@/modules/account/lib/use-community-access';
import { toStoryCommentRows } from '@/modules/stories/lib/story-comment-rows';
import {
  type StoryCommentOperations,
  type StoryCommentsController,
  useStoryDiscussion,
} from '@/modules/stories/lib/use-story-discussion';
import { useStoryLikeToggle } from '@/modules/stories/lib/use-story-like-toggle';
import {
  toStoryCommentSource,
  toUserStoryGroup,
  toUserStoryViewerRow,
  type UserStoryGroup,
  type UserStoryView,
} from '@/modules/user-stories/lib/user-story-mappers';
import {
  getUserStoriesGetCommentsQueryKey,
  getUserStoriesGetFeedQueryKey,
  userStoriesAddComment,
  userStoriesDeleteComment,
  userStoriesDeleteStory,
  userStoriesGetComments,
  userStoriesGetFeed,
  userStoriesMarkViewed,
  userStoriesToggleLike,
  type UserStoryDto,
  type UserStoryGroupDto,
  useUserStoriesGetViewers,
} from '@/shared/api/generated/endpoints/user-stories/user-stories';
import { patchQueries } from '@/shared/api/patch-queries';
import type { CommandRun } from '@/shared/lib/command';
import { toDeletion } from '@/shared/lib/deletion';
import { useCommand } from '@/shared/lib/use-command';

/** The stories of all members by their authors, as the server sent them. */
const userStoryFeedQuery = queryOptions({
  queryKey: getUserStoriesGetFeedQueryKey(),
  // The answer is unwrapped here, so the cache holds a bare array of groups; patchStory relies on
  // that.
  queryFn: async ({ signal }) => (await userStoriesGetFeed({ signal })).data,
});

/**
 * Kept outside the hook so its identity is stable, which lets the query library reuse the mapped
 * groups between renders while the data is unchanged.
 */
const toGroups = (groups: UserStoryGroupDto[]): UserStoryGroup[] => groups.map(toUserStoryGroup);

/**
 * The feed is not requested by this hook until community access is open; until then the data may
 * be undefined.
 */
export function useUserStoryGroups() {
  const { isOpen } = useCommunityAccess();
  return useQuery({ ...userStoryFeedQuery, enabled: isOpen, select: toGroups });
}

/**
 * Changes fields of one story in the cached feed. Objects are copied along the path to that story,
 * and groups without it keep their identity. An id that is not in the feed changes no group.
 */
const patchStory = (client: QueryClient, id: string, fields: Partial<UserStoryDto>): void =>
  patchQueries<UserStoryGroupDto[]>(
    client,
    { queryKey: userStoryFeedQuery.queryKey, exact: true },
    (groups) =>
      groups.map((group) =>
        group.stories.some((story) => story.id === id)
          ? {
              ...group,
              stories: group.stories.map((story) =>
                story.id === id ? { ...story, ...fields } : story,
              ),
            }
          : group,
      ),
  );

/**
 * Asks the server afresh instead of reading the cache, because the cache may hold a local patch
 * that the server has not confirmed. Gives undefined for a story no longer in the feed.
 */
const findStory = async (id: string, run: CommandRun): Promise<UserStoryDto | undefined> =>
  (await userStoriesGetFeed(run)).data
    .flatMap(({ stories }) => stories)
    .find((story) => story.id === id);

/** Tells the server once that another member's story was seen. */
export function useUserStoryViewRecord(story: UserStoryView | null): void {
  const client = useQueryClient();
  // Null means there is nothing to report, either because no story is shown or because it was
  // already seen.
  const newId = story && !story.isViewed ? story.id : null;

  // The cache is marked first, without waiting for the server. Once the patched story comes back
  // as a prop the id turns null, so the effect does not report it again. A failed request is
  // ignored, and the local mark stays until the feed is loaded anew.
  useEffect(() => {
    if (newId === null) return;
    patchStory(client, newId, { isViewed: true });
    userStoriesMarkViewed(newId).catch(() => undefined);
  }, [client, newId]);
}

export function useUserStoryLike({ id, isLiked, likesCount }: UserStoryView): () => void {
  const client = useQueryClient();
  return useStoryLikeToggle({
    subject: ['user-story', id],
    like: { isLiked, likesCount },
    toggle: (run) => userStoriesToggleLike(id, run),
    // A story that has vanished from the feed counts as not liked.
    checkIsLiked: async (run) => (await findStory(id, run))?.isLiked === true,
    write: (like) => patchStory(client, id, like),
  });
}

/**
 * The comment endpoints in the form the shared discussion hook expects. Each comment is normalised
 * before it becomes a row, so an author with an empty pseudonym appears under the display name.
 */
const COMMENTS: StoryCommentOperations = {
  getKey: getUserStoriesGetCommentsQueryKey,
  load: userStoriesGetComments,
  add: userStoriesAddComment,
  remove: userStoriesDeleteComment,
  toRows: ({ data }) => toStoryCommentRows(data.map(toStoryCommentSource)),
};

export const useUserStoryComments = (storyId: string): StoryCommentsController =>
  useStoryDiscussion(['user-story', storyId], COMMENTS);

/** Who has seen a story of one's own. */
export const useUserStoryViewers = (storyId: string) =>
  useUserStoriesGetViewers(storyId, {
    query: { select: ({ data }) => data.map(toUserStoryViewerRow) },
  });

/** Takes the id of a story of one's own. */
export const useDeleteUserStory = () =>
  useCommand({
    subject: userStoryFeedQuery.queryKey,
    name: 'delete',
    ...toDeletion((id: string, run) => userStoriesDeleteStory(id, run)),
    waitsFor: [userStoryFeedQuery.queryKey],
    texts: { anyFailure: 'Не удалось удалить историю' },
  });
