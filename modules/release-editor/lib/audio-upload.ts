import type { PreparedAudio } from '@/modules/release-editor/lib/audio-file';
import { isCheckList } from '@/modules/releases/lib/premoderation-notes';
import { getAnswerInTime } from '@/shared/api/answer-in-time';
import { HAS_CYRILLIC, httpStatusMessage } from '@/shared/api/error-messages';
import {
  audioProcessingConfirmUpload,
  audioProcessingCreateUploadUrl,
  getAudioProcessingUploadValidatedFilesToS3Url,
  type UploadedAudioFile,
} from '@/shared/api/generated/endpoints/audio-processing/audio-processing';
import type { PremoderationCheck } from '@/shared/api/generated/endpoints/release/premoderation';
import { ApiError, getRequestErrorMessage, isNetworkFailure } from '@/shared/api/http-client';
import { UnansweredUploadError, type UploadWatch } from '@/shared/api/send-file';
import {
  createUploadFailure,
  parseUploadBody,
  uploadWithSession,
} from '@/shared/api/session-upload';
import { uploadToStorage } from '@/shared/api/storage-upload';
import { ENV } from '@/shared/config/env';
import { doLongWork } from '@/shared/lib/long-work';

/** Its message is the text to show. */
export class UploadFailure extends Error {
  constructor(
    message: string,
    readonly isRetryable: boolean,
  ) {
    super(message);
  }
}

export type AudioUploadResult = {
  processedFileId: string;
  durationSeconds: number | null;
  results: PremoderationCheck[];
};

type AudioUploadOptions = {
  trackId: string;
  signal: AbortSignal;
  onProgress: (share: number) => void;
  /** The file is there; the server looks at it. */
  onUploaded: () => void;
};

const MAX_UPLOADS = 3;
const RETRY_WAITS_MS = [1000, 3000];
const MIME_TYPE = 'audio/wav';
/** The server looks through the whole file before it answers, and a save waits for that. */
export const FILE_CHECK_LIMIT_MS = 5 * 60000;

const isRetryable = (error: unknown): boolean =>
  error instanceof UploadFailure && error.isRetryable;

/** No answer becomes a failure of our own; a stopped upload fails with its stop. */
async function sendOrFail<Answer>(
  send: () => Promise<Answer>,
  signal: AbortSignal,
  message: string,
): Promise<Answer> {
  try {
    return await send();
  } catch (error) {
    if (signal.aborted || !isNetworkFailure(error)) throw error;
    // The server may still be at work on it: another copy would only add to that.
    if (error instanceof UnansweredUploadError) {
      throw new UploadFailure(httpStatusMessage(504), false);
    }
    throw new UploadFailure(message, true);
  }
}

async function putToStorage({ file }: PreparedAudio, url: string, watch: UploadWatch) {
  const sent = uploadToStorage(file, { url, contentType: MIME_TYPE, ...watch });
  const answer = await sent.catch((error: unknown) => {
    // The server will tell whether it has arrived.
    if (error instanceof UnansweredUploadError) return null;
    throw error;
  });
  if (answer && answer.status >= 300) {
    throw new UploadFailure(`Хранилище отклонило файл (${answer.status})`, answer.status >= 500);
  }
}

/** The file goes to the storage, and the server is told where it lies. */
async function uploadDirect(
  audio: PreparedAudio,
  { trackId, signal, onProgress, onUploaded }: AudioUploadOptions,
): Promise<AudioUploadResult> {
  const { file, fileName, convertedFrom } = audio;
  const request = { trackId, fileName, sizeBytes: file.size };
  const { data: ticket } = await getAnswerInTime(
    audioProcessingCreateUploadUrl(request, { signal }),
  );
  await sendOrFail(
    () => putToStorage(audio, ticket.uploadUrl, { signal, onProgress }),
    signal,
    'Не удалось передать файл в хранилище',
  );
  onUploaded();
  const { data } = await getAnswerInTime(
    audioProcessingConfirmUpload(
      { trackId, s3Key: ticket.s3Key, fileName, ...(convertedFrom && { convertedFrom }) },
      { signal },
    ),
    FILE_CHECK_LIMIT_MS,
  );
  const { processedFileId, duration, results } = data;
  if (!processedFileId) throw createUploadFailure(200, data, httpStatusMessage(200));
  return {
    processedFileId,
    durationSeconds: Number(duration) > 0 ? Number(duration) : null,
    results: isCheckList(results) ? results : [],
  };
}

