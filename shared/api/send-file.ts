import type { File, UploadOptions } from 'expo-file-system';

import { createNetworkFailure } from '@/shared/api/http-client';

export type UploadWatch = {
  /** Aborting it stops the upload, which then fails with the abort itself. */
  signal?: AbortSignal;
  /** Told of the share that went out, from 0 to 1, and of its bytes. */
  onProgress?: (share: number, bytesSent: number) => void;
};

export type FileUploadResult = { status: number; body: string };

type SendOptions = Omit<UploadOptions, keyof UploadWatch> & UploadWatch;

/** A long file takes its time; a connection that moves nothing for so long is lost. */
export const UPLOAD_SILENCE_LIMIT_MS = 60000;

/**
 * Sends a file from where it lies, without reading it into memory. Every HTTP status is a result;
 * only an upload without an answer fails, and one that was stopped.
 */
export async function sendFile(
  file: File,
  url: string,
  { signal, onProgress, ...options }: SendOptions,
): Promise<FileUploadResult> {
  const controller = new AbortController();
  const stop = () => controller.abort();
  let silence = setTimeout(stop, UPLOAD_SILENCE_LIMIT_MS);
  if (signal?.aborted) stop();
  signal?.addEventListener('abort', stop);
  try {
    return await file.upload(url, {
      ...options,
      signal: controller.signal,
      onProgress: ({ bytesSent, totalBytes }) => {
        clearTimeout(silence);
        silence = setTimeout(stop, UPLOAD_SILENCE_LIMIT_MS);
        onProgress?.(totalBytes > 0 ? bytesSent / totalBytes : 0, bytesSent);
      },
    });
  } catch (error) {
    throw signal?.aborted ? error : createNetworkFailure();
  } finally {
    clearTimeout(silence);
    signal?.removeEventListener('abort', stop);
  }
}
