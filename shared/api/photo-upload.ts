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
  return asset ? toPhotoAttachment(`post-photo-${++photoCount}`, asset) : null;
}

/** Accepts an upload's answer that holds texts by these names. */
export const hasTexts =
  <Name extends string>(...names: Name[]) =>
  (answer: unknown): answer is Record<Name, string> =>
    typeof answer === 'object' &&
    answer !== null &&
    names.every((name) => typeof (answer as Record<string, unknown>)[name] === 'string');

/** What the server or the lack of a connection says, else the fallback. */
export function getUploadFailureText(error: unknown, fallback: string): string {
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
    return await uploadChatAttachment({
      url: ENV.apiUrl + path,
      attachment,
      isUploadedMessage,
      ...watch,
    });
  } catch (error) {
    if (watch.signal?.aborted) throw error;
    throw new PhotoUploadError(getUploadFailureText(error, UPLOAD_FAILED_MESSAGE));
  }
}

export const uploadCommentPhoto = (
  photo: LocalAttachment,
  watch?: UploadWatch,
): Promise<UploadedImage> =>
  uploadPhoto(getCommentMediaUploadImageUrl(), photo, hasTexts('key', 'url'), watch);

export const uploadPhotoFile = (
  photo: LocalAttachment,
  watch?: UploadWatch,
): Promise<UploadedImage> =>
  uploadPhoto(getUploadUploadFileUrl(), photo, hasTexts('key', 'url'), watch);

/** Yields the address of the stored photo. */
export async function uploadRepostPhoto(
  photo: LocalAttachment,
  watch?: UploadWatch,
): Promise<string> {
  const { url } = await uploadPhoto(getUploadUploadFileUrl(), photo, hasTexts('url'), watch);
  return url;
}
