import { useFormState, useWatch } from 'react-hook-form';

import type { EditorForm } from '@/modules/release-editor/lib/editor-work';
import {
  isAttemptActive,
  useTrackAudioStore,
} from '@/modules/release-editor/lib/track-audio-store';
import {
  hasUploadingVideo,
  useVideoUploadStore,
} from '@/modules/release-editor/lib/video-upload-store';

/** Whether leaving would lose anything: values, or files on their way into the form. */
export function useHasChanges({ control }: EditorForm): boolean {
  const { isDirty } = useFormState({ control });
  const isCoverOnItsWay = useWatch({
    control,
    name: 'coverAttempt',
    compute: (attempt) => attempt !== null,
  });
  const isAudioOnItsWay = useTrackAudioStore(({ tracks }) =>
    Object.values(tracks).some(({ attempt }) => isAttemptActive(attempt)),
  );
  const isVideoOnItsWay = useVideoUploadStore(({ attempts }) => hasUploadingVideo(attempts));
  return isDirty || isCoverOnItsWay || isAudioOnItsWay || isVideoOnItsWay;
}
