import {
  closePlayer,
  fetchQueueTracks,
  PLAYBACK_FAILED_MESSAGE,
  playOwnRelease,
  playTrackIds,
  skipToNextTrack,
  togglePlayback,
  toQueueTrack,
} from '@/modules/player/lib/player-controller';
import { syncWithService } from '@/modules/player/lib/sync-with-service';
import { usePlayerStore } from '@/modules/player/lib/use-player-store';
import { showToast } from '@/shared/lib/show-toast';

jest.mock('@/shared/lib/show-toast');
jest.mock('expo-network', () => ({
  addNetworkStateListener: () => ({ remove: () => {} }),
  getNetworkStateAsync: async () => ({ isConnected: true }),
}));
/**
 * Jest moves mock factories above the imports and lets them refer to outer variables whose names
 * begin with "mock". These two are read only when a command runs, by which time they are
 * initialised.
 */
const mockCalls: unknown[][] = [];
/**
 * An empty mediaIds makes the controller believe that the service has lost its queue, so tests
 * that expect plain commands fill it first.
 */
const mockSnapshot = { mediaIds: [] as string[], currentIndex: 0, positionMs: 0, durationMs: 0 };

/** A player service that notes what it is told. */
jest.mock('@/modules/player/lib/native-player', () => {
  // Any property read from the proxy is an async function. Reading the snapshot isn't recorded,
  // which keeps the controller's checks out of the expected commands.
  const get =
    (_: object, name: string) =>
    async (...values: unknown[]) =>
      name === 'getSnapshot' ? mockSnapshot : void mockCalls.push([name, ...values]);
  return { nativePlayer: new Proxy({}, { get }) };
});

const fetchMock = jest.spyOn(globalThis, 'fetch');

const serverTrack = (id: string, more: object = {}) => ({
  id,
  name: id,
  artist: 'Артист',
  releaseId: 'r1',
  audioUrl: `https://x/${id}`,
  ...more,
});

const answerWith = (...tracks: object[]) => Response.json({ success: true, data: tracks });

const getQueue = () => usePlayerStore.getState().queue.map(({ id }) => id);

/** Requests that the test answers itself. */
function holdAnswers() {
  // Resolvers stand in the order of the requests, so waiting[1] answers the second one whenever
  // the test chooses.
  const waiting: ((response: Response) => void)[] = [];
  fetchMock.mockImplementation(() => new Promise((resolve) => waiting.push(resolve)));
  return waiting;
}

/**
 * Lets the pending promise callbacks run, so that a load just started has reached fetch before the
 * test answers it.
 */
const settle = () => new Promise(process.nextTick);

// The array is emptied in place because the mock holds on to that same array. By default a new
// Response is built for each request, as a body can be read only once.
beforeEach(() => {
  usePlayerStore.getState().clear();
  mockCalls.length = 0;
  mockSnapshot.mediaIds = [];
  jest.mocked(showToast).mockClear();
  fetchMock
    .mockReset()
    .mockImplementation(async () => answerWith(serverTrack('a'), serverTrack('b')));
});

it('reads a track of the server', () => {
  const track = serverTrack('t', {
    name: 'Трек',
    version: ' Ремикс ',
    additionalArtist: 'Гость',
    duration: { minutes: 3, seconds: 5 },
  });
  // The version is trimmed before it goes into brackets, and 3 * 60 + 5 gives 185 seconds.
  expect(toQueueTrack(track)).toEqual({
    id: 't',
    title: 'Трек (Ремикс)',
    artist: 'Артист, Гость',
    releaseId: 'r1',
    releaseName: null,
    artworkUrl: null,
    audioUrl: 'https://x/t',
    durationSeconds: 185,
  });
  // A relative audio path gives no playable track. A blank version adds no brackets, and an empty
  // duration totals 0, which becomes null.
  expect(toQueueTrack({ ...track, audioUrl: 'audio/t.mp3' })).toBeNull();
  expect(toQueueTrack({ ...track, version: ' ', duration: {} })).toMatchObject({
    title: 'Трек',
    durationSeconds: null,
  });
});

it('takes the later track where an id is answered twice', async () => {
  fetchMock.mockResolvedValue(answerWith(serverTrack('a'), serverTrack('a', { name: 'Новый' })));
  expect(await fetchQueueTracks(['a'])).toMatchObject([{ title: 'Новый' }]);
});

it('keeps the order asked for, and plays nothing when the first track is missing', async () => {
  // An id asked for twice comes back twice, and "c", which the server didn't answer, is dropped
  // without moving the others.
  expect((await fetchQueueTracks(['b', 'a', 'c', 'b'])).map(({ id }) => id)).toEqual([
    'b',
    'a',
    'b',
  ]);
  // The start track is missing from the loaded list, so the failure comes before either the store
  // or the service is given a queue.
  await playTrackIds({ trackIds: ['b', 'a', 'c'], startTrackId: 'c', title: 'Чарт' });
  expect(showToast).toHaveBeenCalledWith(PLAYBACK_FAILED_MESSAGE);
  expect([getQueue(), mockCalls]).toEqual([[], []]);
});

