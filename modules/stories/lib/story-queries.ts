/*
 * Serves the editorial stories from one cached list and sends back what the reader does with them.
 * The list is kept as the server sent it and turned into views only on reading, so a view or a
 * like is patched into the raw list and reaches the screens from there. Comments go through the
 * shared discussion hook, which is given the editorial endpoints here.
 */
import { type QueryClient, queryOptions, useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';

import { toStoryCommentRows } from '@/modules/stories/lib/story-comment-rows';
import { type StoryView, toStoryView } from '@/modules/stories/lib/story-view';
import {
  type StoryCommentOperations,
  type StoryCommentsController,
  useStoryDiscussion,
} from '@/modules/stories/lib/use-story-discussion';
import { useStoryLikeToggle } from '@/modules/stories/lib/use-story-like-toggle';
import {
  getStoriesGetActiveStoriesQueryKey,
  getStoriesGetCommentsQueryKey,
  storiesAddComment,
  storiesDeleteComment,
  storiesGetActiveStories,
  storiesGetComments,
  storiesMarkViewed,
  storiesToggleLike,
  type StoryDto,
} from '@/shared/api/generated/endpoints/stories/stories';
import { patchQueries } from '@/shared/api/patch-queries';

/** The editorial stories, as the server sent them. */
export const activeStoriesQuery = queryOptions({
  queryKey: getStoriesGetActiveStoriesQueryKey(),
  queryFn: async ({ signal }) => (await storiesGetActiveStories({ signal })).data,
});

/**
 * Stands outside the hook to keep one identity: the query can then reuse its last result instead
 * of mapping the list on every render.
 */
const toStoryViews = (stories: StoryDto[]): StoryView[] => stories.map(toStoryView);

export const useActiveStories = () => useQuery({ ...activeStoriesQuery, select: toStoryViews });

const patchStory = (client: QueryClient, id: string, fields: Partial<StoryDto>): void =>
  patchQueries<StoryDto[]>(
    client,
    { queryKey: activeStoriesQuery.queryKey, exact: true },
    (stories) => stories.map((story) => (story.id === id ? { ...story, ...fields } : story)),
  );

/** Tells the server once that the story on screen was seen, whether its picture loads or not. */
export function useStoryViewRecord(story: StoryView | null): void {
  const client = useQueryClient();
  // Turns null once the patch below has marked the story as viewed, so the effect that runs after
  // it sends nothing.
  const newId = story && !story.isViewed ? story.id : null;

  useEffect(() => {
    if (newId === null) return;
    patchStory(client, newId, { isViewed: true });
    // A failure is dropped and the patch isn't taken back: the story stays viewed here until the
    // list loads again.
    storiesMarkViewed(newId).catch(() => undefined);
  }, [client, newId]);
}

export function useStoryLike({ id, isLiked, likesCount }: StoryView): () => void {
  const client = useQueryClient();
  return useStoryLikeToggle({
    subject: ['story', id],
    like: { isLiked, likesCount },
    toggle: (run) => storiesToggleLike(id, run),
    // A story that has left the active list counts as not liked.
    checkIsLiked: async (run) =>
      (await storiesGetActiveStories(run)).data.some((story) => story.id === id && story.isLiked),
    write: (like) => patchStory(client, id, like),
  });
}

const COMMENTS: StoryCommentOperations = {
  getKey: getStoriesGetCommentsQueryKey,
  load: storiesGetComments,
  add: storiesAddComment,
  remove: storiesDeleteComment,
  toRows: ({ data }) => toStoryCommentRows(data),
};

export const useStoryComments = (storyId: string): StoryCommentsController =>
  useStoryDiscussion(['story', storyId], COMMENTS);
