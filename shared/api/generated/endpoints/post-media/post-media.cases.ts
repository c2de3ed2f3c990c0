/*
 * Sample for the request that asks for leave to upload one video.
 */
import type { OperationCase } from '@/shared/api/generated/endpoints/operation-case';

export const cases: OperationCase[] = [
  {
    name: 'postMediaCreateVideoUploadUrl',
    sends: 'POST /post-media/video-upload-url',
    data: { fileName: 'clip.mp4', sizeBytes: 1024 },
  },
];
