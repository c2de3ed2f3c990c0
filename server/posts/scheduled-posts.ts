import { randomUUID } from 'node:crypto';

import { success } from '@/server/core/answers';
import { del, type EndpointsOf, get, post, put } from '@/server/core/endpoint';
import { Refusal } from '@/server/core/refusal';
import { createPersonalSlice } from '@/server/core/slices';
import type { State } from '@/server/core/state';
import type { Person } from '@/server/people/person';
import { getPosts } from '@/server/posts/kept-posts';
import { writePost } from '@/server/posts/new-posts';
import { seedScheduledPosts } from '@/server/posts/seed-scheduled-posts';
import type * as ScheduledPosts from '@/shared/api/generated/endpoints/scheduled-posts/scheduled-posts';

const DAY_MS = 86400000;
const MAX_DAYS = 30;
/** Timers know no longer time. */
const LONGEST_WAIT_MS = 2 ** 31 - 1;

export type WaitingPost = { id: string; body: ScheduledPosts.ScheduledPostBody };

const getWaiting = createPersonalSlice<{ posts: WaitingPost[] }>(() => ({ posts: [] }), {
  artist: () => ({ posts: seedScheduledPosts() }),
});

const getTime = ({ body }: WaitingPost) => Date.parse(body.scheduledAt);

function requireTime(scheduledAt: string): void {
  const lead = Date.parse(scheduledAt) - Date.now();
  if (!(lead > 0)) throw new Refusal(400, 'Время публикации уже прошло');
  if (lead > MAX_DAYS * DAY_MS) {
    throw new Refusal(400, `Запланировать можно не дальше чем на ${MAX_DAYS} дней вперёд`);
  }
}

function requireWaiting(state: State, me: Person, id: string): WaitingPost {
  const found = listWaiting(state, me).find((other) => other.id === id);
  if (!found) throw new Refusal(404, 'Запланированный пост не найден');
  return found;
}

function remove(me: Person, removed: WaitingPost): void {
  const waiting = getWaiting(me);
  waiting.posts = waiting.posts.filter((other) => other !== removed);
}

function publish(state: State, me: Person, due: WaitingPost): void {
  getPosts(state).unshift(writePost(state, me, due.body));
  remove(me, due);
}

/** The next one first. Those whose time has come are published by now, unless their release is gone. */
function listWaiting(state: State, me: Person): WaitingPost[] {
  for (const due of getWaiting(me).posts.filter((each) => getTime(each) <= Date.now())) {
    try {
      publish(state, me, due);
    } catch (error) {
      if (!(error instanceof Refusal)) throw error;
    }
  }
  return getWaiting(me).posts.toSorted((one, other) => getTime(one) - getTime(other));
}

/** Readers see it then, though its author looks at no list. */
function publishInTime(state: State, me: Person, waiting: WaitingPost): void {
  // A timer may go off a moment early.
  const lead = Math.min(getTime(waiting) - Date.now() + 10, LONGEST_WAIT_MS);
  setTimeout(() => listWaiting(state, me), lead).unref();
}

const describe = ({ id, body }: WaitingPost): ScheduledPosts.ScheduledPost => ({
  id,
  content: body.content,
  scheduledAt: body.scheduledAt,
  mediaUrl: body.mediaUrl ?? null,
  mediaUrls: body.mediaUrls ?? [],
  mediaType: body.mediaType ?? null,
  attachedReleaseId: body.attachedReleaseId ?? null,
  smartLink: body.attachedSmartLinkId ? { id: body.attachedSmartLinkId } : null,
});

export const scheduledPosts: EndpointsOf<typeof ScheduledPosts> = {
  scheduledPostsListOwn: get('/profile/posts/scheduled', ({ state, me }) =>
    success(listWaiting(state, me).map(describe)),
  ),

  scheduledPostsSchedule: post('/profile/posts/scheduled', ({ state, me, body }) => {
    requireTime(body.scheduledAt);
    // What couldn't be published is refused now, not when nobody looks.
    writePost(state, me, body);
    const waiting = { id: randomUUID(), body };
    getWaiting(me).posts.push(waiting);
    publishInTime(state, me, waiting);
    return success(null);
  }),

  scheduledPostsUpdate: put('/profile/posts/scheduled/{id}', ({ state, me, path, body }) => {
    const changed = requireWaiting(state, me, path.id);
    requireTime(body.scheduledAt);
    const { linkPreviewUrl, ...changes } = body;
    changed.body = { ...changed.body, ...changes };
    if (linkPreviewUrl !== undefined) changed.body.linkPreviewUrl = linkPreviewUrl ?? undefined;
    publishInTime(state, me, changed);
    return success(null);
  }),

  scheduledPostsRemove: del('/profile/posts/scheduled/{id}', ({ state, me, path }) => {
    remove(me, requireWaiting(state, me, path.id));
    return success(null);
  }),

  scheduledPostsPublishNow: post('/profile/posts/scheduled/{id}/publish', ({ state, me, path }) => {
    publish(state, me, requireWaiting(state, me, path.id));
    return success(null);
  }),
};
