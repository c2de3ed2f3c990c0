/*
 * Takes images out of form uploads and puts them in the file store. `storeImage` checks the field,
 * the declared type and the size before it stores anything, and other endpoints reuse it with
 * their own folder and limit.
 */
import { success } from '@/server/core/answers';
import { type Call, type EndpointsOf, post } from '@/server/core/endpoint';
import { Refusal } from '@/server/core/refusal';
import { getFiles } from '@/server/files/file-store';
import type * as Upload from '@/shared/api/generated/endpoints/upload/upload';

/**
 * The anchors demand the whole type, so `image/svg+xml` is refused.
 */
const IMAGE_TYPE = /^image\/(jpe?g|png|webp|gif)$/;
const MEGABYTE = 1024 * 1024;

/** Keeps the image in the form's field, and yields its key and address. */
export async function storeImage(
  { request, state }: Pick<Call<unknown>, 'request' | 'state'>,
  folder: string,
  field = 'file',
  maxMegabytes = 25,
): Promise<Upload.UploadedImage> {
  const file = (await request.parseBody())[field];
  // A missing field is undefined and a text field is a string; both end here.
  if (!(file instanceof File)) throw new Refusal(400, `Field ${field} must hold a file`);
  if (!IMAGE_TYPE.test(file.type)) throw new Refusal(400, 'Можно загрузить только изображение');
  // A file of exactly the limit passes: 26,214,400 bytes for 25 megabytes.
  if (file.size > maxMegabytes * MEGABYTE) {
    throw new Refusal(413, `Файл слишком большой — максимум ${maxMegabytes} МБ`);
  }
  const key = await getFiles(state).add(folder, file);
  return { key, url: `/api/files/image/${key}` };
}

export const upload: EndpointsOf<typeof Upload> = {
  uploadUploadFile: post('/upload', async (call) => success(await storeImage(call, 'uploads'))),
};
