/*
 * Lets a member plan posts, change or drop them, and publish one ahead of its time. A waiting post
 * is kept as the request body it came with and becomes a real post later. Every lookup goes
 * through listWaiting, which first calls getPosts so that due posts leave the queue; after that a
 * due post can no longer be edited or removed here.
 */
import { randomUUID } from 'node:crypto';

import { success } from '@/server/core/answers';
import { del, type EndpointsOf, get, post, put } from '@/server/core/endpoint';
import { Refusal } from '@/server/core/refusal';
import type { State } from '@/server/core/state';
import type { Person } from '@/server/people/person';
import { getPosts } from '@/server/posts/kept-posts';
import { getTime, getWaiting, takeWaiting, type WaitingPost } from '@/server/posts/waiting-posts';
import { writePost } from '@/server/posts/write-post';
import type * as ScheduledPosts from '@/shared/api/generated/endpoints/scheduled-posts/scheduled-posts';

const DAY_MS = 86400000;
const MAX_DAYS = 30;

function requireTime(scheduledAt: string): void {
  const lead = Date.parse(scheduledAt) - Date.now();
  // Written as a negation so that an unreadable date is refused too: Date.parse gives NaN, and NaN
  // > 0 is false just as NaN <= 0 would be.
  if (!(lead > 0)) throw new Refusal(400, 'Время публикации уже прошло');
  if (lead > MAX_DAYS * DAY_MS) {
    throw new Refusal(400, `Запланировать можно не дальше чем на ${MAX_DAYS} дней вперёд`);
  }
}

/**
 * Looks among the member's own waiting posts, so another member's id ends in the same 404 as an
 * unknown one.
 */
function requireWaiting(state: State, me: Person, id: string): WaitingPost {
  const found = listWaiting(state, me).find((other) => other.id === id);
  if (!found) throw new Refusal(404, 'Запланированный пост не найден');
  return found;
}

/** The next one first. */
function listWaiting(state: State, me: Person): WaitingPost[] {
  // Those whose time has come wait no longer.
  getPosts(state);
  // toSorted makes a new array of the same objects. Changing a found post reaches the queue, but
  // adding or removing must go through getWaiting(me).posts.
  return getWaiting(me).posts.toSorted((one, other) => getTime(one) - getTime(other));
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
    getWaiting(me).posts.push({ id: randomUUID(), body });
    return success(null);
  }),

  scheduledPostsUpdate: put('/profile/posts/scheduled/{id}', ({ state, me, path, body }) => {
    const changed = requireWaiting(state, me, path.id);
    requireTime(body.scheduledAt);
    // Taken out of the spread because null has a meaning of its own here, which the kept body
    // stores as undefined.
    const { linkPreviewUrl, ...changes } = body;
    changed.body = { ...changed.body, ...changes };
    // Left out, the old address stays; null clears it; a string replaces it.
    if (linkPreviewUrl !== undefined) changed.body.linkPreviewUrl = linkPreviewUrl ?? undefined;
    return success(null);
  }),

  scheduledPostsRemove: del('/profile/posts/scheduled/{id}', ({ state, me, path }) => {
    const removed = requireWaiting(state, me, path.id);
    // Comparing by identity works because the found post is the queue's own object.
    getWaiting(me).posts = getWaiting(me).posts.filter((other) => other !== removed);
    return success(null);
  }),

  scheduledPostsPublishNow: post('/profile/posts/scheduled/{id}/publish', ({ state, me, path }) => {
    const waiting = requireWaiting(state, me, path.id);
    getPosts(state).unshift(takeWaiting(state, me, waiting));
    return success(null);
  }),
};
