import { create } from 'zustand';

import { discardConvertedAudio } from '@/modules/release-editor/lib/audio-file';
import type { AudioSourceFormat } from '@/shared/api/generated/endpoints/audio-processing/audio-processing';
import type { PremoderationCheck } from '@/shared/api/generated/endpoints/release/premoderation';

export type TrackAudioAttempt = {
  attemptId: number;
  stage: 'reading' | 'converting' | 'uploading' | 'checking' | 'failed' | 'rejected';
  /** The share of the file that went out, from 0 to 1. */
  progress: number;
  fileName: string;
  convertedFrom: AudioSourceFormat | null;
  lossyFormat: string | null;
  errorMessage: string | null;
  /** Why the server refused the file. */
  notes: PremoderationCheck[];
  /** Stops the upload; null while none runs. */
  cancel: (() => void) | null;
};

export type AttachedAudio = {
  fileName: string;
  /** What was uploaded: the converted file, or the user's own. */
  localUri: string;
  durationSeconds: number;
  sizeBytes: number;
  convertedFrom: AudioSourceFormat | null;
  lossyFormat: string | null;
  notes: PremoderationCheck[];
};

/** The last change that the app itself made to where a track's preview starts, as clock texts. */
export type PreviewStartFit = { from: string; to: string };

/** What a save took of a track: what changes from then on is not saved by it. */
type SentAudio = Pick<TrackAudioState, 'attached' | 'previewStartFit'> & {
  /** The refused attempt that the user knew of when asking for the save. */
  seenRefusal: number | null;
};

export type TrackAudioState = {
  /** What the form holds since the editor was opened. */
  attached: AttachedAudio | null;
  /** What the last save held. */
  saved: AttachedAudio | null;
  /** Running, or ended without success. */
  attempt: TrackAudioAttempt | null;
  previewStartFit: PreviewStartFit | null;
  /** Null while no save has begun. */
  sent: SentAudio | null;
};

type Tracks = Record<string, TrackAudioState>;

type TrackAudioStore = {
  tracks: Tracks;
  startAttempt: (trackId: string, fileName: string) => number;
  updateAttempt: (trackId: string, attemptId: number, changes: Partial<TrackAudioAttempt>) => void;
  attachAudio: (trackId: string, attemptId: number, attached: AttachedAudio) => void;
  cancelAttempt: (trackId: string) => void;
  detachAudio: (trackId: string) => void;
  setPreviewStartFit: (trackId: string, fit: PreviewStartFit | null) => void;
  clearTrack: (trackId: string) => void;
  /** For the moment in which a save begins to send. */
  noteSentTracks: (trackIds: readonly string[], seenRefusals: readonly unknown[]) => void;
  /** For the end of a successful save. */
  settleSavedTracks: (trackIds: readonly string[]) => void;
};

const UNTOUCHED: TrackAudioState = {
  attached: null,
  saved: null,
  attempt: null,
  previewStartFit: null,
  sent: null,
};

let attemptCount = 0;

const listFiles = (tracks: Tracks): string[] =>
  Object.values(tracks)
    .flatMap(({ attached, saved, sent }) => [attached, saved, sent?.attached])
    .flatMap((audio) => audio?.localUri ?? []);

/** The sound of every track in the editor: what runs, what the form holds, what is saved. */
export const useTrackAudioStore = create<TrackAudioStore>((set, get) => {
  /** A converted file goes as soon as nobody names it any more. */
  const change = (tracks: Tracks) => {
    const files = listFiles(get().tracks);
    set({ tracks });
    const kept = new Set(listFiles(tracks));
    for (const uri of new Set(files)) if (!kept.has(uri)) discardConvertedAudio(uri);
  };
  const changeTrack = (trackId: string, changes: Partial<TrackAudioState>) => {
    const { tracks } = get();
    change({ ...tracks, [trackId]: { ...getTrackAudio(tracks, trackId), ...changes } });
  };

  return {
    tracks: {},
    startAttempt: (trackId, fileName) => {
      getTrackAudio(get().tracks, trackId).attempt?.cancel?.();
      const attemptId = ++attemptCount;
      changeTrack(trackId, {
        attempt: {
          attemptId,
          stage: 'reading',
          progress: 0,
          fileName,
          convertedFrom: null,
          lossyFormat: null,
          errorMessage: null,
          notes: [],
          cancel: null,
        },
      });
      return attemptId;
    },
    updateAttempt: (trackId, attemptId, changes) => {
      const { attempt } = getTrackAudio(get().tracks, trackId);
      if (attempt?.attemptId !== attemptId) return;
      changeTrack(trackId, { attempt: { ...attempt, ...changes } });
    },
    attachAudio: (trackId, attemptId, attached) => {
      if (isCurrentAttempt(trackId, attemptId)) changeTrack(trackId, { attached, attempt: null });
    },
    cancelAttempt: (trackId) => {
      const { attempt } = getTrackAudio(get().tracks, trackId);
      if (!attempt) return;
      attempt.cancel?.();
      changeTrack(trackId, { attempt: null });
    },
    detachAudio: (trackId) =>
      changeTrack(trackId, { attached: getTrackAudio(get().tracks, trackId).saved }),
    setPreviewStartFit: (trackId, previewStartFit) => {
      if (getTrackAudio(get().tracks, trackId).previewStartFit === previewStartFit) return;
      changeTrack(trackId, { previewStartFit });
    },
    clearTrack: (trackId) => {
      const { [trackId]: removed, ...tracks } = get().tracks;
      removed?.attempt?.cancel?.();
      change(tracks);
    },
    noteSentTracks: (trackIds, seenRefusals) => {
      for (const trackId of trackIds) {
        const { attached, previewStartFit, attempt } = getTrackAudio(get().tracks, trackId);
        const seenRefusal = attempt && seenRefusals.includes(attempt) ? attempt.attemptId : null;
        changeTrack(trackId, { sent: { attached, previewStartFit, seenRefusal } });
      }
    },
    settleSavedTracks: (trackIds) => {
      for (const trackId of trackIds) {
        const { sent, attempt, previewStartFit } = getTrackAudio(get().tracks, trackId);
        if (!sent) continue;
        changeTrack(trackId, {
          saved: sent.attached,
          sent: null,
          attempt: attempt?.attemptId === sent.seenRefusal ? null : attempt,
          previewStartFit: previewStartFit === sent.previewStartFit ? null : previewStartFit,
        });
      }
    },
  };
});

export const getTrackAudio = (tracks: Tracks, trackId: string): TrackAudioState =>
  tracks[trackId] ?? UNTOUCHED;

const ACTIVE_STAGES = ['reading', 'converting', 'uploading', 'checking'];

export const isAttemptActive = (attempt: TrackAudioAttempt | null): boolean =>
  attempt !== null && ACTIVE_STAGES.includes(attempt.stage);

const getAttempt = (trackId: string) =>
  getTrackAudio(useTrackAudioStore.getState().tracks, trackId).attempt;

export const isCurrentAttempt = (trackId: string, attemptId: number): boolean =>
  getAttempt(trackId)?.attemptId === attemptId;

const listAttempts = (trackIds: readonly string[], stage: TrackAudioAttempt['stage']) =>
  trackIds.map(getAttempt).filter((attempt) => attempt?.stage === stage) as TrackAudioAttempt[];

export const listFailedAttemptIds = (trackIds: readonly string[]): number[] =>
  listAttempts(trackIds, 'failed').map(({ attemptId }) => attemptId);

export const listRefusedAttempts = (trackIds: readonly string[]): TrackAudioAttempt[] =>
  listAttempts(trackIds, 'rejected');
