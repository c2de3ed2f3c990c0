import { type File, UploadType } from 'expo-file-system';

import { type FileUploadResult, sendFile, type UploadWatch } from '@/shared/api/send-file';

type StorageUpload = UploadWatch & {
  /** From the server's ticket; the address carries its own permission. */
  url: string;
  contentType: string;
};

/** Puts the raw bytes of a file into the storage, without the user's token. */
export const uploadToStorage = (
  file: File,
  { url, contentType, ...watch }: StorageUpload,
): Promise<FileUploadResult> =>
  sendFile(file, url, {
    ...watch,
    httpMethod: 'PUT',
    uploadType: UploadType.BINARY_CONTENT,
    mimeType: contentType,
    headers: { 'Content-Type': contentType },
  });
