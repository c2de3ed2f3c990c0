import { create } from 'zustand';

/** The upload that goes on for one place of a video, or what became of the last one. */
export type VideoUploadAttempt = {
  attemptId: number;
  stage: 'uploading' | 'failed' | 'rejected';
  fileName: string;
  /** The picked file; null when it was refused. */
  uri: string | null;
  sizeBytes: number | null;
  /** The share that went out, from 0 to 1. */
  progress: number;
  errorMessage: string | null;
  /** Stops the upload; null while none runs. */
  cancel: (() => void) | null;
};

/** By slot: the release's own, or the id of the track whose clip it is. */
type Attempts = Record<string, VideoUploadAttempt>;

type PickedFile = Pick<VideoUploadAttempt, 'fileName' | 'uri' | 'sizeBytes'>;

type VideoUploadStore = {
  attempts: Attempts;
  startAttempt: (slot: string, file: PickedFile) => number;
  updateAttempt: (slot: string, attemptId: number, changes: Partial<VideoUploadAttempt>) => void;
  finishAttempt: (slot: string, attemptId: number) => void;
  rejectSlot: (slot: string, refusal: { fileName: string; errorMessage: string }) => void;
  cancelAttempt: (slot: string) => void;
};

let attemptCount = 0;

const without = (attempts: Attempts, slot: string): Attempts =>
  Object.fromEntries(Object.entries(attempts).filter(([other]) => other !== slot));

export const useVideoUploadStore = create<VideoUploadStore>((set, get) => {
  /** In one step: whoever waits for the uploads never sees the slot empty in between. */
  const replaceAttempt = (
    slot: string,
    attempt: Omit<VideoUploadAttempt, 'attemptId' | 'progress' | 'cancel'>,
  ) => {
    get().attempts[slot]?.cancel?.();
    const attemptId = ++attemptCount;
    set(({ attempts }) => ({
      attempts: { ...attempts, [slot]: { ...attempt, attemptId, progress: 0, cancel: null } },
    }));
    return attemptId;
  };

  return {
    attempts: {},
    startAttempt: (slot, file) =>
      replaceAttempt(slot, { ...file, stage: 'uploading', errorMessage: null }),
    updateAttempt: (slot, attemptId, changes) => {
      const { attempts } = get();
      const attempt = attempts[slot];
      if (attempt?.attemptId !== attemptId) return;
      set({ attempts: { ...attempts, [slot]: { ...attempt, ...changes } } });
    },
    finishAttempt: (slot, attemptId) => {
      const { attempts } = get();
      if (attempts[slot]?.attemptId === attemptId) set({ attempts: without(attempts, slot) });
    },
    rejectSlot: (slot, refusal) =>
      void replaceAttempt(slot, { ...refusal, uri: null, sizeBytes: null, stage: 'rejected' }),
    cancelAttempt: (slot) => {
      const { attempts } = get();
      if (!attempts[slot]) return;
      attempts[slot].cancel?.();
      set({ attempts: without(attempts, slot) });
    },
  };
});

export const isVideoUploading = (attempt: VideoUploadAttempt | null | undefined): boolean =>
  attempt?.stage === 'uploading';

export const hasUploadingVideo = (attempts: Attempts, slots: readonly string[]): boolean =>
  slots.some((slot) => isVideoUploading(attempts[slot]));

export const listFailedVideoAttempts = (
  attempts: Attempts,
  slots: readonly string[],
): { slot: string; attemptId: number }[] =>
  slots.flatMap((slot) => {
    const attempt = attempts[slot];
    return attempt?.stage === 'failed' ? [{ slot, attemptId: attempt.attemptId }] : [];
  });

export const listRefusedVideos = (
  attempts: Attempts,
  slots: readonly string[],
): VideoUploadAttempt[] =>
  slots.flatMap((slot) => (attempts[slot]?.stage === 'rejected' ? attempts[slot] : []));

/** How far these uploads together are, or null while there are none. */
export function getVideoUploadPercent(attempts: Attempts, slots: readonly string[]): number | null {
  const shares = slots.flatMap((slot) => {
    const attempt = attempts[slot];
    return attempt?.stage === 'uploading' ? [attempt.progress] : [];
  });
  if (shares.length === 0) return null;
  const sum = shares.reduce((total, share) => total + share, 0);
  return Math.floor((sum / shares.length) * 100);
}
