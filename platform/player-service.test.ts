/*
 * Drives a `PlayerService` against a playlist that exists only in memory, so that a test decides
 * when a track loads, moves on, finishes or fails. Creating a playlist through the mocked audio
 * library appends a `MockPlaylist` to `mockPlaylists`, and `getPlaylist` yields the newest. A test
 * acts on the service or sends a report, then looks at the snapshot, the events and the calls that
 * the playlist has received.
 */
import * as Network from 'expo-network';

import { PlayerService } from '@/platform/player-service';

type Status = { isLoaded: boolean; playing: boolean; currentTime: number; duration: number };

/**
 * The phone's playlist: the next track comes with its own call to play, a call while it loads counts
 * as soon as it can be heard, and after a failure nothing plays any more.
 */
class MockPlaylist {
  currentStatus = { currentIndex: 0, isLoaded: false, playing: false, currentTime: 0, duration: 0 };
  private listener: (report: object) => void = () => {};
  private hasFailed = false;

  constructor(
    readonly sources: string[],
    public loop: string,
  ) {}

  addListener = (event: string, listener: (report: object) => void) => {
    if (event === 'playlistStatusUpdate') this.listener = listener;
  };
  play = jest.fn(() => {
    this.currentStatus.playing = this.currentStatus.isLoaded && !this.hasFailed;
  });
  pause = jest.fn(() => {
    this.currentStatus.playing = false;
  });
  /**
   * `playing` is carried over and nothing is reported: the next track is silent only if the
   * service has paused before it skips.
   */
  skipTo = (currentIndex: number) => {
    this.currentStatus = { ...this.currentStatus, currentIndex, isLoaded: false, currentTime: 0 };
  };
  seekTo = jest.fn(async (currentTime: number) => {
    this.currentStatus.currentTime = currentTime;
  });
  setActiveForLockScreen = jest.fn();
  updateLockScreenMetadata = jest.fn();
  destroy = jest.fn();
  release = jest.fn();

  /**
   * The status is stored before the listener runs, since the service reads it back from the
   * playlist. `news` is only passed along, so an end or an error is told in one report and gone
   * from the next.
   */
  report(status: Partial<Status & { currentIndex: number }> = {}, news: object = {}) {
    this.currentStatus = { ...this.currentStatus, ...status };
    this.listener({ ...this.currentStatus, ...news });
  }

  load = () => this.report({ isLoaded: true, duration: 100 });
  finish = () => this.report({ playing: false, currentTime: 100 }, { didJustFinish: true });
  /**
   * The second report carries no error, so it shows whether the service remembers the failure and
   * tells of it just once.
   */
  fail() {
    this.hasFailed = true;
    this.report({ isLoaded: false, playing: false }, { error: { message: 'Source error' } });
    this.report();
  }
}

/**
 * Jest lifts `jest.mock` calls above the imports and lets their factories refer to outer variables
 * only if the names begin with `mock`.
 */
const mockPlaylists: MockPlaylist[] = [];
const getPlaylist = () => mockPlaylists.at(-1)!;

jest.mock('expo-audio', () => ({
  createAudioPlaylist: ({ sources, loop }: { sources: { uri: string }[]; loop: string }) => {
    const uris = sources.map(({ uri }) => uri);
    mockPlaylists.push(new MockPlaylist(uris, loop));
    return mockPlaylists.at(-1);
  },
  setAudioModeAsync: async () => {},
}));
jest.mock('expo-network', () => ({ addNetworkStateListener: jest.fn() }));

const removeNetworkListener = jest.fn();
const comeBackOnline = () => {
  // The service subscribes when a playlist fails, so this takes the latest subscription and throws
  // if there was none.
  const [listener] = jest.mocked(Network.addNetworkStateListener).mock.lastCall!;
  listener({ isInternetReachable: true });
};

const items = ['a', 'b', 'c'].map((id) => ({ id, url: `https://x/${id}`, title: id, artist: '' }));

async function startQueue(index = 0) {
  const service = new PlayerService();
  await service.setQueue(items, index, 0, true, null);
  getPlaylist().load();
  return service;
}

beforeEach(() => {
  mockPlaylists.length = 0;
  jest
    .mocked(Network.addNetworkStateListener)
    .mockReset()
    .mockReturnValue({ remove: removeNetworkListener });
});

it('asks for the speaker only once a track can be heard, so that no call is sung into', async () => {
  const service = new PlayerService();
  await service.setQueue(items, 1, 0, true, null);
  expect(getPlaylist().play).not.toHaveBeenCalled();
  expect(await service.getSnapshot()).toMatchObject({ isPlaying: false, isBuffering: true });
  getPlaylist().load();
  expect(getPlaylist().play).toHaveBeenCalledTimes(1);
  expect(await service.getSnapshot()).toMatchObject({ isPlaying: true, isBuffering: false });

  await service.skipToNext();
  expect(getPlaylist().currentStatus).toMatchObject({ currentIndex: 2, playing: false });
  // Between tracks the last state was playing, so `isPlaying` stays true while the new track
  // buffers; at the first start it was false.
  expect(await service.getSnapshot()).toMatchObject({ isPlaying: true, isBuffering: true });
  // The pause withdraws the start that the skip had put off, so loading no longer sets off the
  // sound.
  await service.pause();
  getPlaylist().load();
  expect(getPlaylist().currentStatus.playing).toBe(false);
});

