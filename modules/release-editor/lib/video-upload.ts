import { File } from 'expo-file-system';

import type { VideoKind } from '@/modules/release-editor/lib/video-rules';
import { getAnswerInTime } from '@/shared/api/answer-in-time';
import {
  releaseCreateVideoUploadUrl,
  releaseGetVideoUploadStatus,
} from '@/shared/api/generated/endpoints/release/release';
import { getRequestErrorMessage } from '@/shared/api/http-client';
import type { UploadWatch } from '@/shared/api/send-file';
import { uploadToStorage } from '@/shared/api/storage-upload';
import { pickDocuments } from '@/shared/lib/pick-documents';

export type PickedVideo = {
  /** The user's own file, where it lies. */
  file: File;
  name: string;
  sizeBytes: number;
};

/** Null when the user chose nothing. */
export async function pickVideoFile(): Promise<PickedVideo | null> {
  const [picked] = await pickDocuments({ type: 'video/*' }, 1);
  if (!picked) return null;
  const file = new File(picked.uri);
  return { file, name: picked.name, sizeBytes: picked.size ?? file.size };
}

/** Its message is the text to show. */
export class VideoUploadProblem extends Error {}

type VideoUploadOptions = { kind: VideoKind; signal: AbortSignal } & UploadWatch;

async function requestTicket(
  { name: fileName, sizeBytes }: PickedVideo,
  { kind, signal }: VideoUploadOptions,
) {
  try {
    const request = { kind, fileName, sizeBytes };
    return (await getAnswerInTime(releaseCreateVideoUploadUrl(request, { signal }))).data;
  } catch (error) {
    if (signal.aborted) throw error;
    const message = getRequestErrorMessage(error, 'Не удалось начать загрузку видео');
    throw new VideoUploadProblem(message);
  }
}

/** Puts the file straight into the storage and yields the key under which it lies there. */
export async function uploadVideoFile(
  video: PickedVideo,
  options: VideoUploadOptions,
): Promise<string> {
  const { signal, onProgress } = options;
  const { uploadUrl: url, contentType, s3Key } = await requestTicket(video, options);
  const answer = await uploadToStorage(video.file, { url, contentType, signal, onProgress }).catch(
    (error: unknown) => {
      if (signal.aborted) throw error;
      throw new VideoUploadProblem('Связь прервалась. Попробуйте загрузить видео ещё раз');
    },
  );
  if (answer.status >= 300) {
    throw new VideoUploadProblem('Хранилище не приняло видео. Попробуйте ещё раз');
  }
  return s3Key;
}

/** A save waits for these answers. */
const STATUS_LIMIT_MS = 10000;

/** Without an answer the upload counts as there: attaching it will tell. */
const isGone = (s3Key: string) =>
  getAnswerInTime(releaseGetVideoUploadStatus({ s3Key }), STATUS_LIMIT_MS).then(
    ({ data }) => data.alive === false,
    () => false,
  );

/** The slots, of a map from slot to storage key, whose uploads the server has deleted. */
export async function findGoneUploads(keys: Record<string, string>): Promise<string[]> {
  const checks = Object.entries(keys).map(async ([slot, key]) => ((await isGone(key)) ? slot : []));
  return (await Promise.all(checks)).flat();
}
