import { record } from '@/shared/api/promised-answer';
import { defineMutation, type } from '@/shared/api/rest-operation';

/** Leave to store one video: its bytes go to `uploadUrl` by PUT, without a bearer token. */
export type PostVideoUploadTicket = {
  uploadUrl: string;
  /** The Content-Type that the storage expects. */
  contentType: string;
  /** The video's address once it is stored. */
  mediaUrl: string;
};

export const {
  getUrl: getPostMediaCreateVideoUploadUrlUrl,
  request: postMediaCreateVideoUploadUrl,
  getMutationKey: getPostMediaCreateVideoUploadUrlMutationKey,
  getMutationOptions: getPostMediaCreateVideoUploadUrlMutationOptions,
  useOperation: usePostMediaCreateVideoUploadUrl,
} = defineMutation('postMediaCreateVideoUploadUrl', 'POST', '/post-media/video-upload-url', {
  body: type<{ fileName: string; sizeBytes: number }>(),
  answer: record<PostVideoUploadTicket>('uploadUrl', 'contentType', 'mediaUrl'),
});
