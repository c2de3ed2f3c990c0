import type { File, UploadOptions } from 'expo-file-system';

import { NETWORK_FAILURE } from '@/shared/api/error-messages';
import { ApiError, type RequestOptions, SessionOverError } from '@/shared/api/http-client';
import { doLongWork } from '@/shared/lib/long-work';
import { isKeptElsewhere } from '@/shared/lib/picker-files';

export type UploadWatch = Pick<RequestOptions, 'isSessionOver'> & {
  /** Aborting it stops the upload, which then fails with the abort itself. */
  signal?: AbortSignal;
  /** Told of the share that went out, from 0 to 1, and of its bytes. */
  onProgress?: (share: number, bytesSent: number) => void;
};

export type AnswerLimit = {
  /**
   * How long the server may work on the file before it answers. The phone's own limit is a minute,
   * whatever stands here.
   */
  answerLimitMs?: number;
};

export type FileUploadResult = { status: number; body: string };

type SendOptions = Omit<UploadOptions, keyof UploadWatch> & UploadWatch & AnswerLimit;

/** The whole file went out and no answer came: the server may have taken it, or be at work on it. */
export class UnansweredUploadError extends ApiError {
  constructor() {
    super(0, undefined, NETWORK_FAILURE);
  }
}

/** The connection broke before the whole file was out: no server can have taken it. */
export class CutUploadError extends ApiError {
  constructor() {
    super(0, undefined, NETWORK_FAILURE);
  }
}

/** A long file takes its time; a connection that moves nothing for so long is lost. */
export const UPLOAD_SILENCE_LIMIT_MS = 60000;

const SECOND_MS = 1000;

/** Android sends no more to one server at a time: the others wait for their turn. */
const MAX_AT_ONCE = 5;

/** In the order in which they take their turn. */
const runningUploads = new Set<AbortController>();

/**
 * Sends a file from where it lies, without reading it into memory. Every HTTP status is a result;
 * only an upload without an answer fails, and one that was stopped.
 */
export async function sendFile(
  file: File,
  url: string,
  {
    signal,
    onProgress,
    isSessionOver,
    answerLimitMs = UPLOAD_SILENCE_LIMIT_MS,
    ...options
  }: SendOptions,
): Promise<FileUploadResult> {
  if (isSessionOver?.()) throw new SessionOverError();
  const controller = new AbortController();
  const stop = () => controller.abort();
  let hasBegun = false;
  let isOut = false;
  let silenceMs = 0;
  // Second by second: while another app is in front, neither the upload goes on nor this clock.
  const clock = setInterval(() => {
    const isQueued = [...runningUploads].indexOf(controller) >= MAX_AT_ONCE;
    const isWaiting = !hasBegun && (isQueued || isKeptElsewhere(file.uri));
    silenceMs = isWaiting ? 0 : silenceMs + SECOND_MS;
    if (silenceMs >= (isOut ? answerLimitMs : UPLOAD_SILENCE_LIMIT_MS)) stop();
  }, SECOND_MS);
  // A file that is sent once more begins anew.
  onProgress?.(0, 0);
  if (signal?.aborted) stop();
  signal?.addEventListener('abort', stop);
  runningUploads.add(controller);
  const upload = () =>
    file.upload(url, {
      ...options,
      signal: controller.signal,
      onProgress: ({ bytesSent, totalBytes }) => {
        hasBegun = true;
        silenceMs = 0;
        // Android may begin once more by itself, after the server has had all.
        isOut ||= totalBytes > 0 && bytesSent >= totalBytes;
        onProgress?.(totalBytes > 0 ? bytesSent / totalBytes : 0, bytesSent);
      },
    });
  try {
    return await doLongWork(upload);
  } catch (error) {
    if (signal?.aborted) throw error;
    throw isOut ? new UnansweredUploadError() : new CutUploadError();
  } finally {
    clearInterval(clock);
    runningUploads.delete(controller);
    signal?.removeEventListener('abort', stop);
  }
}
