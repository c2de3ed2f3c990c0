/*
 * Sample calls of the audio upload operations.
 */
import type { OperationCase } from '@/shared/api/generated/endpoints/operation-case';

/**
 * `data` is the body and leaves the address in `sends` unchanged; the upload to S3 is listed
 * without one.
 */
export const cases: OperationCase[] = [
  {
    name: 'audioProcessingCreateUploadUrl',
    sends: 'POST /audio-processing/upload-url',
    data: { trackId: 't1', fileName: 'song.wav', sizeBytes: 44 },
  },
  {
    name: 'audioProcessingConfirmUpload',
    sends: 'POST /audio-processing/confirm-upload',
    data: { trackId: 't1', s3Key: 'audio/1', fileName: 'song.wav' },
  },
  { name: 'audioProcessingUploadValidatedFilesToS3', sends: 'POST /audio-processing/upload-to-s3' },
];
