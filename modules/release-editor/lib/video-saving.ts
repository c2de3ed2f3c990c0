import { useEffect, useEffectEvent, useState } from 'react';
import type { UseFormReturn } from 'react-hook-form';

import type { ReleaseEditorValues } from '@/modules/release-editor/lib/release-form';
import { RELEASE_VIDEO_SLOT } from '@/modules/release-editor/lib/video-form';
import {
  describeFailedVideoUploads,
  describeGoneVideos,
  describePartialSave,
  GONE_CLIP_ERROR,
  GONE_RELEASE_VIDEO_ERROR,
} from '@/modules/release-editor/lib/video-messages';
import { VIDEO_PREVIEW_QUERY_KEY } from '@/modules/release-editor/lib/video-preview';
import type { VideoSaveReport } from '@/modules/release-editor/lib/video-save';
import { findGoneUploads } from '@/modules/release-editor/lib/video-upload';
import {
  getVideoUploadPercent,
  listFailedVideoAttempts,
  useVideoUploadStore,
} from '@/modules/release-editor/lib/video-upload-store';
import { queryClient } from '@/shared/api/query-client';
import { discardCachedFile } from '@/shared/lib/picker-files';

type EditorForm = UseFormReturn<ReleaseEditorValues>;

const AS_CHANGE = { shouldDirty: true } as const;

/** The uploads that no save has attached yet, by slot. */
function collectUploadKeys({ releaseVideo, tracks }: ReleaseEditorValues): Record<string, string> {
  const places = [
    [RELEASE_VIDEO_SLOT, releaseVideo] as const,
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
  if (slot === RELEASE_VIDEO_SLOT) {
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
export function useVideoUploadStage(): string | null {
  const percent = useVideoUploadStore(({ attempts }) => getVideoUploadPercent(attempts));
  return percent === null ? null : `Дозагружаем видео… ${percent}%`;
}

/** What the saving of a release has to do with its videos. */
export function useVideoSaving(form: EditorForm) {
  const { getValues } = form;
  const [notice, setNotice] = useState<string | null>(null);
  const [reportedAttempts, setReportedAttempts] = useState<number[]>([]);
  const failedUploads = useVideoUploadStore(({ attempts }) =>
    describeFailedVideoUploads(
      listFailedVideoAttempts(attempts)
        .filter(({ attemptId }) => reportedAttempts.includes(attemptId))
        .map(({ slot }) => slot),
      // Not watched: whoever types a name would draw the whole form anew.
      getValues('tracks'),
    ),
  );

  const close = useEffectEvent(() => {
    // Another editor may lie beneath this one, with uploads of its own.
    const { cancelAttempt } = useVideoUploadStore.getState();
    cancelAttempt(RELEASE_VIDEO_SLOT);
    for (const { trackId, clip } of getValues('tracks')) {
      cancelAttempt(trackId);
      if (clip.cover) discardCachedFile(clip.cover.uri);
      if (clip.savedCoverUri) discardCachedFile(clip.savedCoverUri);
    }
    queryClient.removeQueries({ queryKey: VIDEO_PREVIEW_QUERY_KEY });
  });
  useEffect(() => () => close(), []);

  return {
    notices: [failedUploads, notice].filter((text) => text !== null),
    clearNotice: () => setNotice(null),
    /** Whether a video could not be uploaded; the notices name it from then on. */
    reportFailedUploads: () => {
      const failed = listFailedVideoAttempts(useVideoUploadStore.getState().attempts);
      setReportedAttempts(failed.map(({ attemptId }) => attemptId));
      return failed.length > 0;
    },
    /** Whether the server has deleted an upload that waits for this save. */
    dropGoneUploads: async () => {
      const slots = await findGoneUploads(collectUploadKeys(getValues()));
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
