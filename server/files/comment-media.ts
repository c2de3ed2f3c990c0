/*
 * Accepts an image for a comment and answers with its key and address; `storeImage` checks it and
 * keeps it under `comments`.
 */
import { success } from '@/server/core/answers';
import { type EndpointsOf, post } from '@/server/core/endpoint';
import { storeImage } from '@/server/files/upload';
import type * as CommentMedia from '@/shared/api/generated/endpoints/comment-media/comment-media';

export const commentMedia: EndpointsOf<typeof CommentMedia> = {
  commentMediaUploadImage: post('/comments/image', async (call) =>
    success(await storeImage(call, 'comments')),
  ),
};
