/*
 * Builds the two commands that send a finished post: publish now, or leave it to the server until
 * its time. Both remember which posts were there beforehand, and can tell from a newly requested
 * list whether a post was in fact created. That matters when the answer to a request is lost, as
 * sending again could then create the post twice.
 */
import { useId } from 'react';

import { useMyUserId } from '@/modules/messenger/lib/direct-queries';
import { formatScheduleTime } from '@/modules/post-composer/lib/schedule-time';
import { POST_LISTS } from '@/modules/posts/lib/post-lists';
import { useScheduledPosts } from '@/modules/scheduled-posts/lib/scheduled-posts-queries';
import {
  type CreatePostBody,
  getProfilePostsGetPostsByUserIdQueryKey,
  profilePostsCreatePost,
  profilePostsGetPostsByUserId,
  useProfilePostsGetPostsByUserId,
} from '@/shared/api/generated/endpoints/profile-posts/profile-posts';
import {
  getScheduledPostsListOwnQueryKey,
  type ScheduledPostBody,
  scheduledPostsListOwn,
  scheduledPostsSchedule,
} from '@/shared/api/generated/endpoints/scheduled-posts/scheduled-posts';
import { htmlToPlainText } from '@/shared/lib/html-text';
import { showToast } from '@/shared/lib/show-toast';
import { useCommand } from '@/shared/lib/use-command';

/** The clocks of the phone and the server may differ by as much. */
const CLOCK_ERROR_MS = 10 * 60 * 1000;

/**
 * Compares plain text, so markup that the server writes differently doesn't hide a match. Two
 * posts without a text count as equal.
 */
const hasSameText = (one: { content: string | null }, other: { content: string }) =>
  htmlToPlainText(one.content) === htmlToPlainText(other.content);

/** Publishes what one composer has written. */
export function usePublishPost() {
  // Keeps the command's subject apart from that of another composer open at the same time.
  const composerId = useId();
  const myId = useMyUserId();
  // Photos without a text look alike: only what wasn't there before can be the new post.
  const { data: postsBefore = [] } = useProfilePostsGetPostsByUserId(myId, undefined, {
    query: { select: ({ data }) => data.posts, staleTime: 0 },
  });

  return useCommand({
    subject: ['post', 'new', composerId],
    name: 'publish',
    send: (body: CreatePostBody, run) => profilePostsCreatePost(body, run),
    reads: [getProfilePostsGetPostsByUserIdQueryKey(myId)],
    waitsFor: [POST_LISTS],
    // A match has to be new to the list, have the same text and as many media, and be recent. For
    // a press at 12:00 the server's creation time must be later than 11:50. Missing media lists
    // count as zero.
    wasCarriedOut: async (body, run) => {
      if (!myId) return false;
      const known = postsBefore.map(({ id }) => id);
      const { data } = await profilePostsGetPostsByUserId(myId, undefined, run);
      return data.posts.some(
        (post) =>
          !known.includes(post.id) &&
          hasSameText(post, body) &&
          (post.mediaUrls?.length ?? 0) === (body.mediaUrls?.length ?? 0) &&
          Date.parse(post.createdAt) > run.pressedAt - CLOCK_ERROR_MS,
      );
    },
    onDone: () => showToast('Пост опубликован'),
    texts: { done: 'Пост опубликован', failed: 'Не удалось опубликовать пост' },
  });
}

const describeSchedule = ({ scheduledAt }: ScheduledPostBody) =>
  `Пост выйдет ${formatScheduleTime(scheduledAt)}`;

/** Leaves what one composer has written to the server, which publishes it at its time. */
export function useSchedulePost() {
  const composerId = useId();
  // Empty until the list has loaded; the text and the time then decide alone.
  const { data: waitingBefore = [] } = useScheduledPosts();

  return useCommand({
    subject: ['post', 'new', composerId],
    name: 'schedule',
    send: (body: ScheduledPostBody, run) => scheduledPostsSchedule(body, run),
    waitsFor: [getScheduledPostsListOwnQueryKey()],
    // Here the planned time identifies the post, so no allowance for differing clocks is needed.
    // Both times are parsed first, since the same instant can be written in more than one way.
    wasCarriedOut: async (body, run) => {
      const known = waitingBefore.map(({ id }) => id);
      const { data } = await scheduledPostsListOwn(run);
      return data.some(
        (post) =>
          !known.includes(post.id) &&
          hasSameText(post, body) &&
          Date.parse(post.scheduledAt) === Date.parse(body.scheduledAt),
      );
    },
    onDone: (_, body) => showToast(describeSchedule(body)),
    texts: { done: (_, body) => describeSchedule(body), failed: 'Не удалось запланировать пост' },
  });
}
