/*
 * Takes a cover from the photo library to the server: a square crop is picked, encoded as JPEG and
 * uploaded, and the answer is checked before anyone relies on it. Each step hands a file URI to
 * the next, and encoding deletes the crop it started from. The check before a release exists and
 * the final upload share one request, which differs only by the release id and the progress watch.
 */
import { File } from 'expo-file-system';
import { ImageManipulator } from 'expo-image-manipulator';
import * as ImagePicker from 'expo-image-picker';

import { isCheckList } from '@/modules/releases/lib/premoderation-notes';
import type { PremoderationCheck } from '@/shared/api/generated/endpoints/release/premoderation';
import type { UploadWatch } from '@/shared/api/send-file';
import {
  createUploadFailure,
  parseUploadBody,
  uploadWithSession,
} from '@/shared/api/session-upload';
import { ENV } from '@/shared/config/env';
import { encodeJpeg } from '@/shared/lib/encode-jpeg';
import { formatMegabytes } from '@/shared/lib/format-megabytes';
import { openPicker } from '@/shared/lib/open-picker';
import { discardCachedFile, getOriginalFileName } from '@/shared/lib/picker-files';
import { isObject } from '@/shared/lib/unknown-value';

type CroppedCover = {
  uri: string;
  fileName: string;
  /** In pixels. */
  side: number;
};

/** A JPEG in the cache. */
type EncodedCover = { uri: string; fileName: string };

type ImageMeasurement = { size_bytes: number; format: string; width: number; height: number };

type StoredCover = {
  imageKey: string;
  results: PremoderationCheck[];
  measurement: ImageMeasurement;
};

export const COVER_CHECK_FAILURE = 'Не удалось проверить обложку. Загрузите её ещё раз чуть позже';

type Encoding = { maxSide: number; quality: number };

const COVER_ENCODING: Encoding = { maxSide: 6000, quality: 0.95 };

/** The name under which a picked picture goes out. */
export function toJpegName(fileName: string | null | undefined): string {
  // Only the last extension goes: `a.b.png` becomes `a.b.jpg`. A name that was nothing but an
  // extension ends up empty, hence `||` and not `??`.
  const name = getOriginalFileName(fileName)?.replace(/\.[^.]*$/, '');
  return `${name || 'cover'}.jpg`;
}

/** A square out of a picture from the library, or null when the user chose none. */
export async function cropCover(): Promise<CroppedCover | null> {
  const [picked] = await openPicker(
    () =>
      ImagePicker.launchImageLibraryAsync({
        mediaTypes: ['images'],
        allowsEditing: true,
        aspect: [1, 1],
        quality: 1,
      }),
    1,
  );
  // Null means a change of mind, which `chooseCover` passes over in silence; a throw makes it show
  // a note.
  if (!picked) return null;
  const { uri, fileName, width, height } = picked;
  // The shorter side counts, so a crop of 3001×3000 is taken as 3000 and is not enlarged.
  return { uri, fileName: toJpegName(fileName), side: Math.min(width, height) };
}

/** The crop's own file goes; other picks may still need theirs. */
export async function encodeCover(
  { uri, fileName, side }: CroppedCover,
  { maxSide, quality } = COVER_ENCODING,
): Promise<EncodedCover> {
  // Small crops keep their size: 8000 px becomes 6000, but 1400 stays 1400.
  const target = Math.min(side, maxSide);
  // Read no larger than it is needed: the phone's memory may not hold the whole photo twice.
  const crop = ImageManipulator.manipulate(uri, { maxWidth: maxSide, maxHeight: maxSide });
  const encodedUri = await encodeJpeg(crop.resize({ width: target, height: target }), quality);
  // Only after the encoding has succeeded. If it throws, the crop remains, and `chooseCover`
  // discards it along with the attempt.
  discardCachedFile(uri);
  return { uri: encodedUri, fileName };
}

/**
 * `Number.isFinite` also turns down missing values and numbers sent as strings, which the summary
 * could not show properly.
 */
const isMeasurement = (value: unknown): value is ImageMeasurement =>
  isObject(value) &&
  typeof value.format === 'string' &&
  [value.size_bytes, value.width, value.height].every(Number.isFinite);

/**
 * A body without a `data` object is treated as an empty one, so it fails the same checks and
 * yields null.
 */
function findStoredCover(body: unknown): StoredCover | null {
  const data = isObject(body) && isObject(body.data) ? body.data : {};
  const { imageKey, results, measurement } = data;
  const isComplete =
    typeof imageKey === 'string' && isCheckList(results) && isMeasurement(measurement);
  return isComplete ? (data as StoredCover) : null;
}

async function uploadCoverFile(
  uri: string,
  releaseId: string | null,
  watch?: UploadWatch,
): Promise<StoredCover> {
  // `watch` is spread first so that it can't override the address or the file's fields.
  const { status, body: text } = await uploadWithSession(new File(uri), {
    ...watch,
    url: `${ENV.apiUrl}/image-processing/upload-to-s3`,
    httpMethod: 'POST',
    fieldName: 'file',
    mimeType: 'image/jpeg',
    parameters: releaseId === null ? {} : { releaseId },
  });
  const body = parseUploadBody(text);
  // Success takes both a status below 300 and a complete answer; a 200 with a broken body is
  // thrown as a failure too.
  const stored = status < 300 ? findStoredCover(body) : null;
  if (stored) return stored;
  throw createUploadFailure(status, body, COVER_CHECK_FAILURE);
}

/** Lets the server look at a cover that belongs to no release yet. */
export const checkCover = (uri: string): Promise<StoredCover> => uploadCoverFile(uri, null);

/** Yields the key under which the release's cover is stored. */
export const uploadCover = async (
  uri: string,
  releaseId: string,
  watch: UploadWatch,
): Promise<string> => (await uploadCoverFile(uri, releaseId, watch)).imageKey;

/**
 * For example, 1048576 bytes at 2000×2000 give `JPEG · 2000×2000 px · 1,0 МБ`.
 */
export const describeCoverMeasurement = (measurement: ImageMeasurement): string => {
  const { format, width, height, size_bytes: bytes } = measurement;
  return `${format.toUpperCase()} · ${width}×${height} px · ${formatMegabytes(bytes)}`;
};
