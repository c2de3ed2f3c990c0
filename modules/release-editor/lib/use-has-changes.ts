import { useFormState, useWatch } from 'react-hook-form';

import { useIsCoverBeingMade } from '@/modules/release-editor/lib/clip-cover-choice';
import {
  type EditorForm,
  listTrackIds,
  listVideoSlots,
} from '@/modules/release-editor/lib/editor-work';
import {
  getTrackAudio,
  isAttemptActive,
  useTrackAudioStore,
} from '@/modules/release-editor/lib/track-audio-store';
import {
  hasUploadingVideo,
  useVideoUploadStore,
} from '@/modules/release-editor/lib/video-upload-store';

/** Whether leaving would lose anything: values, or files on their way into the form. */
export function useHasChanges(form: EditorForm): boolean {
  const { control } = form;
  const { isDirty } = useFormState({ control });
  const isCoverOnItsWay = useWatch({
    control,
    name: 'coverAttempt',
    compute: (attempt) => attempt !== null,
  });
  const isAudioOnItsWay = useTrackAudioStore(({ tracks }) =>
    listTrackIds(form).some((trackId) => isAttemptActive(getTrackAudio(tracks, trackId).attempt)),
  );
  const isVideoOnItsWay = useVideoUploadStore(({ attempts }) =>
    hasUploadingVideo(attempts, listVideoSlots(form)),
  );
  const isClipCoverOnItsWay = useIsCoverBeingMade(() => listTrackIds(form));
  return isDirty || isCoverOnItsWay || isClipCoverOnItsWay || isAudioOnItsWay || isVideoOnItsWay;
}
