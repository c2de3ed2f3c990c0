import {
  deleteSavedQueue,
  readSavedQueue,
  writeSavedQueue,
} from '@/modules/player/lib/saved-queue';
import { type PlayerState, usePlayerStore } from '@/modules/player/lib/use-player-store';

export function saveQueue(): void {
  const {
    queue,
    queueTitle,
    currentIndex,
    positionMs,
    durationMs,
    hasNext,
    repeatMode,
    isShuffled,
  } = usePlayerStore.getState();
  if (queue.length === 0) {
    deleteSavedQueue();
    return;
  }
  writeSavedQueue({
    queue,
    queueTitle,
    currentIndex,
    positionMs,
    durationMs,
    hasNext,
    repeatMode,
    isShuffled,
  });
}

const SETTINGS = [
  'queue',
  'queueTitle',
  'currentIndex',
  'hasNext',
  'repeatMode',
  'isShuffled',
] as const;

/** The position alone is worth writing only while it stands still. */
const isWorthSaving = (state: PlayerState, previous: PlayerState): boolean =>
  SETTINGS.some((field) => state[field] !== previous[field]) ||
  (!state.isPlaying &&
    (previous.isPlaying ||
      state.positionMs !== previous.positionMs ||
      state.durationMs !== previous.durationMs));

/** Keeps the file up to date until the returned function is called. */
export const startSavingQueue = (): (() => void) =>
  usePlayerStore.subscribe((state, previous) => {
    if (isWorthSaving(state, previous)) saveQueue();
  });

/** Fills an empty player with the queue of the app's last run, paused. */
export function restoreSavedQueue(): void {
  if (usePlayerStore.getState().queue.length > 0) return;
  const saved = readSavedQueue();
  if (saved) usePlayerStore.getState().restoreQueue(saved);
}
