import { useState } from 'react';

import {
  type EditorForm,
  type FormIdentity,
  getReleaseVideoSlot,
  listVideoSlots,
} from '@/modules/release-editor/lib/editor-work';
import { isReleaseVideoSlot } from '@/modules/release-editor/lib/video-form';
import {
  describeFailedVideoUploads,
  describeGoneVideos,
  describePartialSave,
  GONE_CLIP_ERROR,
  GONE_RELEASE_VIDEO_ERROR,
} from '@/modules/release-editor/lib/video-messages';
import type { VideoSaveReport } from '@/modules/release-editor/lib/video-save';
import { findGoneUploads } from '@/modules/release-editor/lib/video-upload';
import {
  getVideoUploadPercent,
  isVideoUploading,
  listFailedVideoAttempts,
  useVideoUploadStore,
} from '@/modules/release-editor/lib/video-upload-store';

const AS_CHANGE = { shouldDirty: true } as const;

/** The uploads that no save has attached yet, by slot. */
function collectUploadKeys(form: EditorForm): Record<string, string> {
  const { releaseVideo, tracks } = form.getValues();
  const places = [
    [getReleaseVideoSlot(form), releaseVideo] as const,
    ...tracks.map(({ trackId, clip }) => [trackId, clip] as const),
  ];
  return Object.fromEntries(
    places.flatMap(([slot, { isOpen, upload }]) =>
      isOpen && upload ? [[slot, upload.s3Key]] : [],
    ),
  );
}

/** Takes an upload that the server has deleted out of the form, and says so in its field. */
function dropGoneUpload({ getValues, setValue }: EditorForm, slot: string): void {
  const { rejectSlot } = useVideoUploadStore.getState();
  if (isReleaseVideoSlot(slot)) {
    const fileName = getValues('releaseVideo.upload')?.fileName ?? '';
    setValue('releaseVideo.upload', null, AS_CHANGE);
    rejectSlot(slot, { fileName, errorMessage: GONE_RELEASE_VIDEO_ERROR });
    return;
  }
  const index = getValues('tracks').findIndex(({ trackId }) => trackId === slot);
  if (index < 0) return;
  const fileName = getValues(`tracks.${index}.clip.upload`)?.fileName ?? '';
  setValue(`tracks.${index}.clip.upload`, null, AS_CHANGE);
  rejectSlot(slot, { fileName, errorMessage: GONE_CLIP_ERROR });
}

/** How far the videos are, for whoever waits for them; null while none is on its way. */
export function useVideoUploadStage(form: FormIdentity): string | null {
  const percent = useVideoUploadStore(({ attempts }) =>
    getVideoUploadPercent(attempts, listVideoSlots(form)),
  );
  return percent === null ? null : `Дозагружаем видео… ${percent}%`;
}

/** What the saving of a release has to do with its videos. */
export function useVideoSaving(form: EditorForm) {
  const { getValues } = form;
  const [notice, setNotice] = useState<string | null>(null);
  const [reportedAttempts, setReportedAttempts] = useState<number[]>([]);
  const failedUploads = useVideoUploadStore(({ attempts }) =>
    describeFailedVideoUploads(
      listFailedVideoAttempts(attempts, listVideoSlots(form))
        .filter(({ attemptId }) => reportedAttempts.includes(attemptId))
        .map(({ slot }) => slot),
      // Not watched: whoever types a name would draw the whole form anew.
      getValues('tracks'),
    ),
  );

  return {
    notices: [failedUploads, notice].filter((text) => text !== null),
    clearNotice: () => setNotice(null),
    /** Whether a video could not be uploaded; the notices name it from then on. */
    reportFailedUploads: () => {
      const failed = listFailedVideoAttempts(
        useVideoUploadStore.getState().attempts,
        listVideoSlots(form),
      );
      setReportedAttempts(failed.map(({ attemptId }) => attemptId));
      return failed.length > 0;
    },
    /** Whether the server has deleted an upload that waits for this save. */
    dropGoneUploads: async () => {
      const keys = collectUploadKeys(form);
      const gone = await findGoneUploads(keys);
      // Another video may have been picked while the server was asked.
      const { attempts } = useVideoUploadStore.getState();
      const latest = collectUploadKeys(form);
      const slots = gone.filter(
        (slot) => latest[slot] === keys[slot] && !isVideoUploading(attempts[slot]),
      );
      if (slots.length === 0) return false;
      for (const slot of slots) dropGoneUpload(form, slot);
      setNotice(describeGoneVideos(slots));
      return true;
    },
    /** Says which videos the last save left behind. */
    reportUnsavedVideos: ({ failures }: VideoSaveReport) => {
      if (failures.length > 0) setNotice(describePartialSave(failures));
    },
  };
}
