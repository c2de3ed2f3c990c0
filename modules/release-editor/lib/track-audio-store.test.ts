/*
 * Follows one track's sound through the shared store: attempts, the attached file, what a save
 * takes and what it settles. The converted files are created in the cache folder, so the cases can
 * see when the store deletes one that its state no longer names.
 */
import { Directory, File, Paths } from 'expo-file-system';

import {
  getTrackAudio,
  listFailedAttemptIds,
  useTrackAudioStore,
} from '@/modules/release-editor/lib/track-audio-store';

/**
 * The actions of this snapshot stay usable because they read the current state themselves. Its
 * tracks go stale with the first change, so getTrack asks the store afresh.
 */
const store = useTrackAudioStore.getState();
const folder = new Directory(Paths.cache, 'converted-audio');

/** A converted file that a track has got. */
function attach(name: string): File {
  const file = new File(folder, name);
  file.create();
  // The attempt must be started first, as attachAudio ignores an id that isn't the track's current
  // one.
  store.attachAudio('t1', store.startAttempt('t1', name), {
    fileName: name,
    localUri: file.uri,
    durationSeconds: 5,
    sizeBytes: 1,
    convertedFrom: null,
    lossyFormat: null,
    notes: [],
  });
  return file;
}

const getTrack = () => getTrackAudio(useTrackAudioStore.getState().tracks, 't1');

beforeEach(() => folder.create({ intermediates: true, idempotent: true }));
afterEach(() => store.clearTrack('t1'));

it('keeps a converted file as long as the form or the last save has it', () => {
  const first = attach('first.wav');
  const second = attach('second.wav');
  expect(first.exists).toBe(false);

  store.noteSentTracks(['t1'], []);
  store.settleSavedTracks(['t1']);
  // By now the second file is both attached and saved, so the third replaces it only as the
  // attached one. Detaching then goes back to the second, and nothing names the third any more.
  const third = attach('third.wav');
  expect(second.exists).toBe(true);

  store.detachAudio('t1');
  expect(third.exists).toBe(false);
  expect(getTrack().attached?.fileName).toBe('second.wav');

  store.clearTrack('t1');
  expect(second.exists).toBe(false);
});

it('counts a file as saved only if the save had begun with it', () => {
  const sent = attach('sent.wav');
  store.noteSentTracks(['t1'], []);
  // Until the save is settled, the sent file is named by the track's sent state alone, which keeps
  // it from being deleted here.
  const newer = attach('newer.wav');
  store.settleSavedTracks(['t1']);

  expect(getTrack()).toMatchObject({
    attached: { fileName: 'newer.wav' },
    saved: { fileName: 'sent.wav' },
  });
  expect([sent.exists, newer.exists]).toEqual([true, true]);
});

it('forgets a refusal with the save only if the user knew of it', () => {
  const refuse = () => {
    const id = store.startAttempt('t1', 'bad.wav');
    store.updateAttempt('t1', id, { stage: 'rejected' });
    return getTrack().attempt;
  };
  refuse();
  store.noteSentTracks(['t1'], []);
  store.settleSavedTracks(['t1']);
  expect(getTrack().attempt?.stage).toBe('rejected');

  // The store looks for the attempt object itself, so refuse returns it as it stands after the
  // update, which had replaced it.
  store.noteSentTracks(['t1'], [refuse()]);
  store.settleSavedTracks(['t1']);
  expect(getTrack().attempt).toBeNull();
});

it('leaves the tracks of another editor alone when one is saved', () => {
  attach('unsaved.wav');
  store.noteSentTracks(['other'], []);
  store.settleSavedTracks(['other']);
  expect(getTrack()).toMatchObject({ attached: { fileName: 'unsaved.wav' }, saved: null });
  // The cleanup after each case covers only 't1', and noting the save has made an entry for
  // 'other'.
  store.clearTrack('other');
});

it('stops an attempt when the next one begins, and takes no more word from it', () => {
  const cancel = jest.fn();
  const first = store.startAttempt('t1', 'first.mp3');
  store.updateAttempt('t1', first, { cancel });

  const second = store.startAttempt('t1', 'second.mp3');
  // This late word carries the first id, which is no longer current, so it must not mark the
  // second attempt as failed.
  store.updateAttempt('t1', first, { stage: 'failed' });
  expect(cancel).toHaveBeenCalled();
  expect(listFailedAttemptIds(['t1'])).toEqual([]);

  store.updateAttempt('t1', second, { stage: 'failed' });
  expect(listFailedAttemptIds(['t1'])).toEqual([second]);
});
