/*
 * Lists the upload operations with the request each should send; the signed-url row shows params
 * turned into ?expires=60.
 */
import type { OperationCase } from '@/shared/api/generated/endpoints/operation-case';

export const cases: OperationCase[] = [
  { name: 'uploadUploadFile', sends: 'POST /upload' },
  { name: 'uploadUploadImage', sends: 'POST /upload/image' },
  { name: 'uploadDeleteFile', sends: 'DELETE /upload/{fileKey}' },
  {
    name: 'uploadGenerateSignedUrl',
    sends: 'GET /upload/signed-url/{key}?expires=60',
    params: { expires: 60 },
  },
];
