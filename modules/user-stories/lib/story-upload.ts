/*
 * Covers a story's media from picking to sending. A picked file first goes through
 * prepareStoryMedia, which returns either the file to send or a text explaining the refusal;
 * uploadStory then sends it with its caption and throws unless the server confirms. The remaining
 * helpers describe the size and length of a file for the composer.
 */
import { File } from 'expo-file-system';

import { getUserStoriesCreateStoryUrl } from '@/shared/api/generated/endpoints/user-stories/user-stories';
import { requirePromised, unread } from '@/shared/api/promised-answer';
import type { UploadWatch } from '@/shared/api/send-file';
import { createUploadFailure, parseUploadBody } from '@/shared/api/session-upload';
import { uploadCopy } from '@/shared/api/upload-copy';
import { ENV } from '@/shared/config/env';
import { formatFileSize } from '@/shared/lib/format-file-size';
import { MEGABYTE } from '@/shared/lib/format-megabytes';
import { type LibraryMedia, pickLibraryMedia, toServerPhoto } from '@/shared/lib/library-media';

/** The photo or video of a story. */
export type StoryMedia = LibraryMedia;

export const STORY_CAPTION_MAX_LENGTH = 300;

export const PICKER_FAILURE =
  'Не удалось прочитать файл. Если это видео, сохраните его в MP4 (H.264)';
export const PUBLISH_FAILURE = 'Не удалось опубликовать историю';

const MAX_BYTES = 100 * MEGABYTE;
/** The server makes larger files smaller. */
const COMPRESSED_FROM_MEGABYTES = 10;
const SHOWN_SECONDS = 60;

export const pickStoryMedia = (): Promise<StoryMedia[]> =>
  pickLibraryMedia(['images', 'videos'], 1);

/** What of a picked file will be sent, or why it may not be. */
export function prepareStoryMedia(
  media: StoryMedia,
): StoryMedia | string | Promise<StoryMedia | string> {
  // Type is tested before size, so a huge PDF is refused for its type. A returned string is always
  // a refusal, which callers tell apart from a file by its type.
  if (!/^(image|video)\//.test(media.mimeType)) return 'Можно загрузить только фото или видео';
  // The limit itself is allowed: exactly 100 MB passes and one byte more does not.
  if (media.sizeBytes > MAX_BYTES) return 'Файл больше 100 МБ — снимите ролик покороче';
  // A video is returned as the very same object, while a photo goes through toServerPhoto first.
  return media.isVideo ? media : toServerPhoto(media);
}

/** Whether only the first minute gets into the story. */
export const isTrimmedToMinute = ({ durationSeconds }: StoryMedia): boolean =>
  (durationSeconds ?? 0) > SHOWN_SECONDS;

/**
 * From 10 MB on the figure is whole, below that it has one decimal. 9.96 rounds to "10 МБ" without
 * the note, since the note looks at the unrounded size; 10.4 also shows 10, but with it.
 */
export function describeStorySize(bytes: number): string {
  if (bytes < MEGABYTE / 10) return formatFileSize(bytes);
  const megabytes = bytes / MEGABYTE;
  const isLarge = megabytes >= COMPRESSED_FROM_MEGABYTES;
  const shown = isLarge ? Math.round(megabytes) : Math.round(megabytes * 10) / 10;
  const note = megabytes > COMPRESSED_FROM_MEGABYTES ? ' · сожмём' : '';
  return `${String(shown).replace('.', ',')} МБ${note}`;
}

export async function uploadStory(
  { id, uri, mimeType }: StoryMedia,
  caption: string,
  watch: UploadWatch,
): Promise<void> {
  const text = caption.trim();
  // The watch fields are spread first, so the address, method and field name below win over any of
  // the same name.
  const { status, body } = await uploadCopy(
    { id, uri, name: new File(uri).name },
    {
      ...watch,
      url: ENV.apiUrl + getUserStoriesCreateStoryUrl(),
      httpMethod: 'POST',
      fieldName: 'file',
      mimeType,
      parameters: text ? { caption: text } : undefined,
    },
  );
  // The body is parsed before the status is judged because a failure is built from both.
  const answer = parseUploadBody(body);
  if (status >= 300) throw createUploadFailure(status, answer, PUBLISH_FAILURE);
  requirePromised(answer, unread);
}