/** The server's word on the one file of an upload, whatever else it may have answered. */
function findUploadedFile(body: unknown): UploadedAudioFile | undefined {
  const { data } = (body ?? {}) as { data?: { uploadedFiles?: unknown } };
  const [entry] = Array.isArray(data?.uploadedFiles) ? data.uploadedFiles : [];
  return isCheckList(entry?.results) ? entry : undefined;
}

/** The server takes the file itself. */
async function uploadThroughApi(
  { file, convertedFrom }: PreparedAudio,
  { trackId, signal, onProgress, onUploaded }: AudioUploadOptions,
): Promise<AudioUploadResult> {
  const request = {
    url: ENV.apiUrl + getAudioProcessingUploadValidatedFilesToS3Url(),
    httpMethod: 'POST' as const,
    fieldName: 'files',
    mimeType: MIME_TYPE,
    parameters: {
      trackIds: JSON.stringify([trackId]),
      convertedFrom: JSON.stringify([convertedFrom]),
    },
    signal,
    onProgress,
    answerLimitMs: FILE_CHECK_LIMIT_MS,
  };
  const { status, body: text } = await sendOrFail(
    () => uploadWithSession(file, request),
    signal,
    'Сеть недоступна',
  );
  const body = parseUploadBody(text);
  const failure = createUploadFailure(status, body, httpStatusMessage(status));
  if (status === 0 || status >= 500) throw new UploadFailure(failure.message, true);

  const uploaded = findUploadedFile(body);
  if (status >= 300 || !uploaded?.processedFileId) throw failure;
  onUploaded();
  const { processedFileId, results } = uploaded;
  return { processedFileId, durationSeconds: null, results };
}

/** Stays on once a file had to go through the server: the direct road is not there for this app. */
let isDirectRoadClosed = false;

async function uploadOnce(
  audio: PreparedAudio,
  options: AudioUploadOptions,
): Promise<AudioUploadResult> {
  if (isDirectRoadClosed) return uploadThroughApi(audio, options);
  let hasSent = false;
  const onProgress = (share: number) => {
    hasSent ||= share > 0;
    options.onProgress(share);
  };
  try {
    return await uploadDirect(audio, { ...options, onProgress });
  } catch (error) {
    const isUnknownToServer = error instanceof ApiError && [404, 501].includes(error.status);
    const isStorageOutOfReach = isRetryable(error) && !hasSent;
    if (options.signal.aborted || !(isUnknownToServer || isStorageOutOfReach)) throw error;
    isDirectRoadClosed = true;
    return uploadThroughApi(audio, options);
  }
}

async function uploadWithRetries(
  audio: PreparedAudio,
  options: AudioUploadOptions,
): Promise<AudioUploadResult> {
  for (const wait of RETRY_WAITS_MS) {
    try {
      return await uploadOnce(audio, options);
    } catch (error) {
      if (!isRetryable(error) || options.signal.aborted) throw error;
      options.onProgress(0);
      await new Promise((resolve) => setTimeout(resolve, wait));
    }
  }
  return uploadOnce(audio, options);
}

let runningUploads = 0;
const waitingUploads: (() => void)[] = [];

/** Sends one track's file. Three go at a time; the others wait in the order in which they came. */
export async function uploadPreparedAudio(
  audio: PreparedAudio,
  options: AudioUploadOptions,
): Promise<AudioUploadResult> {
  if (runningUploads < MAX_UPLOADS) runningUploads += 1;
  else await new Promise<void>((resolve) => waitingUploads.push(resolve));
  try {
    return await doLongWork(() => uploadWithRetries(audio, options));
  } finally {
    // The place goes to the next in line, so that no newcomer takes it as well.
    const next = waitingUploads.shift();
    if (next) next();
    else runningUploads -= 1;
  }
}

export function describeUploadFailure(error: unknown): string {
  const message = error instanceof Error ? error.message : '';
  const fallback = HAS_CYRILLIC.test(message)
    ? message
    : 'Не удалось загрузить аудиофайл. Попробуйте ещё раз';
  return getRequestErrorMessage(error, fallback);
}
