import { nativePlayer } from '@/modules/player/lib/native-player';
import type { NativeQueueItem } from '@/modules/player/lib/native-player-types';
import { deleteSavedQueue, type QueueTrack } from '@/modules/player/lib/saved-queue';
import { selectCurrentTrack, usePlayerStore } from '@/modules/player/lib/use-player-store';
import { readList } from '@/shared/api/envelope';
import { getApiFileUrl } from '@/shared/api/file-url';
import {
  getPlayerGetPublicReleaseQueryOptions,
  getPlayerGetReleaseTracksQueryOptions,
  getPlayerGetTracksBatchQueryOptions,
  type PlayerTrack,
  type PlayerTracksAnswer,
} from '@/shared/api/generated/endpoints/player/player';
import { getImageVariantUrl } from '@/shared/api/image-url';
import { queryClient } from '@/shared/api/query-client';
import { showToast } from '@/shared/lib/show-toast';

export const PLAYBACK_FAILED_MESSAGE = 'Не получилось включить трек. Попробуйте ещё раз чуть позже';

const ARTWORK_WIDTH = 640;

const hasText = (text: string | null | undefined): text is string => Boolean(text?.trim());

export function toDurationSeconds(duration: PlayerTrack['duration']): number | null {
  const { hours = 0, minutes = 0, seconds = 0 } = duration ?? {};
  const total = hours * 3600 + minutes * 60 + seconds;
  return total > 0 ? total : null;
}

/** Null for a track without a usable sound. */
export function toQueueTrack(track: PlayerTrack): QueueTrack | null {
  const { id, name, version, artist, additionalArtist, releaseId, releaseName } = track;
  const audioUrl = getApiFileUrl(track.audioUrl);
  if (!audioUrl) return null;
  return {
    id,
    title: hasText(version) ? `${name} (${version.trim()})` : name,
    artist: [artist, additionalArtist].filter(hasText).join(', '),
    releaseId,
    releaseName: releaseName ?? null,
    artworkUrl: getImageVariantUrl(track.imageUrl, ARTWORK_WIDTH),
    audioUrl,
    durationSeconds: toDurationSeconds(track.duration),
  };
}

const toNativeItem = (track: QueueTrack): NativeQueueItem => ({
  id: track.id,
  url: track.audioUrl,
  title: track.title,
  artist: track.artist,
  ...(track.releaseName && { albumTitle: track.releaseName }),
  ...(track.artworkUrl && { artworkUrl: track.artworkUrl }),
});

const toQueueTracks = (tracks: (PlayerTrack | undefined)[]): QueueTrack[] =>
  tracks.flatMap((track) => (track && toQueueTrack(track)) ?? []);

type TracksQuery = ReturnType<typeof getPlayerGetReleaseTracksQueryOptions<PlayerTracksAnswer>>;

/** After so long without an answer a request counts as stuck. */
const PATIENCE_MS = 5000;

/** Whoever presses again while it loads waits for the same answer, unless that is stuck. */
async function loadTracks({ queryKey, queryFn }: TracksQuery): Promise<PlayerTrack[]> {
  const askedAt = performance.now();
  queryClient.removeQueries({
    queryKey,
    predicate: ({ meta }) => askedAt - Number(meta?.askedAt) > PATIENCE_MS,
  });
  const answer = await queryClient.fetchQuery({
    queryKey,
    queryFn,
    staleTime: 0,
    gcTime: 0,
    retry: false,
    meta: { askedAt },
  });
  return readList(answer);
}

/** In the order of the ids, without those that can't be played. Of one that is answered twice, the later track counts. */
export async function fetchQueueTracks(trackIds: readonly string[]): Promise<QueueTrack[]> {
  const tracks = await loadTracks(getPlayerGetTracksBatchQueryOptions({ ids: trackIds.join(',') }));
  return toQueueTracks(trackIds.map((trackId) => tracks.findLast(({ id }) => id === trackId)));
}

/**
 * Grows with everything that starts, pauses or moves playback, so that tracks that load slowly don't
 * replace what was asked for later.
 */
let wishNumber = 0;

type QueueStart = { tracks: readonly QueueTrack[]; startTrackId: string; title: string | null };

export async function playQueue({ tracks, startTrackId, title }: QueueStart): Promise<void> {
  wishNumber += 1;
  const startIndex = Math.max(
    tracks.findIndex(({ id }) => id === startTrackId),
    0,
  );
  usePlayerStore.getState().replaceQueue({ tracks, title, startIndex });
  await nativePlayer.setQueue(tracks.map(toNativeItem), startIndex, 0, true, title);
}

/** The system may end the service, and a restored queue has never reached it. */
async function hasServiceLostQueue(): Promise<boolean> {
  const { mediaIds } = await nativePlayer.getSnapshot();
  return mediaIds.length === 0;
}

type QueuePlace = { index: number; positionMs: number; shouldPlay: boolean };

async function restoreQueueInService({ index, positionMs, shouldPlay }: QueuePlace) {
  const { queue, queueTitle, repeatMode, isShuffled } = usePlayerStore.getState();
  await nativePlayer.setRepeatMode(repeatMode);
  await nativePlayer.setShuffleEnabled(isShuffled);
  await nativePlayer.setQueue(queue.map(toNativeItem), index, positionMs, shouldPlay, queueTitle);
}

