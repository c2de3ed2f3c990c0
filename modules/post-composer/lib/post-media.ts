/*
 * Checks picked photos and videos before they join a post, and uploads them when asked. A kind's
 * entry in the table pairs its picker with a prepare step, which yields either the media ready for
 * upload or a text that refuses it. Uploading a photo is one shared call; a video first obtains a
 * ticket from the service and then sends its bytes to the storage address in it.
 */
import { File } from 'expo-file-system';

import { NETWORK_FAILURE } from '@/shared/api/error-messages';
import { postMediaCreateVideoUploadUrl } from '@/shared/api/generated/endpoints/post-media/post-media';
import { getRequestErrorMessage } from '@/shared/api/http-client';
import { uploadPhotoFile } from '@/shared/api/photo-upload';
import type { UploadWatch } from '@/shared/api/send-file';
import { uploadToStorage } from '@/shared/api/storage-upload';
import { MEGABYTE } from '@/shared/lib/format-megabytes';
import { type LibraryMedia, pickLibraryMedia, toServerPhoto } from '@/shared/lib/library-media';
import { discardCachedFile, quoteFileName } from '@/shared/lib/picker-files';
import { readVideoMeta, type VideoMeta } from '@/shared/lib/video-files';

export const POST_MEDIA_MAX = 10;

const MAX_PHOTO_BYTES = 15 * MEGABYTE;
const MAX_VIDEO_BYTES = 400 * MEGABYTE;
const MAX_VIDEO_SECONDS = 30 * 60;
/**
 * Only the ending counts, in either case: "Клип.MP4" passes and "a.avi" doesn't.
 */
const VIDEO_NAME = /\.(mp4|mov|webm)$/i;

/** What browsers play: the web version of the service shows the same posts. */
const VIDEO_CODECS = ['video/avc', 'video/x-vnd.on2.vp8', 'video/x-vnd.on2.vp9', 'video/av01'];

/** A photo or a video of a post that is being written. */
export type PostMedia = LibraryMedia;

/** Its message is the text to show. */
export class PostMediaUploadError extends Error {}

/**
 * The size limit applies to what toServerPhoto returns, not to the picked original, so a photo
 * over 15 MB still passes if it comes back smaller. A string from toServerPhoto is already a
 * refusal and is handed on.
 */
async function preparePhoto(photo: PostMedia): Promise<PostMedia | string> {
  if (!photo.mimeType.startsWith('image/')) return 'Можно прикрепить только изображение';
  const ready = await toServerPhoto(photo);
  if (typeof ready === 'string' || ready.sizeBytes <= MAX_PHOTO_BYTES) return ready;
  // A refused photo never reaches an upload, so its prepared file is discarded here.
  discardCachedFile(ready.uri);
  return `${quoteFileName(photo.name, 'Фото')} больше 15 МБ`;
}

/**
 * Spares reading the facts of a file that its name or size rules out anyway.
 */
const canBeRead = ({ name, sizeBytes }: Pick<PostMedia, 'name' | 'sizeBytes'>) =>
  VIDEO_NAME.test(name) && sizeBytes <= MAX_VIDEO_BYTES;

/** Why a video may not go with a post, or null; without facts it could not be read. */
export function getVideoProblem(
  video: Pick<PostMedia, 'name' | 'sizeBytes'>,
  meta: VideoMeta | null,
): string | null {
  const file = quoteFileName(video.name, 'Видео');
  // Name and size come before the facts because prepareVideo passes null for files it never read.
  // In the other order an .avi file would be reported as unreadable.
  if (!VIDEO_NAME.test(video.name)) return 'Поддерживаются видео MP4, MOV и WebM';
  if (video.sizeBytes > MAX_VIDEO_BYTES) return `${file} больше 400 МБ`;
  if (!meta) {
    return `Не удалось прочитать ${quoteFileName(video.name, 'видео')}. Сохраните ролик в MP4 (H.264)`;
  }
  if (meta.durationSeconds > MAX_VIDEO_SECONDS) return `${file} длиннее 30 минут`;
  // A codec that couldn't be named gets the benefit of the doubt; only a named one outside the
  // list is refused.
  if (meta.mimeType !== null && !VIDEO_CODECS.includes(meta.mimeType)) {
    return 'Браузеры не воспроизводят видео в этом кодеке. Сохраните ролик в MP4 (H.264)';
  }
  return null;
}

async function prepareVideo(video: PostMedia): Promise<PostMedia | string> {
  const meta = canBeRead(video) ? await readVideoMeta(video.uri) : null;
  return (
    getVideoProblem(video, meta) ?? { ...video, durationSeconds: meta?.durationSeconds || null }
  );
}

/** What the user can add to a post, how it is picked, and what is said when that fails. */
export const POST_MEDIA_KINDS = {
  photos: {
    pick: (limit: number) => pickLibraryMedia(['images'], limit),
    prepare: preparePhoto,
    failure: 'Не удалось прочитать фото',
  },
  videos: {
    pick: (limit: number) => pickLibraryMedia(['videos'], limit),
    prepare: prepareVideo,
    failure: 'Не удалось прочитать видео. Сохраните ролик в MP4 (H.264)',
  },
};

export type PostMediaKind = keyof typeof POST_MEDIA_KINDS;

async function uploadVideo(
  { uri, name, sizeBytes }: PostMedia,
  { signal, onProgress }: UploadWatch,
): Promise<string> {
  // Turns a failure of either request into an error whose message can be shown.
  const explain = (message: (error: unknown) => string) => (error: unknown) => {
    // After an abort the original error goes on unchanged, so a stopped upload doesn't turn into a
    // text for the user.
    if (signal?.aborted) throw error;
    throw new PostMediaUploadError(message(error));
  };
  const { data: ticket } = await postMediaCreateVideoUploadUrl(
    { fileName: name, sizeBytes },
    { signal },
  ).catch(explain((error) => getRequestErrorMessage(error, 'Не удалось начать загрузку видео')));
  const { uploadUrl: url, contentType, mediaUrl } = ticket;
  const { status } = await uploadToStorage(new File(uri), {
    url,
    contentType,
    signal,
    onProgress,
  }).catch(explain(() => NETWORK_FAILURE));
  // A refusal by the storage arrives as a status, not as a rejection, so the catch above doesn't
  // see it.
  if (status >= 300) throw new PostMediaUploadError(`Хранилище не приняло видео (${status})`);
  return mediaUrl;
}

/** Yields the address under which the service keeps it. */
export async function uploadPostMedia(media: PostMedia, watch: UploadWatch): Promise<string> {
  if (media.isVideo) return uploadVideo(media, watch);
  return (await uploadPhotoFile({ ...media, size: media.sizeBytes, isImage: true }, watch)).url;
}
