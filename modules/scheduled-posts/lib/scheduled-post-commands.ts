/*
 * Saves, publishes or removes one scheduled post, each through a hook that describes its request
 * to `useCommand`. The hooks share the subject `[...LIST, id]` and wait for the list of the user's
 * own posts. Publishing and removing also say how to tell that the work was done: `hasLeftList`
 * asks for the list again and looks for the id.
 */
import { formatScheduleTime } from '@/modules/post-composer/lib/schedule-time';
import { POST_LISTS } from '@/modules/posts/lib/post-lists';
import {
  getScheduledPostsListOwnQueryKey,
  type ScheduledPost,
  scheduledPostsListOwn,
  scheduledPostsPublishNow,
  scheduledPostsRemove,
  type ScheduledPostUpdate,
  scheduledPostsUpdate,
} from '@/shared/api/generated/endpoints/scheduled-posts/scheduled-posts';
import type { CommandRun } from '@/shared/lib/command';
import { showToast } from '@/shared/lib/show-toast';
import { useCommand } from '@/shared/lib/use-command';

const PUBLISHED = 'Пост опубликован';
const REMOVED = 'Запланированный пост удалён';

const LIST = getScheduledPostsListOwnQueryKey();

/**
 * An empty list counts as left too, since `every` is true for it.
 */
const hasLeftList = async (id: string, run: CommandRun): Promise<boolean> =>
  (await scheduledPostsListOwn(run)).data.every((post) => post.id !== id);

export const useUpdateScheduledPost = ({ id }: ScheduledPost) =>
  useCommand({
    subject: [...LIST, id],
    name: 'update',
    send: (change: ScheduledPostUpdate, run) => scheduledPostsUpdate(id, change, run),
    waitsFor: [LIST],
    texts: {
      done: (_, { scheduledAt }) => `Пост выйдет ${formatScheduleTime(scheduledAt)}`,
      failed: 'Не удалось сохранить пост',
    },
  });

export const usePublishScheduledPost = ({ id }: ScheduledPost) =>
  useCommand({
    subject: [...LIST, id],
    name: 'publish',
    send: (_: void, run) => scheduledPostsPublishNow(id, run),
    wasCarriedOut: (_, run) => hasLeftList(id, run),
    waitsFor: [LIST],
    reads: [POST_LISTS],
    onDone: () => showToast(PUBLISHED),
    texts: { done: PUBLISHED, failed: 'Не удалось опубликовать пост' },
  });

export const useRemoveScheduledPost = ({ id, scheduledAt }: ScheduledPost) =>
  useCommand({
    subject: [...LIST, id],
    name: 'remove',
    // Not `toDeletion`: one that is gone after its time has come out, for all to read.
    send: (_: void, run) => scheduledPostsRemove(id, run),
    // The time is tested first, so once it has passed the answer is false and no list is
    // requested. With a post due at 12:00, a missing id proves removal at 11:59 but not at 12:01.
    wasCarriedOut: async (_, run) =>
      Date.parse(scheduledAt) > Date.now() && (await hasLeftList(id, run)),
    waitsFor: [LIST],
    onDone: () => showToast(REMOVED),
    texts: { done: REMOVED, failed: 'Не удалось удалить пост' },
  });