it('sends a lost queue again before it does as asked', async () => {
  await playTrackIds({ trackIds: ['a', 'b'], startTrackId: 'b', title: 'Чарт' });
  const { applyPosition, applyPlaybackState } = usePlayerStore.getState();
  applyPosition({ positionMs: 7000, durationMs: 9000 });
  applyPlaybackState({ repeatMode: 'all' });
  // Drops the setQueue of the first start. The snapshot stays empty, so the next command finds the
  // queue lost.
  mockCalls.length = 0;

  await skipToNextTrack();
  const settings = [
    ['setRepeatMode', 'all'],
    ['setShuffleEnabled', false],
  ];
  const items = [expect.objectContaining({ id: 'a' }), expect.objectContaining({ id: 'b' })];
  // Place 1 and 7000 ms come from the store. The queue is restored paused, since the skip still
  // has to follow it.
  expect(mockCalls).toEqual([
    ...settings,
    ['setQueue', items, 1, 7000, false, 'Чарт'],
    ['skipToNext'],
  ]);

  mockCalls.length = 0;
  await togglePlayback();
  // Here the restore itself starts playback, so no separate play is expected.
  expect(mockCalls).toEqual([...settings, ['setQueue', items, 1, 7000, true, 'Чарт']]);

  mockCalls.length = 0;
  mockSnapshot.mediaIds = ['a', 'b'];
  await togglePlayback();
  expect(mockCalls).toEqual([['play']]);
});

it('stays in a release that plays, and loads it for a track that the queue lacks', async () => {
  mockSnapshot.mediaIds = ['a', 'b'];
  await playOwnRelease({ releaseId: 'r1', title: 'Релиз' });
  // The release already plays and its queue holds "b", so the controller skips there without a
  // second request.
  await playOwnRelease({ releaseId: 'r1', title: 'Релиз', startTrackId: 'b' });
  expect(mockCalls.map(([name]) => name)).toEqual(['setQueue', 'skipTo', 'play']);
  expect(fetchMock).toHaveBeenCalledTimes(1);

  fetchMock.mockResolvedValue(answerWith(serverTrack('c')));
  // "c" belongs to the same release but isn't in the queue, so the release is loaded again and
  // replaces it.
  await playOwnRelease({ releaseId: 'r1', title: 'Релиз', startTrackId: 'c' });
  expect(getQueue()).toEqual(['c']);
});

it('lets the latest wish win over answers that come late, and closing over all', async () => {
  const waiting = holdAnswers();
  const first = playTrackIds({ trackIds: ['a'], startTrackId: 'a', title: 'Первый' });
  const second = playTrackIds({ trackIds: ['b'], startTrackId: 'b', title: 'Второй' });
  await settle();
  // The second request is answered first and plays. The first then finds that its wish number is
  // no longer the latest and is dropped without a toast.
  waiting[1]?.(answerWith(serverTrack('b')));
  await second;
  waiting[0]?.(answerWith(serverTrack('a')));
  await first;
  expect(getQueue()).toEqual(['b']);

  const third = playTrackIds({ trackIds: ['a'], startTrackId: 'a', title: 'Третий' });
  // Toggling raises the wish number as well, so the third load is outdated before its answer
  // arrives.
  await togglePlayback();
  waiting[2]?.(answerWith(serverTrack('a')));
  await third;
  expect(getQueue()).toEqual(['b']);

  const fourth = playTrackIds({ trackIds: ['a'], startTrackId: 'a', title: 'Четвёртый' });
  await closePlayer();
  waiting[3]?.(answerWith(serverTrack('a')));
  await fourth;
  expect(getQueue()).toEqual([]);
  expect(showToast).not.toHaveBeenCalled();
});

// The pauses lie on either side of the controller's patience of 5000 ms: after 3000 the second
// press shares the first request, after 6000 it sends its own.
it.each([
  ['plays what is pressed again as soon as the first press is answered', 3000, 1],
  ['asks anew when a press stays without an answer', 6000, 2],
])('%s', async (_, pause, requestCount) => {
  // The controller measures waiting time with performance.now, so fixing its value spares the test
  // a real wait.
  const clock = jest.spyOn(performance, 'now').mockReturnValue(0);
  const answers = holdAnswers();
  const press = () => playOwnRelease({ releaseId: 'r1', title: 'Релиз' });
  const presses = [press()];
  await settle();
  clock.mockReturnValue(pause);
  presses.push(press());
  await settle();
  // The newest request is answered first, so where there are two, the stuck one answers last and
  // must not replace the queue.
  for (const answer of answers.toReversed()) answer(answerWith(serverTrack('a')));
  await Promise.all(presses);
  expect(getQueue()).toEqual(['a']);
  expect(answers).toHaveLength(requestCount);
  expect(showToast).not.toHaveBeenCalled();
  clock.mockRestore();
});

it('takes over the queue of the service, unless the user starts another meanwhile', async () => {
  mockSnapshot.mediaIds = ['a', 'b'];
  await syncWithService();
  expect(getQueue()).toEqual(['a', 'b']);

  mockSnapshot.mediaIds = ['a'];
  const waiting = holdAnswers();
  const sync = syncWithService();
  await settle();
  const wish = playTrackIds({ trackIds: ['c'], startTrackId: 'c', title: 'Новый' });
  await settle();
  // The sync asked first, so its request is waiting[0] and the user's is waiting[1]. The user's
  // answer comes first, and the late one of the sync must leave "c" in place.
  waiting[1]?.(answerWith(serverTrack('c')));
  await wish;
  waiting[0]?.(answerWith(serverTrack('a')));
  await sync;
  expect(getQueue()).toEqual(['c']);
});

it('leaves the queue alone when the server no longer knows a track of the service', async () => {
  // The default answer knows "a" but not "gone"; the queue stays empty instead of being taken over
  // in part.
  mockSnapshot.mediaIds = ['a', 'gone'];
  await syncWithService();
  expect(getQueue()).toEqual([]);
});
