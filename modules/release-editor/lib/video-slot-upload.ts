/*
 * Leads one video from the file picker to the form: pick, check against the rules, upload, hand
 * over. Progress and errors live in the shared upload store under the slot, while the finished
 * upload goes to the form through onUploaded. The attempt id ties each later step to its own
 * upload, so one that was replaced or cancelled can't touch its successor.
 */
import type { VideoUpload } from '@/modules/release-editor/lib/video-form';
import { VIDEO_PREVIEW_QUERY_KEY } from '@/modules/release-editor/lib/video-preview';
import { describeVideoProblem, type VideoKind } from '@/modules/release-editor/lib/video-rules';
import {
  pickVideoFile,
  uploadVideoFile,
  VideoUploadProblem,
} from '@/modules/release-editor/lib/video-upload';
import {
  useVideoUploadStore,
  type VideoUploadAttempt,
} from '@/modules/release-editor/lib/video-upload-store';
import { queryClient } from '@/shared/api/query-client';

const UPLOAD_FAILED: Record<VideoKind, string> = {
  album: 'Не получилось загрузить видео. Попробуйте ещё раз',
  clip: 'Не получилось загрузить клип. Попробуйте ещё раз',
};

type VideoSlot = {
  slot: string;
  kind: VideoKind;
  /** Keeps the finished upload. */
  onUploaded: (upload: VideoUpload) => void;
};

async function chooseVideo({ slot, kind, onUploaded }: VideoSlot): Promise<void> {
  // A picker that fails is treated like one that was dismissed. Nothing in the store has changed
  // yet, so an upload already running in this slot goes on.
  const video = await pickVideoFile().catch(() => null);
  if (!video) return;

  const { rejectSlot, startAttempt, updateAttempt, finishAttempt } = useVideoUploadStore.getState();
  const { name: fileName, sizeBytes } = video;
  const { uri } = video.file;
  // Another film may have been exported over the one that was read here before.
  void queryClient.resetQueries({ queryKey: [...VIDEO_PREVIEW_QUERY_KEY, uri] });
  const problem = describeVideoProblem(video, kind);
  if (problem) {
    // Also stops an upload still running in this slot, as the refusal takes its place.
    rejectSlot(slot, { fileName, errorMessage: problem });
    return;
  }

  const attemptId = startAttempt(slot, { fileName, uri, sizeBytes });
  const update = (changes: Partial<VideoUploadAttempt>) => updateAttempt(slot, attemptId, changes);
  const controller = new AbortController();
  const { signal } = controller;
  // Set only now because startAttempt stores the attempt with no cancel of its own.
  update({ cancel: () => controller.abort() });
  try {
    const onProgress = (progress: number) => update({ progress });
    const s3Key = await uploadVideoFile(video, { kind, signal, onProgress });
    // The upload may finish although its attempt was cancelled or replaced; its key must not reach
    // the form then.
    if (useVideoUploadStore.getState().attempts[slot]?.attemptId !== attemptId) return;
    // The form has the video before its upload is over: whoever waits for that finds it there.
    onUploaded({ s3Key, uri, fileName, sizeBytes });
    finishAttempt(slot, attemptId);
  } catch (error) {
    // Whoever aborted has already removed or replaced the attempt, so there is no failure to show.
    if (signal.aborted) return;
    const errorMessage = error instanceof VideoUploadProblem ? error.message : UPLOAD_FAILED[kind];
    update({ stage: 'failed', errorMessage, cancel: null });
  }
}

/** One place of a video: its upload, and the ways to begin and to end one. */
export function useVideoUpload(place: VideoSlot) {
  const { slot } = place;
  const attempt = useVideoUploadStore(({ attempts }) => attempts[slot] ?? null);
  return {
    attempt,
    chooseVideo: () => void chooseVideo(place),
    // Works on a failed or refused attempt too: nothing is left to stop, and its message just goes
    // away.
    dropAttempt: () => useVideoUploadStore.getState().cancelAttempt(slot),
  };
}
