import * as ImagePicker from 'expo-image-picker';

import { requirePromised } from '@/shared/api/promised-answer';
import type { UploadWatch } from '@/shared/api/send-file';
import { createUploadFailure, parseUploadBody } from '@/shared/api/session-upload';
import { uploadCopy } from '@/shared/api/upload-copy';
import { openPicker } from '@/shared/lib/open-picker';
import { pickDocuments } from '@/shared/lib/pick-documents';

/** A file picked on the device and not yet uploaded. */
export type LocalAttachment = {
  /** Unique within one run of the app. */
  id: string;
  uri: string;
  name: string;
  mimeType: string;
  /** In bytes; null when the picker does not tell. */
  size: number | null;
  isImage: boolean;
};

type AttachmentUpload<Answer> = UploadWatch & {
  url: string;
  attachment: LocalAttachment;
  parameters?: Record<string, string>;
  fieldName?: string;
  /** Whether the answer, out of its envelope, is that of a successful upload. */
  isUploadedMessage: (answer: unknown) => answer is Answer;
};

export const UPLOAD_FAILED_MESSAGE = 'Ошибка загрузки файла';

const MAX_PHOTOS = 10;

let attachmentCount = 0;

const createAttachmentId = () => `attachment-${++attachmentCount}`;

/** What the image picker tells of a photo, with the names it left out. */
export const toPhotoAttachment = (
  id: string,
  { uri, fileName, mimeType, fileSize }: ImagePicker.ImagePickerAsset,
): LocalAttachment => ({
  id,
  uri,
  name: fileName || 'photo.jpg',
  mimeType: mimeType || 'image/jpeg',
  size: fileSize || null,
  isImage: true,
});

export async function pickPhotos(): Promise<LocalAttachment[]> {
  const photos = await openPicker(
    () =>
      ImagePicker.launchImageLibraryAsync({
        mediaTypes: ['images'],
        allowsMultipleSelection: true,
        selectionLimit: MAX_PHOTOS,
        quality: 1,
      }),
    MAX_PHOTOS,
  );
  return photos.map((asset) => toPhotoAttachment(createAttachmentId(), asset));
}

export async function pickFiles(): Promise<LocalAttachment[]> {
  const documents = await pickDocuments({ type: '*/*', multiple: true });
  return documents.map(({ uri, name, mimeType, size }) => ({
    id: createAttachmentId(),
    uri,
    name,
    mimeType: mimeType || 'application/octet-stream',
    size: size ?? null,
    isImage: mimeType?.startsWith('image/') ?? false,
  }));
}

export const isLargerThan = ({ size }: LocalAttachment, maxBytes: number): boolean =>
  size !== null && size > maxBytes;

const readUploadedData = (parsed: unknown): unknown =>
  typeof parsed === 'object' && parsed !== null && 'data' in parsed ? parsed.data : parsed;

/** Uploads one attachment under its own name and yields the accepted answer. */
export async function uploadChatAttachment<Answer>({
  url,
  attachment,
  parameters,
  fieldName = 'file',
  isUploadedMessage,
  ...watch
}: AttachmentUpload<Answer>): Promise<Answer> {
  const { status, body } = await uploadCopy(attachment, {
    url,
    httpMethod: 'POST',
    fieldName,
    mimeType: attachment.mimeType,
    parameters,
    ...watch,
  });
  const answer = parseUploadBody(body);
  if (status >= 300) throw createUploadFailure(status, answer, UPLOAD_FAILED_MESSAGE);
  return readUploadedData(
    requirePromised(answer, { isKept: (given) => isUploadedMessage(readUploadedData(given)) }),
  ) as Answer;
}
