/*
 * Two confirmation dialogs for a scheduled post, one to publish it now and one to delete it. Each
 * binds a command to the given post and hands it to `CommandDialog` together with the words to
 * show. They take the same props, so a caller can swap one for the other.
 */
import { formatScheduleTime } from '@/modules/post-composer/lib/schedule-time';
import {
  usePublishScheduledPost,
  useRemoveScheduledPost,
} from '@/modules/scheduled-posts/lib/scheduled-post-commands';
import type { ScheduledPost } from '@/shared/api/generated/endpoints/scheduled-posts/scheduled-posts';
import { CommandDialog } from '@/shared/ui/command-dialog';

type ScheduledPostDialogProps = { post: ScheduledPost; onClose: () => void };

/**
 * The text names the planned time, so that the user sees what the early publishing replaces. The
 * command hook is called inside the props, which is still an unconditional call on each render.
 */
export const PublishNowDialog = ({ post, onClose }: ScheduledPostDialogProps) => (
  <CommandDialog
    command={usePublishScheduledPost(post)}
    note="Публикация"
    title="Опубликовать сейчас?"
    text={`Пост выйдет сразу, а не ${formatScheduleTime(post.scheduledAt)}.`}
    confirmLabel="Опубликовать"
    confirmingLabel="Публикуем…"
    onClose={onClose}
  />
);

/**
 * Takes no explanatory text, and the danger variant sets its confirm button apart from the one for
 * publishing.
 */
export const DeleteScheduledDialog = ({ post, onClose }: ScheduledPostDialogProps) => (
  <CommandDialog
    command={useRemoveScheduledPost(post)}
    note="Удаление"
    title="Удалить запланированный пост?"
    confirmLabel="Удалить"
    confirmingLabel="Удаляем…"
    confirmVariant="softDanger"
    onClose={onClose}
  />
);
