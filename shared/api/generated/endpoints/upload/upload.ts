/*
 * Declares the operations that upload files, delete a stored file by its key and ask for a signed
 * address. The key in an upload's answer is a storage key, while url is the address that comes
 * with it.
 */
import { record } from '@/shared/api/promised-answer';
import { defineMutation, defineQuery, type } from '@/shared/api/rest-operation';

export type UploadedImage = {
  /** The storage key. */
  key: string;
  url: string;
};

/**
 * This general upload is the one that promises an UploadedImage; uploadUploadImage below declares
 * no answer, despite the name of the type.
 */
export const {
  getUrl: getUploadUploadFileUrl,
  request: uploadUploadFile,
  getMutationKey: getUploadUploadFileMutationKey,
  getMutationOptions: getUploadUploadFileMutationOptions,
  useOperation: useUploadUploadFile,
} = defineMutation('uploadUploadFile', 'POST', '/upload', {
  answer: record<UploadedImage>('key', 'url'),
});

export const {
  getUrl: getUploadUploadImageUrl,
  request: uploadUploadImage,
  getMutationKey: getUploadUploadImageMutationKey,
  getMutationOptions: getUploadUploadImageMutationOptions,
  useOperation: useUploadUploadImage,
} = defineMutation('uploadUploadImage', 'POST', '/upload/image');

export const {
  getUrl: getUploadDeleteFileUrl,
  request: uploadDeleteFile,
  getMutationKey: getUploadDeleteFileMutationKey,
  getMutationOptions: getUploadDeleteFileMutationOptions,
  useOperation: useUploadDeleteFile,
} = defineMutation('uploadDeleteFile', 'DELETE', '/upload/{fileKey}');

/**
 * The key goes into the path and the params into the query string: { expires: 60 } adds
 * ?expires=60.
 */
export const {
  getUrl: getUploadGenerateSignedUrlUrl,
  request: uploadGenerateSignedUrl,
  getQueryKey: getUploadGenerateSignedUrlQueryKey,
  getQueryOptions: getUploadGenerateSignedUrlQueryOptions,
  useOperation: useUploadGenerateSignedUrl,
} = defineQuery('/upload/signed-url/{key}', { params: type<object>() });
