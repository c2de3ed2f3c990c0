/*
 * Takes the cover of a release, checks its format and dimensions, and answers with its key, the
 * check and the measurements. The image goes through `storeImage` first and is then measured from
 * the stored bytes.
 */
import { success } from '@/server/core/answers';
import { post } from '@/server/core/endpoint';
import type { Family } from '@/server/core/family';
import { Refusal } from '@/server/core/refusal';
import { getFiles } from '@/server/files/file-store';
import { storeImage } from '@/server/files/upload';
import { measureJpeg } from '@/server/image-processing/measure-jpeg';
import type { PremoderationCheck } from '@/shared/api/generated/endpoints/release/premoderation';

const MAX_MEGABYTES = 100;
const MIN_SIDE = 2000;

/** Takes a cover, with or without the release that it is for, and says what is wrong with it. */
const uploadCover = post('/image-processing/upload-to-s3', async (call) => {
  const { key } = await storeImage(call, 'covers', 'file', MAX_MEGABYTES);
  // The key was added just above, so the lookup finds the file.
  const { bytes } = getFiles(call.state).find(key)!;
  // The bytes decide here, not the declared type: a PNG passes `storeImage` but yields null and is
  // refused.
  const size = measureJpeg(bytes);
  if (!size) throw new Refusal(400, 'Обложка должна быть в формате JPEG');

  // The shorter side counts: 3000 by 1999 is too small, while 2000 by 2000 passes.
  const isLarge = Math.min(size.width, size.height) >= MIN_SIDE;
  const message = `Обложка меньше ${MIN_SIDE} px по короткой стороне`;
  const check: PremoderationCheck = {
    check_code: 'cover.size',
    severity: isLarge ? 'ok' : 'error',
    subject_type: 'release',
    message,
  };
  const results = [check];
  if (!isLarge) {
    throw new Refusal(422, message, { code: 'PREMODERATION_FAILED', details: { results } });
  }
  const measurement = { size_bytes: bytes.byteLength, format: 'jpeg', ...size };
  return success({ imageKey: key, results, measurement });
});

export const imageProcessing = { endpoints: { uploadCover } } satisfies Family;
