/*
 * Picks a photo and uploads it, turning failures into an error whose message can be shown as it
 * is. `pickSinglePhoto` makes the attachment that the exported upload functions take; each of them
 * gives `uploadPhoto` an address and a check of the answer, which go on to the upload that chats
 * use. An aborted upload is the exception: its error comes through unchanged.
 */
import * as ImagePicker from 'expo-image-picker';

import {
  type LocalAttachment,
  toPhotoAttachment,
  uploadChatAttachment,
} from '@/modules/messenger/lib/chat-attachments';
import { getCommentMediaUploadImageUrl } from '@/shared/api/generated/endpoints/comment-media/comment-media';
import {
  getUploadUploadFileUrl,
  type UploadedImage,
} from '@/shared/api/generated/endpoints/upload/upload';
import { ApiError, getErrorMessage, isNetworkFailure } from '@/shared/api/http-client';
import type { UploadWatch } from '@/shared/api/send-file';
import { ENV } from '@/shared/config/env';
import { openPicker } from '@/shared/lib/open-picker';
import { hasTexts } from '@/shared/lib/unknown-value';

/** Its message is the text to show. */
export class PhotoUploadError extends Error {}

const UPLOAD_FAILED_MESSAGE = 'Не удалось загрузить фото';

let photoCount = 0;

/** One photo from the library, or null when none was chosen. */
export async function pickSinglePhoto(): Promise<LocalAttachment | null> {
  const [asset] = await openPicker(
    () => ImagePicker.launchImageLibraryAsync({ mediaTypes: ['images'], quality: 1 }),
    1,
  );
  // A closed picker leaves `asset` undefined and uses up no number, so the first photo chosen is
  // `post-photo-1`.
  return asset ? toPhotoAttachment(`post-photo-${++photoCount}`, asset) : null;
}

const isStoredPhoto = (answer: unknown) => hasTexts(answer, 'key', 'url');

/** What the server or the lack of a connection says, else the fallback. */
export function getUploadFailureText(error: unknown, fallback: string): string {
  // For example, a 413 that says "Фото велико" yields that text, while one that says "Too large"
  // yields the fallback.
  if (!(error instanceof ApiError)) return fallback;
  // The message of any other failure may be the one made for chats.
  return isNetworkFailure(error) ? error.message : getErrorMessage(error.data, fallback);
}

async function uploadPhoto<Answer>(
  path: string,
  attachment: LocalAttachment,
  isUploadedMessage: (answer: unknown) => answer is Answer,
  watch: UploadWatch = {},
): Promise<Answer> {
  try {
    // The `await` is needed: if the promise were returned bare, its rejection would bypass the
    // `catch` below.
    return await uploadChatAttachment({
      url: ENV.apiUrl + path,
      attachment,
      isUploadedMessage,
      ...watch,
    });
  } catch (error) {
    // Goes by the signal, not by the kind of error: whatever is thrown after an abort reaches the
    // caller as it was, not as a failed upload.
    if (watch.signal?.aborted) throw error;
    throw new PhotoUploadError(getUploadFailureText(error, UPLOAD_FAILED_MESSAGE));
  }
}

export const uploadCommentPhoto = (
  photo: LocalAttachment,
  watch?: UploadWatch,
): Promise<UploadedImage> =>
  uploadPhoto(getCommentMediaUploadImageUrl(), photo, isStoredPhoto, watch);

export const uploadPhotoFile = (
  photo: LocalAttachment,
  watch?: UploadWatch,
): Promise<UploadedImage> => uploadPhoto(getUploadUploadFileUrl(), photo, isStoredPhoto, watch);

/** Yields the address of the stored photo. */
export async function uploadRepostPhoto(
  photo: LocalAttachment,
  watch?: UploadWatch,
): Promise<string> {
  // Asks for `url` alone, so an answer without `key` passes here, though `uploadPhotoFile` refuses
  // it from the same address.
  const { url } = await uploadPhoto(
    getUploadUploadFileUrl(),
    photo,
    (answer) => hasTexts(answer, 'url'),
    watch,
  );
  return url;
}
