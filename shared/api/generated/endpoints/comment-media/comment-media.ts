/*
 * Uploads an image for a comment and answers with an UploadedImage, naming its key and url. No
 * body type is declared, so the compiler doesn't check what is sent.
 */
import type { UploadedImage } from '@/shared/api/generated/endpoints/upload/upload';
import { record } from '@/shared/api/promised-answer';
import { defineMutation } from '@/shared/api/rest-operation';

export const {
  getUrl: getCommentMediaUploadImageUrl,
  request: commentMediaUploadImage,
  getMutationKey: getCommentMediaUploadImageMutationKey,
  getMutationOptions: getCommentMediaUploadImageMutationOptions,
  useOperation: useCommentMediaUploadImage,
} = defineMutation('commentMediaUploadImage', 'POST', '/comments/image', {
  answer: record<UploadedImage>('key', 'url'),
});
