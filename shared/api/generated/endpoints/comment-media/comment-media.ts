import type { ApiEnvelope } from '@/shared/api/envelope';
import type { UploadedImage } from '@/shared/api/generated/endpoints/upload/upload';
import { defineMutation, type } from '@/shared/api/rest-operation';

export const {
  getUrl: getCommentMediaUploadImageUrl,
  request: commentMediaUploadImage,
  getMutationKey: getCommentMediaUploadImageMutationKey,
  getMutationOptions: getCommentMediaUploadImageMutationOptions,
  useOperation: useCommentMediaUploadImage,
} = defineMutation('commentMediaUploadImage', 'POST', '/comments/image', {
  answer: type<ApiEnvelope<UploadedImage>>(),
});
