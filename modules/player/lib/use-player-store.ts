import { create } from 'zustand';

import type { QueueTrack, SavedPlayerQueue } from '@/modules/player/lib/saved-queue';

/** What the player service plays, as the app last heard of it. */
export type PlayerState = SavedPlayerQueue & {
  isPlaying: boolean;
  isBuffering: boolean;
  hasEnded: boolean;
};

/** How something that can be played stands in the player; null when it is not its turn. */
export type PlaybackMark = 'playing' | 'paused' | null;

type PlayerActions = {
  replaceQueue: (start: {
    tracks: readonly QueueTrack[];
    title: string | null;
    startIndex: number;
  }) => void;
  restoreQueue: (saved: SavedPlayerQueue) => void;
  /** Takes over the fields that a report of the service carries. */
  applyPlaybackState: (report: Partial<PlayerState>) => void;
  applyTrackChange: (change: { index: number }) => void;
  applyPosition: (progress: Pick<PlayerState, 'positionMs' | 'durationMs'>) => void;
  showPaused: () => void;
  clear: () => void;
};

const EMPTY: PlayerState = {
  queue: [],
  queueTitle: null,
  currentIndex: 0,
  isPlaying: false,
  isBuffering: false,
  hasEnded: false,
  hasNext: false,
  positionMs: 0,
  durationMs: 0,
  repeatMode: 'off',
  isShuffled: false,
};

const FIELDS = Object.keys(EMPTY) as (keyof PlayerState)[];

/** Whoever sets a queue installs a new list: its identity tells one queue from the next. */
export const usePlayerStore = create<PlayerState & PlayerActions>((set) => ({
  ...EMPTY,
  replaceQueue: ({ tracks, title, startIndex }) =>
    set({
      queue: [...tracks],
      queueTitle: title,
      currentIndex: startIndex,
      positionMs: 0,
      durationMs: 0,
      hasEnded: false,
    }),
  restoreQueue: (saved) => set({ ...saved, isPlaying: false, isBuffering: false, hasEnded: false }),
  applyPlaybackState: (report) => {
    const carried = FIELDS.filter((field) => report[field] !== undefined);
    set({
      ...Object.fromEntries(carried.map((field) => [field, report[field]])),
      ...(report.hasEnded && { positionMs: 0 }),
    });
  },
  applyTrackChange: ({ index }) => set({ currentIndex: index, positionMs: 0 }),
  applyPosition: ({ positionMs, durationMs }) => set({ positionMs, durationMs }),
  showPaused: () => set({ isPlaying: false, isBuffering: false }),
  clear: () => set(EMPTY),
}));

export const selectCurrentTrack = ({ queue, currentIndex }: PlayerState): QueueTrack | null =>
  queue[currentIndex] ?? null;

const selectMark =
  (isMeant: (track: QueueTrack, state: PlayerState) => boolean) =>
  (state: PlayerState): PlaybackMark => {
    const track = selectCurrentTrack(state);
    if (!track || !isMeant(track, state)) return null;
    return state.isPlaying ? 'playing' : 'paused';
  };

export const selectTrackPlayback = (trackId: string) => selectMark(({ id }) => id === trackId);

export const selectReleasePlayback = (releaseId: string) =>
  selectMark((track) => track.releaseId === releaseId);

/** The same track playing in another queue doesn't count. */
export const selectQueuedTrackPlayback = (queueTitle: string, trackId: string) =>
  selectMark(({ id }, state) => id === trackId && state.queueTitle === queueTitle);
