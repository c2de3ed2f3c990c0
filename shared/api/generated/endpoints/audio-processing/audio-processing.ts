import type { PremoderationCheck } from '@/shared/api/generated/endpoints/release/premoderation';
import { record } from '@/shared/api/promised-answer';
import { defineMutation, type } from '@/shared/api/rest-operation';

export type AudioUploadRequest = { trackId: string; fileName: string; sizeBytes: number };

/** Where the sound goes: one PUT of the file's bytes as "audio/wav", without the bearer token. */
export type AudioUploadTicket = { uploadUrl: string; s3Key: string };

/** What an uploaded file was converted from. Only a WAV source has the numbers of its header. */
export type AudioSourceFormat = {
  format: string;
  sampleRate?: number;
  bitDepth?: number;
  channels?: number;
  float?: boolean;
};

export type AudioConfirmRequest = {
  trackId: string;
  s3Key: string;
  fileName: string;
  /** Left out when the file was uploaded as picked. */
  convertedFrom?: AudioSourceFormat;
};

export type AudioUploadConfirmation = {
  processedFileId: string;
  /** Seconds; 0 or missing when the server didn't measure it. */
  duration?: number;
  results: PremoderationCheck[];
};

/** What the upload through the server says of one file; without an id it failed. */
export type UploadedAudioFile = { processedFileId?: string; results: PremoderationCheck[] };

export const {
  getUrl: getAudioProcessingCreateUploadUrlUrl,
  request: audioProcessingCreateUploadUrl,
  getMutationKey: getAudioProcessingCreateUploadUrlMutationKey,
  getMutationOptions: getAudioProcessingCreateUploadUrlMutationOptions,
  useOperation: useAudioProcessingCreateUploadUrl,
} = defineMutation('audioProcessingCreateUploadUrl', 'POST', '/audio-processing/upload-url', {
  body: type<AudioUploadRequest>(),
  answer: record<AudioUploadTicket>('uploadUrl', 's3Key'),
});

export const {
  getUrl: getAudioProcessingConfirmUploadUrl,
  request: audioProcessingConfirmUpload,
  getMutationKey: getAudioProcessingConfirmUploadMutationKey,
  getMutationOptions: getAudioProcessingConfirmUploadMutationOptions,
  useOperation: useAudioProcessingConfirmUpload,
} = defineMutation('audioProcessingConfirmUpload', 'POST', '/audio-processing/confirm-upload', {
  body: type<AudioConfirmRequest>(),
  answer: record<AudioUploadConfirmation>(),
});

export const {
  getUrl: getAudioProcessingUploadValidatedFilesToS3Url,
  request: audioProcessingUploadValidatedFilesToS3,
  getMutationKey: getAudioProcessingUploadValidatedFilesToS3MutationKey,
  getMutationOptions: getAudioProcessingUploadValidatedFilesToS3MutationOptions,
  useOperation: useAudioProcessingUploadValidatedFilesToS3,
} = defineMutation(
  'audioProcessingUploadValidatedFilesToS3',
  'POST',
  '/audio-processing/upload-to-s3',
  { answer: record<{ uploadedFiles: UploadedAudioFile[] }>('uploadedFiles[]') },
);
