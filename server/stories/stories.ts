/*
 * Answers requests about the house's stories and joins them with the members' stories into one
 * family of endpoints. The handlers take their list from the state through `getStories` and leave
 * finding, viewing and commenting to helpers that the members' stories use too, so an unknown id
 * ends in the same refusal for both.
 */
import { success } from '@/server/core/answers';
import { del, type EndpointsOf, get, post } from '@/server/core/endpoint';
import type { Family } from '@/server/core/family';
import { getOrigin } from '@/server/core/origin';
import { createSlice } from '@/server/core/slices';
import { requireCommunityAccess } from '@/server/people/community';
import { describeLikes, toggleLike } from '@/server/posts/likes';
import {
  addStoryComment,
  deleteStoryComment,
  describeStoryComments,
  markViewed,
  requireStory,
} from '@/server/stories/kept-story';
import { seedStories } from '@/server/stories/seed-stories';
import { userStories } from '@/server/stories/user-stories';
import type * as Stories from '@/shared/api/generated/endpoints/stories/stories';

/** The house's own. */
const getStories = createSlice(seedStories);

/**
 * The list holds back the comments and tells only whether the reader has seen a story, not who
 * else has. A picture path that starts with a slash gets the origin of the call in front; a key
 * such as `stories/year.jpg` goes out as it is.
 */
const houseStories: EndpointsOf<typeof Stories> = {
  storiesGetActiveStories: get('/stories', (call) =>
    success(
      getStories(call.state).map(({ views, likes, comments: _, ...story }) => ({
        ...story,
        imageUrl: story.imageUrl.startsWith('/')
          ? getOrigin(call) + story.imageUrl
          : story.imageUrl,
        isViewed: views.has(call.me.profile.id),
        ...describeLikes(likes, call.me),
      })),
    ),
  ),

  storiesMarkViewed: post('/stories/{id}/view', ({ state, path, me }) => {
    markViewed(requireStory(getStories(state), path.id), me);
    return success(null);
  }),

  storiesToggleLike: post('/stories/{id}/like', ({ state, path, me }) => {
    requireCommunityAccess(me);
    return success(toggleLike(requireStory(getStories(state), path.id).likes, me));
  }),

  storiesGetComments: get('/stories/{id}/comments', ({ state, path }) =>
    success(describeStoryComments(state, requireStory(getStories(state), path.id))),
  ),

  storiesAddComment: post('/stories/{id}/comments', ({ state, path, body, me }) => {
    // `addStoryComment` checks community access itself, so unlike the like above this needs no
    // check of its own.
    addStoryComment(requireStory(getStories(state), path.id), me, body);
    return success(null);
  }),

  storiesDeleteComment: del('/stories/comments/{commentId}', ({ state, path, me }) => {
    // Without a `mayDelete`, only the author of a comment can delete it here.
    deleteStoryComment(getStories(state), me, path.commentId);
    return success(null);
  }),
};

/**
 * Both sets go into one object, so for a name found in both the later one, from `userStories`,
 * would win.
 */
export const stories = { endpoints: { ...houseStories, ...userStories } } satisfies Family;