it('follows the playlist from track to track and tells the lock screen their names', async () => {
  const service = await startQueue();
  const starts: (string | null)[] = [];
  service.addListener('onTrackChange', ({ mediaId }) => starts.push(mediaId));
  getPlaylist().report({ currentIndex: 1, currentTime: 0 });
  // The same index again is no news, so `starts` gets no second entry. The first track is missing
  // there because it was announced before the listener was added.
  getPlaylist().report();
  expect(starts).toEqual(['b']);
  expect(getPlaylist().updateLockScreenMetadata).toHaveBeenCalledWith(
    expect.objectContaining({ title: 'b' }),
  );
  expect(await service.getSnapshot()).toMatchObject({ currentIndex: 1, isPlaying: true });
});

it('stays at the end of the last track, and starts it again at the next press', async () => {
  const service = await startQueue(2);
  getPlaylist().finish();
  const end = { currentIndex: 2, isPlaying: false, hasEnded: true, hasNext: false };
  expect(await service.getSnapshot()).toMatchObject(end);
  expect(getPlaylist().pause).toHaveBeenCalled();

  await service.play();
  expect(getPlaylist().seekTo).toHaveBeenLastCalledWith(0);
  expect(await service.getSnapshot()).toMatchObject({ isPlaying: true, hasEnded: false });
});

it('takes no notice of an end that is reported when another track was chosen', async () => {
  const service = await startQueue(2);
  await service.skipTo(0);
  // The chosen track isn't loaded yet, and the service looks at `didJustFinish` only for a loaded
  // one.
  getPlaylist().report({}, { didJustFinish: true });
  expect(await service.getSnapshot()).toMatchObject({ currentIndex: 0, hasEnded: false });
  getPlaylist().load();
  expect(await service.getSnapshot()).toMatchObject({ isPlaying: true });
});

it('follows a pause from the lock screen', async () => {
  const service = await startQueue();
  const states: boolean[] = [];
  service.addListener('onPlaybackState', ({ isPlaying }) => states.push(isPlaying));
  getPlaylist().report({ playing: false });
  getPlaylist().report({ playing: true });
  expect(states).toEqual([false, true]);
});

it('goes on in a new order from where it is, and keeps the lock screen until then', async () => {
  const service = await startQueue(1);
  const former = getPlaylist();
  former.report({ currentTime: 40 });
  await service.setRepeatMode('all');
  await service.setShuffleEnabled(true);
  expect(getPlaylist()).not.toBe(former);
  expect(getPlaylist()).toMatchObject({ loop: 'all' });
  // Shuffling puts the current track first, so place 0 of the new playlist stands for index 1 of
  // the queue. The others are in random order, hence the sets.
  expect(getPlaylist().sources[0]).toBe('https://x/b');
  expect(new Set(getPlaylist().sources)).toEqual(new Set(former.sources));
  expect(getPlaylist().seekTo).toHaveBeenCalledWith(40);
  expect(former.destroy).not.toHaveBeenCalled();
  getPlaylist().load();
  expect(former.destroy).toHaveBeenCalled();
  expect(await service.getSnapshot()).toMatchObject({ currentIndex: 1, isPlaying: true });
});

describe('after a failure', () => {
  async function failInTheMiddle() {
    const service = await startQueue(1);
    const showError = jest.fn();
    service.addListener('onError', showError);
    // Sets the position to 5000 ms, which a rebuilt playlist must seek to as 5 seconds.
    getPlaylist().report({ currentTime: 5 });
    getPlaylist().fail();
    expect(showError).toHaveBeenCalledTimes(1);
    expect(await service.getSnapshot()).toMatchObject({ isPlaying: false, isBuffering: false });
    return service;
  }

  // Each row gives a name, the act, the expected place and the seeks: skipping builds the new
  // playlist at 0, where no seek is made.
  it.each<[string, (service: PlayerService) => unknown, object, number[]]>([
    ['"play" goes on where it was', (service) => service.play(), { currentIndex: 1 }, [5]],
    ['so does the network, once it is back', comeBackOnline, { currentIndex: 1 }, [5]],
    ['"next" leaves the track', (service) => service.skipToNext(), { currentIndex: 2 }, []],
  ])('%s', async (_, act, place, seeks) => {
    const service = await failInTheMiddle();
    await act(service);
    expect(mockPlaylists).toHaveLength(2);
    expect(getPlaylist().seekTo.mock.calls.flat()).toEqual(seeks);
    getPlaylist().load();
    expect(await service.getSnapshot()).toMatchObject({ ...place, isPlaying: true });
    expect(removeNetworkListener).toHaveBeenCalled();
  });

  it('the network wakes neither who has paused nor who has waited too long', async () => {
    const service = await failInTheMiddle();
    // One hour is beyond the ten minutes of waiting, so the first return of the network only ends
    // the waiting. The real clock is then put back, leaving the pause alone to hold off the
    // second.
    jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 3600_000);
    comeBackOnline();
    jest.restoreAllMocks();
    await service.pause();
    comeBackOnline();
    expect(mockPlaylists).toHaveLength(1);
  });
});

it('lets other apps be heard when it stops', async () => {
  const service = await startQueue();
  await service.stop();
  // Stopping leaves the playlist in the mock's list, so its calls can still be read.
  expect(getPlaylist().pause).toHaveBeenCalled();
  expect(getPlaylist().release).toHaveBeenCalled();
  expect(await service.getSnapshot()).toMatchObject({ mediaIds: [], isPlaying: false });
});
