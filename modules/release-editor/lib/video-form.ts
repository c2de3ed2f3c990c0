/*
 * Describes the video values of the editor's form and builds them from what the server has saved.
 * A saved file and a fresh upload are kept side by side in one value, and the helpers decide which
 * is shown, whether a clip goes into a save and what it still lacks. The clip's shape extends the
 * release video's, so the video helpers take both.
 */
import { z } from 'zod';

import { getApiFileUrl } from '@/shared/api/file-url';
import type { ReleaseTrack } from '@/shared/api/generated/endpoints/release/release-records';

/** The place of the release's own video among the uploads; a clip's place is its track's id. */
export const RELEASE_VIDEO_SLOT = 'release-video';

/**
 * Matches by prefix, so a longer slot that begins with the same word counts as the release's own
 * too.
 */
export const isReleaseVideoSlot = (slot: string): boolean => slot.startsWith(RELEASE_VIDEO_SLOT);

const savedVideoSchema = z.object({
  uri: z.string(),
  fileName: z.string().nullable(),
  sizeBytes: z.number().nullable(),
});

const videoUploadSchema = z.object({
  s3Key: z.string(),
  uri: z.string(),
  fileName: z.string(),
  sizeBytes: z.number(),
});

export const releaseVideoSchema = z.object({
  isOpen: z.boolean(),
  /** Attached on the server. */
  saved: savedVideoSchema.nullable(),
  /** Uploaded, but not attached yet. */
  upload: videoUploadSchema.nullable(),
});

export const trackClipSchema = releaseVideoSchema.extend({
  savedCoverUri: z.string().nullable(),
  /** Picked or taken from the clip, but not attached yet. */
  cover: z.object({ uri: z.string(), fileName: z.string() }).nullable(),
});

export type SavedVideo = z.infer<typeof savedVideoSchema>;
export type VideoUpload = z.infer<typeof videoUploadSchema>;
export type ReleaseVideoValue = z.infer<typeof releaseVideoSchema>;
export type TrackClipValue = z.infer<typeof trackClipSchema>;

export const CLOSED_VIDEO: ReleaseVideoValue = { isOpen: false, saved: null, upload: null };
export const CLOSED_CLIP: TrackClipValue = { ...CLOSED_VIDEO, savedCoverUri: null, cover: null };

export function createSavedVideo(
  videoKey: string | null,
  videoName: string | null,
): ReleaseVideoValue {
  const uri = getApiFileUrl(videoKey);
  // The size stays null because only a key and a name come in here. Without an address the field
  // starts closed.
  return uri
    ? { isOpen: true, saved: { uri, fileName: videoName ?? null, sizeBytes: null }, upload: null }
    : CLOSED_VIDEO;
}

export function createSavedClip({ clipKey, clipName, clipCoverKey }: ReleaseTrack): TrackClipValue {
  const video = createSavedVideo(clipKey, clipName);
  // A saved cover counts only beside a saved video; with no video the whole clip starts closed.
  return video.saved ? { ...video, savedCoverUri: clipCoverKey ?? null, cover: null } : CLOSED_CLIP;
}

/**
 * A new upload hides the saved video without erasing it, so dropping the upload brings the saved
 * one back.
 */
export const getShownVideo = ({
  upload,
  saved,
}: ReleaseVideoValue): VideoUpload | SavedVideo | null => upload ?? saved;

export const hasClipToSave = (clip: TrackClipValue): boolean =>
  clip.isOpen && getShownVideo(clip) !== null;

/** A clip that was opened but not begun lacks nothing. */
export function listMissingClipParts(
  clip: TrackClipValue,
  { isVideoUploading }: { isVideoUploading: boolean },
): string[] {
  if (!clip.isOpen) return [];
  const hasVideo = isVideoUploading || getShownVideo(clip) !== null;
  const hasCover = clip.cover !== null || clip.savedCoverUri !== null;
  // Both present is complete and neither is not begun; only one without the other leaves something
  // to name. A video still uploading counts as present, so a missing cover is reported early.
  if (hasVideo === hasCover) return [];
  return [hasVideo ? 'обложка клипа' : 'видео клипа'];
}
