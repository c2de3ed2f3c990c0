/*
 * Gathers what the user should know about a save from five sources: form validation, failed audio
 * uploads, video notices, the save error and the release lock. Problems are listed as danger
 * notices, under a single accent notice that tells the upload stage while a save is waiting.
 */
import { useFormState } from 'react-hook-form';

import { describeFormErrors } from '@/modules/release-editor/lib/form-errors';
import { useReleaseLocks } from '@/modules/release-editor/lib/release-locks-context';
import { useTrackAudioStore } from '@/modules/release-editor/lib/track-audio-store';
import { useEditorForm } from '@/modules/release-editor/lib/use-editor-form';
import type { useSaveRequest } from '@/modules/release-editor/lib/use-save-request';
import {
  useVideoUploadStage,
  type useVideoSaving,
} from '@/modules/release-editor/lib/video-saving';
import { Notice } from '@/shared/ui/notice';
import { NoticeStack } from '@/shared/ui/notice-stack';

type EditorNoticesProps = {
  saving: Pick<ReturnType<typeof useSaveRequest>, 'isWaiting' | 'failedAudioIds' | 'errorMessage'>;
  videoSaving: Pick<ReturnType<typeof useVideoSaving>, 'notices'>;
};

/** What a save waits for, and what keeps it from going through. */
export function EditorNotices({ saving, videoSaving }: EditorNoticesProps) {
  const form = useEditorForm();
  const { errors } = useFormState({ control: form.control });
  const { editBlockedReason } = useReleaseLocks();
  const { failedAudioIds } = saving;
  // Read on every render, as hooks can't be called conditionally; whether it is shown is decided
  // below.
  const uploadStage = useVideoUploadStage(form);
  // failedAudioIds holds ids of upload attempts, not of tracks. A track counts only while its
  // current attempt is still failed and is one of those, so a new attempt with another id takes
  // the message away.
  const hasFailedAudio = useTrackAudioStore(({ tracks }) =>
    Object.values(tracks).some(
      ({ attempt }) => attempt?.stage === 'failed' && failedAudioIds.includes(attempt.attemptId),
    ),
  );

  // The order here is the order on the screen. Sources with nothing to say give null and are
  // dropped.
  const problems = [
    describeFormErrors(errors),
    hasFailedAudio ? 'Не удалось загрузить аудиофайлы. Попробуйте ещё раз' : null,
    ...videoSaving.notices,
    saving.errorMessage,
    editBlockedReason,
  ].filter((problem) => problem !== null);

  // An upload that no save waits for is not announced here.
  const stage = saving.isWaiting ? uploadStage : null;
  if (!stage && problems.length === 0) return null;

  return (
    <NoticeStack>
      {stage ? <Notice tone="accent" message={stage} /> : null}
      {problems.map((problem) => (
        <Notice key={problem} tone="danger" message={problem} />
      ))}
    </NoticeStack>
  );
}
