/*
 * Brings a profile picture from the photo library to the server: pick and crop, check, then
 * shrink, encode and upload. KINDS holds what differs between an avatar and a banner, and both
 * picking and uploading read it. uploadProfileImage does not run the check itself, so
 * getProfileImageProblem has to be asked before it. Failures of picking and uploading come out as
 * ProfileImageError, while an empty pick is a plain null.
 */
import { File } from 'expo-file-system';
import { ImageManipulator } from 'expo-image-manipulator';
import * as ImagePicker from 'expo-image-picker';

import { uploadChatAttachment } from '@/modules/messenger/lib/chat-attachments';
import {
  getUserUploadAvatarUrl,
  getUserUploadBannerUrl,
} from '@/shared/api/generated/endpoints/user/user';
import { getUploadFailureText } from '@/shared/api/photo-upload';
import type { UploadWatch } from '@/shared/api/send-file';
import { ENV } from '@/shared/config/env';
import { discardFile } from '@/shared/lib/discard-file';
import { encodeJpeg } from '@/shared/lib/encode-jpeg';
import { MEGABYTE } from '@/shared/lib/format-megabytes';
import { openPicker } from '@/shared/lib/open-picker';
import { hasTexts } from '@/shared/lib/unknown-value';

export type ProfileImageKind = 'avatar' | 'banner';

export type PickedPicture = {
  uri: string;
  /**
   * The type of the picture as picked; what is uploaded is a JPEG in any case.
   */
  mimeType: string;
  /** In bytes; absent when the picker does not tell. */
  size?: number;
};

/** Its message is the text to show. */
export class ProfileImageError extends Error {}

type KindSettings = {
  aspect: [width: number, height: number];
  /** In pixels. */
  width: number;
  path: string;
  /**
   * The field of the answer that holds the address of the uploaded picture.
   */
  answerField: 'avatarUrl' | 'bannerUrl';
  failureText: string;
};

/**
 * Only the width is fixed, and the height follows from the crop: a banner cropped to 12 by 5
 * becomes 2048 by about 853.
 */
const KINDS: Record<ProfileImageKind, KindSettings> = {
  avatar: {
    aspect: [1, 1],
    width: 800,
    path: getUserUploadAvatarUrl(),
    answerField: 'avatarUrl',
    failureText: 'Ошибка загрузки аватара',
  },
  banner: {
    aspect: [12, 5],
    width: 2048,
    path: getUserUploadBannerUrl(),
    answerField: 'bannerUrl',
    failureText: 'Ошибка загрузки баннера',
  },
};

const ACCEPTED_TYPES = ['image/jpeg', 'image/png', 'image/webp'];
const MAX_BYTES = 30 * MEGABYTE;
const JPEG_QUALITY = 0.9;

/** A picture cropped to the shape of its kind, or null when none was picked. */
export async function pickProfileImage(kind: ProfileImageKind): Promise<PickedPicture | null> {
  const { aspect, failureText } = KINDS[kind];
  const [asset] = await openPicker(
    () =>
      ImagePicker.launchImageLibraryAsync({
        mediaTypes: ['images'],
        allowsEditing: true,
        aspect,
        quality: 1,
      }),
    1,
  ).catch(() => {
    // The cause is dropped, so that the caller has one kind of error with a text ready to show.
    throw new ProfileImageError(failureText);
  });
  if (!asset) return null;
  // `||` replaces an empty type as well as an absent one; such a picture then counts as a JPEG in
  // the type check.
  return { uri: asset.uri, mimeType: asset.mimeType || 'image/jpeg', size: asset.fileSize };
}

/** Why a picture may not be uploaded, or null when it may. */
export function getProfileImageProblem({
  mimeType,
  size = 0,
}: Pick<PickedPicture, 'mimeType' | 'size'>): string | null {
  if (!ACCEPTED_TYPES.includes(mimeType)) return 'Выберите файл изображения: JPEG, PNG или WebP';
  // The limit itself is allowed. A picture of unknown size counts as 0 bytes and passes.
  return size > MAX_BYTES ? 'Файл слишком большой. Максимум 30 МБ' : null;
}

/** Shrunk while it is read: Android's own way of making a picture smaller skips most of its pixels. */
async function resize(uri: string, width: number): Promise<File> {
  const picture = ImageManipulator.manipulate(uri, { maxWidth: width }).resize({ width });
  return new File(await encodeJpeg(picture, JPEG_QUALITY));
}

async function uploadResized(
  kind: ProfileImageKind,
  file: File,
  watch: UploadWatch,
): Promise<string> {
  const { path, answerField } = KINDS[kind];
  // Name and type are constant because the file has been encoded as JPEG by now. The kind doubles
  // as the name of the form field.
  const answer = await uploadChatAttachment({
    url: ENV.apiUrl + path,
    fieldName: kind,
    attachment: {
      id: `${kind}-${Date.now()}`,
      uri: file.uri,
      name: `${kind}.jpg`,
      mimeType: 'image/jpeg',
      size: null,
      isImage: true,
    },
    // An answer without the address is refused here, which is what allows the field to be returned
    // as a string below.
    isUploadedMessage: (body) => hasTexts(body, answerField),
    ...watch,
  });
  return answer[answerField];
}

/** Yields the address of the uploaded picture. */
export async function uploadProfileImage(
  kind: ProfileImageKind,
  picture: Pick<PickedPicture, 'uri'>,
  watch: UploadWatch = {},
): Promise<string> {
  const { width, failureText } = KINDS[kind];
  try {
    const file = await resize(picture.uri, width);
    // The inner `try` starts once there is a file to remove; a failed resize goes straight to the
    // outer `catch`.
    try {
      // The `await` is needed: without it `finally` would discard the file while it is still being
      // sent.
      return await uploadResized(kind, file, watch);
    } finally {
      discardFile(file);
    }
  } catch (error) {
    // The kind's own text is the fallback: for a banner the refusal "Фон мал" is shown as it is,
    // and "No" becomes "Ошибка загрузки баннера".
    throw new ProfileImageError(getUploadFailureText(error, failureText));
  }
}
