import {
  buildPostUpdate,
  type EditablePost,
  getFirstLink,
} from '@/modules/posts/lib/editable-post';
import type {
  ScheduledPost,
  ScheduledPostUpdate,
} from '@/shared/api/generated/endpoints/scheduled-posts/scheduled-posts';

/** The time always goes out, the text only when it has changed. */
export function buildScheduledPostChange(
  post: EditablePost,
  edited: EditablePost | string,
  time: Date,
): ScheduledPostUpdate {
  const scheduledAt = time.toISOString();
  const text = typeof edited === 'string' ? edited : edited.text;
  if (text.trim()) return { scheduledAt, ...buildPostUpdate(post, edited) };
  if (!post.text) return { scheduledAt };
  return {
    scheduledAt,
    content: '',
    ...(getFirstLink(post) !== null && { linkPreviewUrl: null }),
  };
}

type Attachments = Pick<
  ScheduledPost,
  'mediaUrl' | 'mediaUrls' | 'mediaType' | 'attachedReleaseId' | 'smartLink'
>;

/** One word for what goes with the text; null where nothing does. */
export function describeScheduledAttachment(post: Attachments): string | null {
  const mediaCount = post.mediaUrls.length || (post.mediaUrl ? 1 : 0);
  if (mediaCount > 0) return post.mediaType === 'video' ? 'Видео' : `Фото: ${mediaCount}`;
  if (post.attachedReleaseId) return 'Релиз';
  return post.smartLink ? 'Смарт-ссылка' : null;
}
