/*
 * Runs saving and restoring through the real store, with the queue file as the other side. The
 * tests put text into the file or change the store, then look at the opposite end. The store lives
 * on between tests, so it is cleared before each one, while `store` overwrites whatever the file
 * held.
 */
import { File, Paths } from 'expo-file-system';

import {
  restoreSavedQueue,
  saveQueue,
  startSavingQueue,
} from '@/modules/player/lib/queue-persistence';
import { readSavedQueue } from '@/modules/player/lib/saved-queue';
import { usePlayerStore } from '@/modules/player/lib/use-player-store';

const file = new File(Paths.document, 'player-queue.json');

const track = {
  id: 't1',
  title: 'Трек',
  artist: 'Артист',
  releaseId: 'r1',
  releaseName: null,
  artworkUrl: null,
  audioUrl: 'https://x/t1',
  durationSeconds: 100,
};
const queue = {
  queue: [track],
  queueTitle: null,
  currentIndex: 0,
  positionMs: 10_000,
  durationMs: 100_000,
  hasNext: false,
  repeatMode: 'all',
  isShuffled: true,
};

function store(text: string) {
  if (!file.exists) file.create();
  file.writeSync(text);
}

beforeEach(() => usePlayerStore.getState().clear());

it('restores what it saved, paused', () => {
  store(JSON.stringify({ ...queue, stray: 1 }));
  restoreSavedQueue();
  expect(usePlayerStore.getState()).toMatchObject({ ...queue, isPlaying: false });
  expect(usePlayerStore.getState()).not.toHaveProperty('stray');
  saveQueue();
  // Text is compared, so key order counts: `saveQueue` and the schema give the fields in the order
  // used by `queue` and `track`.
  expect(file.textSync()).toBe(JSON.stringify(queue));
});

it('reads a track that has no length yet', () => {
  const { durationSeconds: _, ...shortTrack } = track;
  store(JSON.stringify({ ...queue, queue: [shortTrack] }));
  expect(readSavedQueue()?.queue).toEqual([{ ...track, durationSeconds: null }]);
});

// JSON.stringify leaves out undefined, so the last row lacks `releaseName`, which may be null but
// not missing.
it.each([
  ['no JSON', '{'],
  ['an empty queue', JSON.stringify({ ...queue, queue: [] })],
  ['an index past the end', JSON.stringify({ ...queue, currentIndex: 1 })],
  ['a track of no length', JSON.stringify({ ...queue, queue: [{ ...track, durationSeconds: 0 }] })],
  ['a missing field', JSON.stringify({ ...queue, queue: [{ ...track, releaseName: undefined }] })],
])('refuses %s and leaves the file', (_, text) => {
  store(text);
  expect(readSavedQueue()).toBeNull();
  expect(file.exists).toBe(true);
});

it('writes when playback stops, not while the position moves on', () => {
  store(JSON.stringify(queue));
  restoreSavedQueue();
  const { applyPlaybackState, applyPosition, clear } = usePlayerStore.getState();
  const readPosition = () => readSavedQueue()?.positionMs;
  const stop = startSavingQueue();

  // Neither the start of playback nor a position that moves during it is a reason to write, so the
  // file keeps 10,000.
  applyPlaybackState({ isPlaying: true });
  applyPosition({ positionMs: 20_000, durationMs: 100_000 });
  expect(readPosition()).toBe(10_000);
  // The stop itself triggers the write, with the 20,000 reached meanwhile.
  applyPlaybackState({ isPlaying: false });
  expect(readPosition()).toBe(20_000);
  applyPosition({ positionMs: 30_000, durationMs: 100_000 });
  expect(readPosition()).toBe(30_000);
  // An emptied queue deletes the file instead of saving an empty record.
  clear();
  expect(file.exists).toBe(false);
  stop();
});
