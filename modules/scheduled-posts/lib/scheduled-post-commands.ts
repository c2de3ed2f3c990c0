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
import { toDeletion } from '@/shared/lib/deletion';
import { showToast } from '@/shared/lib/show-toast';
import { useCommand } from '@/shared/lib/use-command';

const PUBLISHED = 'Пост опубликован';
const REMOVED = 'Запланированный пост удалён';

const LIST = getScheduledPostsListOwnQueryKey();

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
    wasCarriedOut: async (_, run) =>
      (await scheduledPostsListOwn(run)).data.every((post) => post.id !== id),
    waitsFor: [LIST],
    reads: [POST_LISTS],
    onDone: () => showToast(PUBLISHED),
    texts: { done: PUBLISHED, failed: 'Не удалось опубликовать пост' },
  });

export const useRemoveScheduledPost = ({ id }: ScheduledPost) =>
  useCommand({
    subject: [...LIST, id],
    name: 'remove',
    ...toDeletion((_, run) => scheduledPostsRemove(id, run)),
    waitsFor: [LIST],
    onDone: () => showToast(REMOVED),
    texts: { done: REMOVED, failed: 'Не удалось удалить пост' },
  });
