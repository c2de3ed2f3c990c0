/*
 * Answers requests about members' stories: the feed grouped by author, posting and deleting,
 * views, likes and comments. The handlers share the list that `getUserStories` yields for a state
 * and change it in place, so a story pushed by one is there for the next. What only the owner may
 * do passes through `requireOwnStory`, and stories go out through `describeStory`, which adds what
 * depends on the reader.
 */
import { randomUUID } from 'node:crypto';

import { success } from '@/server/core/answers';
import { del, type EndpointsOf, get, post } from '@/server/core/endpoint';
import { Refusal } from '@/server/core/refusal';
import { createSlice } from '@/server/core/slices';
import type { State } from '@/server/core/state';
import { getFiles } from '@/server/files/file-store';
import { describeAuthor, requireCommunityAccess } from '@/server/people/community';
import type { Person } from '@/server/people/person';
import { describeLikes, seedLikes, toggleLike } from '@/server/posts/likes';
import {
  addStoryComment,
  deleteStoryComment,
  describeStoryComments,
  type KeptStory,
  markViewed,
  requireStory,
} from '@/server/stories/kept-story';
import { seedUserStories } from '@/server/stories/seed-user-stories';
import type * as UserStories from '@/shared/api/generated/endpoints/user-stories/user-stories';

/**
 * This is 104857600 bytes, and a file of exactly this size is still taken.
 */
const MAX_BYTES = 100 * 1024 * 1024;
const CAPTION_LIMIT = 300;

export type KeptUserStory = KeptStory & {
  authorId: string;
  /** A picture by its key, a film by its path. */
  mediaUrl: string;
  isVideo: boolean;
  caption: string | null;
  /** Seconds. */
  duration: number;
};

/** The oldest first. */
const getUserStories = createSlice(seedUserStories);

/**
 * `likes`, `views`, `comments` and `isVideo` are picked out so that the spread doesn't send them
 * raw: the reader gets counts and their own state instead of the people behind them.
 */
const describeStory = (
  state: State,
  { authorId, likes, views, comments, isVideo, ...story }: KeptUserStory,
  me: Person,
): UserStories.UserStoryDto => ({
  ...story,
  author: describeAuthor(state, authorId),
  mediaType: isVideo ? 'video' : 'image',
  commentsCount: comments.length,
  viewsCount: views.size,
  isViewed: views.has(me.profile.id),
  ...describeLikes(likes, me),
});

/**
 * An unknown id is refused with 404 before the owner is compared, so 403 means that the story
 * exists but belongs to somebody else. Yields the kept object itself, which deleting relies on.
 */
function requireOwnStory(state: State, me: Person, id: string): KeptUserStory {
  const story = requireStory(getUserStories(state), id);
  if (story.authorId !== me.profile.id) throw new Refusal(403, 'Это не ваша история');
  return story;
}

export const userStories: EndpointsOf<typeof UserStories> = {
  userStoriesGetFeed: get('/user-stories/feed', ({ state, me }) => {
    requireCommunityAccess(me);
    const stories = getUserStories(state);
    // A `Set` keeps the order of first appearance, so authors come in the order of their first
    // story in the list, and one with no stories left doesn't appear.
    const authorIds = [...new Set(stories.map(({ authorId }) => authorId))];
    return success(
      authorIds.map((id) => ({
        author: describeAuthor(state, id),
        stories: stories
          .filter(({ authorId }) => authorId === id)
          .map((story) => describeStory(state, story, me)),
      })),
    );
  }),

  userStoriesCreateStory: post('/user-stories', async ({ state, request, me }) => {
    requireCommunityAccess(me);
    const { file, caption } = await request.parseBody();
    // A form field can also be text or be missing, so `instanceof` has to come before `file.type`
    // is read.
    if (!(file instanceof File) || !/^(image|video)\//.test(file.type)) {
      throw new Refusal(400, 'Нужно фото или видео');
    }
    if (file.size > MAX_BYTES) throw new Refusal(413, 'Файл больше 100 МБ');
    // A missing caption is no error: the story is then kept with a null one.
    const text = typeof caption === 'string' ? caption : '';
    if (text.length > CAPTION_LIMIT) throw new Refusal(400, 'Подпись слишком длинная');
    // Comes after all the checks, so a refused upload stores nothing, and before the story is
    // made, because `mediaUrl` needs the key.
    const key = await getFiles(state).add('stories', file);
    // Decides the address and the length: a film gets a path under `/api/files/` and 15 seconds,
    // whatever its real length, and a picture its bare key and 10 seconds.
    const isVideo = file.type.startsWith('video/');
    const story: KeptUserStory = {
      id: randomUUID(),
      authorId: me.profile.id,
      mediaUrl: isVideo ? `/api/files/${key}` : key,
      isVideo,
      caption: text || null,
      duration: isVideo ? 15 : 10,
      createdAt: new Date().toISOString(),
      likes: seedLikes(),
      views: new Map(),
      comments: [],
    };
    // Goes to the end, since the newest story is the last in this list.
    getUserStories(state).push(story);
    return success(describeStory(state, story, me));
  }),

  userStoriesDeleteStory: del('/user-stories/{id}', ({ state, path, me }) => {
    const stories = getUserStories(state);
    // `indexOf` compares by identity and finds the story because `requireOwnStory` yields the
    // object from this same list. A copy would give -1, and `splice` would then remove the last
    // story.
    stories.splice(stories.indexOf(requireOwnStory(state, me, path.id)), 1);
    return success(null);
  }),

  userStoriesMarkViewed: post('/user-stories/{id}/view', ({ state, path, me }) => {
    // The author's own view is noted like anybody's, so it counts in `viewsCount` too.
    markViewed(requireStory(getUserStories(state), path.id), me);
    return success(null);
  }),

  userStoriesGetViewers: get('/user-stories/{id}/viewers', ({ state, path, me }) => {
    // Only the story's author may see this list. It is built from the views, so somebody who liked
    // the story without a noted view isn't in it.
    const { views, likes } = requireOwnStory(state, me, path.id);
    return success(
      [...views].map(([id, viewedAt]) => ({
        user: describeAuthor(state, id),
        viewedAt,
        liked: likes.personIds.has(id),
      })),
    );
  }),

  userStoriesToggleLike: post('/user-stories/{id}/like', ({ state, path, me }) => {
    requireCommunityAccess(me);
    return success(toggleLike(requireStory(getUserStories(state), path.id).likes, me));
  }),

  userStoriesGetComments: get('/user-stories/{id}/comments', ({ state, path }) =>
    success(describeStoryComments(state, requireStory(getUserStories(state), path.id))),
  ),

  userStoriesAddComment: post('/user-stories/{id}/comments', ({ state, path, body, me }) => {
    addStoryComment(requireStory(getUserStories(state), path.id), me, body);
    return success(null);
  }),

  userStoriesDeleteComment: del('/user-stories/comments/{commentId}', ({ state, path, me }) => {
    // The author of a story may delete any comment under it, while others may delete only their
    // own; the answers go as well in both cases.
    deleteStoryComment(
      getUserStories(state),
      me,
      path.commentId,
      ({ authorId }) => authorId === me.profile.id,
    );
    return success(null);
  }),
};
