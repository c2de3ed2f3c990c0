import { nativePlayer } from '@/modules/player/lib/native-player';
import { fetchQueueTracks } from '@/modules/player/lib/player-controller';
import type { QueueTrack } from '@/modules/player/lib/saved-queue';
import { usePlayerStore } from '@/modules/player/lib/use-player-store';

const isSameQueue = (queue: readonly QueueTrack[], mediaIds: readonly string[]): boolean =>
  queue.length === mediaIds.length && queue.every(({ id }, index) => id === mediaIds[index]);

/** Brings the store in line with what the player service really holds. */
export async function syncWithService(): Promise<void> {
  const { queue, showPaused, replaceQueue, applyTrackChange, applyPosition, applyPlaybackState } =
    usePlayerStore.getState();
  // The user may start another queue during a wait; what was learnt before is old then.
  const isOutdated = () => usePlayerStore.getState().queue !== queue;

  const snapshot = await nativePlayer.getSnapshot();
  if (isOutdated()) return;
  const { mediaIds, queueTitle, currentIndex, positionMs, durationMs } = snapshot;
  if (mediaIds.length === 0) {
    showPaused();
    return;
  }
  if (!isSameQueue(queue, mediaIds)) {
    const tracks = await fetchQueueTracks(mediaIds);
    if (isOutdated() || tracks.length < mediaIds.length) return;
    replaceQueue({ tracks, title: queueTitle, startIndex: currentIndex });
  }
  applyTrackChange({ index: currentIndex });
  applyPosition({ positionMs, durationMs });
  applyPlaybackState(snapshot);
}