async function runWithQueueInService(action: () => Promise<void>): Promise<void> {
  wishNumber += 1;
  if (await hasServiceLostQueue()) {
    const { currentIndex, positionMs } = usePlayerStore.getState();
    await restoreQueueInService({ index: currentIndex, positionMs, shouldPlay: false });
  }
  await action();
}

export async function togglePlayback(): Promise<void> {
  wishNumber += 1;
  const { isPlaying, currentIndex, positionMs } = usePlayerStore.getState();
  if (isPlaying) await nativePlayer.pause();
  else if (await hasServiceLostQueue())
    await restoreQueueInService({ index: currentIndex, positionMs, shouldPlay: true });
  else await nativePlayer.play();
}

export async function playQueueTrackAt(index: number): Promise<void> {
  wishNumber += 1;
  if (await hasServiceLostQueue()) {
    await restoreQueueInService({ index, positionMs: 0, shouldPlay: true });
    return;
  }
  await nativePlayer.skipTo(index);
  await nativePlayer.play();
}

export const skipToNextTrack = () => runWithQueueInService(() => nativePlayer.skipToNext());

export const skipToPreviousTrack = () => runWithQueueInService(() => nativePlayer.skipToPrevious());

export const seekPlayback = (positionMs: number) =>
  runWithQueueInService(() => nativePlayer.seekTo(positionMs));

/** For whatever else begins to sound. */
export async function pausePlayback(): Promise<void> {
  wishNumber += 1;
  await nativePlayer.pause();
}

/** Closes the player; a service that doesn't stop keeps it open. */
export async function closePlayer(): Promise<void> {
  wishNumber += 1;
  await nativePlayer.stop();
  usePlayerStore.getState().clear();
  deleteSavedQueue();
}

type SlowStart = {
  loadQueue: () => Promise<QueueTrack[]>;
  /** Null starts with the first track. */
  startTrackId: string | null;
  title: string | null;
};

/** What a wish to play something needs first. Null when something else was asked for meanwhile. */
export async function loadForWish<Loaded extends object>(
  load: () => Promise<Loaded>,
): Promise<Loaded | null> {
  wishNumber += 1;
  const wish = wishNumber;
  try {
    const loaded = await load();
    return wish === wishNumber ? loaded : null;
  } catch (error) {
    if (wish === wishNumber) throw error;
    return null;
  }
}

async function loadAndPlay({ loadQueue, startTrackId, title }: SlowStart): Promise<void> {
  try {
    const tracks = await loadForWish(loadQueue);
    if (!tracks) return;
    const startTrack = tracks.find(({ id }) => startTrackId === null || id === startTrackId);
    if (startTrack) await playQueue({ tracks, startTrackId: startTrack.id, title });
    else showToast(PLAYBACK_FAILED_MESSAGE);
  } catch {
    showToast(PLAYBACK_FAILED_MESSAGE);
  }
}

type TracksStart = { trackIds: readonly string[]; startTrackId: string; title: string | null };

/** Plays a list of tracks under a title; where it already stands at that track, pauses or goes on. */
export async function playTrackIds({ trackIds, startTrackId, title }: TracksStart): Promise<void> {
  const state = usePlayerStore.getState();
  if (state.queueTitle === title && selectCurrentTrack(state)?.id === startTrackId) {
    await togglePlayback();
    return;
  }
  await loadAndPlay({ loadQueue: () => fetchQueueTracks(trackIds), startTrackId, title });
}

/** True when the player stood in that release already and did as asked. */
export async function continueCurrentRelease({
  releaseId,
  startTrackId,
}: {
  releaseId: string;
  startTrackId: string | null;
}): Promise<boolean> {
  const state = usePlayerStore.getState();
  const current = selectCurrentTrack(state);
  if (current?.releaseId !== releaseId) return false;
  if (startTrackId === null || startTrackId === current.id) {
    await togglePlayback();
    return true;
  }
  const index = state.queue.findIndex(({ id }) => id === startTrackId);
  if (index < 0) return false;
  await playQueueTrackAt(index);
  return true;
}

type ReleaseStart = { releaseId: string; title: string | null; startTrackId?: string | null };

const playRelease =
  (getQuery: (releaseId: string) => TracksQuery) =>
  async ({ releaseId, title, startTrackId = null }: ReleaseStart): Promise<void> => {
    try {
      if (await continueCurrentRelease({ releaseId, startTrackId })) return;
    } catch {
      showToast(PLAYBACK_FAILED_MESSAGE);
      return;
    }
    const loadQueue = async () => toQueueTracks(await loadTracks(getQuery(releaseId)));
    await loadAndPlay({ loadQueue, startTrackId, title });
  };

/** One of the user's own releases, from the given track or the first. */
export const playOwnRelease = playRelease((releaseId) =>
  getPlayerGetReleaseTracksQueryOptions(releaseId),
);

/** Anybody's public release, from its first track. */
export const playPublicRelease: (start: Omit<ReleaseStart, 'startTrackId'>) => Promise<void> =
  playRelease((releaseId) => getPlayerGetPublicReleaseQueryOptions(releaseId));
