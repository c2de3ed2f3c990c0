/*
 * Makes a clip's cover from a library picture or a video frame, and uploads it. Both sources go
 * through the same steps: shrink to the longest side allowed, check the size, save as JPEG, check
 * the bytes. Native images and frames are released by the function that obtained them, whether it
 * succeeds or throws. Problems carry text fit to show; the finished cover is a file that the
 * caller then owns.
 */
import { File } from 'expo-file-system';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import * as ImagePicker from 'expo-image-picker';

import { toJpegName } from '@/modules/release-editor/lib/cover-image';
import { formatClock } from '@/modules/release-editor/lib/isrc-clock';
import type { TrackClipValue } from '@/modules/release-editor/lib/video-form';
import { httpStatusMessage } from '@/shared/api/error-messages';
import { getReleaseUploadTrackClipCoverUrl } from '@/shared/api/generated/endpoints/release/release';
import { requirePromised, unread } from '@/shared/api/promised-answer';
import type { UploadWatch } from '@/shared/api/send-file';
import {
  createUploadFailure,
  parseUploadBody,
  uploadWithSession,
} from '@/shared/api/session-upload';
import { ENV } from '@/shared/config/env';
import { MEGABYTE } from '@/shared/lib/format-megabytes';
import { openPicker } from '@/shared/lib/open-picker';
import { discardCachedFile } from '@/shared/lib/picker-files';
import { generateVideoFrames, type VideoFrame, type VideoMeta } from '@/shared/lib/video-files';

type ClipCover = NonNullable<TrackClipValue['cover']>;

/** Its message is the text to show. */
export class ClipCoverProblem extends Error {}

const UNREADABLE = 'Не получилось открыть картинку. Попробуйте другой файл';
const CLIP_COVER_SIZE_PROBLEM =
  'Обложка клипа нужна шириной от 1920 px или высотой от 1080 px. Каждая сторона — от 500 до 6000 px';

const MAX_SIDE = 6000;
const MIN_SIDE = 500;
const MAX_BYTES = 20 * MEGABYTE;
const JPEG_QUALITY = 0.92;

type Size = { width: number; height: number };

/**
 * One side has to be large enough, and both must lie within 500 to 6000, bounds included. So
 * 1920×500 fits, while 1919×1079 does not.
 */
export const clipCoverSizeFits = (width: number, height: number): boolean =>
  (width >= 1920 || height >= 1080) &&
  Math.min(width, height) >= MIN_SIDE &&
  Math.max(width, height) <= MAX_SIDE;

/** The size that a picture has once its longer side is short enough. */
function fitSize({ width, height }: Size): Size {
  // Capped at 1, so a small picture is never enlarged. For 7000×4000 the scale is 6000/7000, which
  // gives 6000×3429.
  const scale = Math.min(1, MAX_SIDE / Math.max(width, height));
  return { width: Math.round(width * scale), height: Math.round(height * scale) };
}

/** Whether a frame of the video may be a cover. */
export function clipFrameFits(meta: VideoMeta): boolean {
  // Judged by the size after shrinking, since that is what the encoding will check; a large frame
  // is not refused for its size alone.
  const { width, height } = fitSize(meta);
  return clipCoverSizeFits(width, height);
}

export const formatFrameTime = formatClock;

/** Shrunk while it is read: whole, a photo of today's phones would take most of their memory. */
async function render(source: string | VideoFrame) {
  const context = ImageManipulator.manipulate(source, { maxWidth: MAX_SIDE, maxHeight: MAX_SIDE });
  try {
    return await context.renderAsync();
  } catch {
    throw new ClipCoverProblem(UNREADABLE);
  } finally {
    // The context is done with once rendering ends, well or badly. The rendered image is a
    // separate object, left to the caller to release.
    context.release();
  }
}

async function encodeClipCover(source: string | VideoFrame, fileName: string): Promise<ClipCover> {
  const image = await render(source);
  try {
    // Measured on the rendered image, so a picture over 6000 px is refused only if shrinking
    // leaves it too small.
    if (!clipCoverSizeFits(image.width, image.height)) {
      throw new ClipCoverProblem(CLIP_COVER_SIZE_PROBLEM);
    }
    const { uri } = await image.saveAsync({ format: SaveFormat.JPEG, compress: JPEG_QUALITY });
    // The weight is known only after saving. A file that is too heavy is deleted here, because its
    // address never reaches the caller.
    if (new File(uri).size > MAX_BYTES) {
      discardCachedFile(uri);
      throw new ClipCoverProblem('Обложка клипа больше 20 МБ');
    }
    return { uri, fileName };
  } finally {
    image.release();
  }
}

/** A cover from the library, or null when the user chose none. */
export async function pickClipCover(onPicked: () => void): Promise<ClipCover | null> {
  const [picked] = await openPicker(
    () => ImagePicker.launchImageLibraryAsync({ mediaTypes: ['images'], quality: 1 }),
    1,
  );
  if (!picked) return null;
  // Called only when there is a picture, and before the slow encoding, so the caller can tell a
  // cancelled choice from one in progress.
  onPicked();
  try {
    return await encodeClipCover(picked.uri, toJpegName(picked.fileName));
  } finally {
    // The cover is a JPEG of its own, so the picker's file is dropped whether or not the encoding
    // worked.
    discardCachedFile(picked.uri);
  }
}

/** A cover that shows the clip at that second. */
export async function captureClipFrame(videoUri: string, seconds: number): Promise<ClipCover> {
  const [frame] = await generateVideoFrames(videoUri, { times: [seconds] });
  if (!frame) throw new ClipCoverProblem(UNREADABLE);
  try {
    // Keeps the colon out of the file name: "1:05" becomes "1-05".
    const time = formatFrameTime(seconds).replace(':', '-');
    return await encodeClipCover(frame, `кадр ${time}.jpg`);
  } finally {
    // The encoding releases only the image it rendered, so the frame has to be released here, and
    // not before the encoding has ended.
    frame.release();
  }
}

/**
 * Any other error gets the general text, so technical messages do not reach the user.
 */
export const describeClipCoverProblem = (error: unknown): string =>
  error instanceof ClipCoverProblem ? error.message : UNREADABLE;

export async function uploadClipCover(
  { releaseId, trackId }: { releaseId: string; trackId: string },
  uri: string,
  watch: UploadWatch,
): Promise<void> {
  // The watch is spread first, so the fixed fields below win over anything of the same name in it.
  const { status, body } = await uploadWithSession(new File(uri), {
    ...watch,
    url: ENV.apiUrl + getReleaseUploadTrackClipCoverUrl(releaseId, trackId),
    httpMethod: 'PUT',
    fieldName: 'file',
    mimeType: 'image/jpeg',
  });
  const answer = parseUploadBody(body);
  if (status >= 300) throw createUploadFailure(status, answer, httpStatusMessage(status));
  requirePromised(answer, unread);
}
