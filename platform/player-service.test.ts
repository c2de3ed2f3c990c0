import { PlayerService } from '@/platform/player-service';

/** The phone's audio player as far as the service sees it. */
const mockPlayer = {
  currentStatus: { playbackState: 'idle', playing: false, currentTime: 0, duration: 0 },
  report: () => {},
  addListener: (_: string, listener: () => void) => {
    mockPlayer.report = listener;
  },
  replace: jest.fn(() => {
    mockPlayer.currentStatus = {
      ...mockPlayer.currentStatus,
      playbackState: 'buffering',
      currentTime: 0,
    };
  }),
  play: jest.fn(),
  pause: jest.fn(),
  seekTo: jest.fn(async () => {}),
  setActiveForLockScreen: jest.fn(),
  updateLockScreenMetadata: jest.fn(),
  remove: jest.fn(),
  release: jest.fn(),
};

jest.mock('expo-audio', () => ({
  createAudioPlayer: () => mockPlayer,
  setAudioModeAsync: async () => {},
}));

function hear(status: Partial<typeof mockPlayer.currentStatus>) {
  mockPlayer.currentStatus = { ...mockPlayer.currentStatus, ...status };
  mockPlayer.report();
}

const SOUNDING = { playbackState: 'ready', playing: true, currentTime: 5, duration: 100 };

const items = ['a', 'b', 'c'].map((id) => ({ id, url: `https://x/${id}`, title: id, artist: '' }));

async function startQueue(index = 0) {
  const service = new PlayerService();
  await service.setQueue(items, index, 0, true, null);
  hear(SOUNDING);
  return service;
}

beforeEach(() => jest.clearAllMocks());

it('goes on by itself, once for each end, and stops after the last track', async () => {
  const service = await startQueue();
  hear({ playbackState: 'ended', playing: false });
  // A report from before the next track arrives late.
  mockPlayer.report();
  expect(await service.getSnapshot()).toMatchObject({ currentIndex: 1, isPlaying: true });

  hear(SOUNDING);
  hear({ playbackState: 'ended', playing: false });
  hear(SOUNDING);
  hear({ playbackState: 'ended', playing: false });
  const end = { currentIndex: 2, isPlaying: false, hasEnded: true, hasNext: false };
  expect(await service.getSnapshot()).toMatchObject(end);

  await service.play();
  expect(mockPlayer.seekTo).toHaveBeenLastCalledWith(0);
});

it('repeats one track, which "next" still leaves', async () => {
  const service = await startQueue();
  await service.setRepeatMode('one');
  hear({ playbackState: 'ended', playing: false });
  expect(await service.getSnapshot()).toMatchObject({ currentIndex: 0, isPlaying: true });
  await service.skipToNext();
  expect(await service.getSnapshot()).toMatchObject({ currentIndex: 1 });
});

it('follows a pause from the lock screen', async () => {
  const service = await startQueue();
  const states: boolean[] = [];
  service.addListener('onPlaybackState', ({ isPlaying }) => states.push(isPlaying));
  hear({ playing: false });
  hear({ playing: true });
  expect(states).toEqual([false, true]);
});

it('tells which track starts, but not of one that goes on from its middle', async () => {
  const service = new PlayerService();
  const starts: number[] = [];
  service.addListener('onTrackChange', ({ index }) => starts.push(index));
  await service.setQueue(items, 1, 0, true, null);
  await service.setQueue(items, 2, 5000, true, null);
  await service.skipToPrevious();
  expect(starts).toEqual([1, 1]);
});

it('keeps other apps silent while it loads, and lets them be heard when it stops', async () => {
  const service = await startQueue();
  mockPlayer.play.mockClear();
  hear({ playbackState: 'buffering' });
  hear({});
  expect(mockPlayer.play).toHaveBeenCalledTimes(1);
  await service.stop();
  expect(mockPlayer.pause).toHaveBeenCalled();
});

it('tells of a failure and loads the track again at the next press, where it was', async () => {
  const service = await startQueue(1);
  const showError = jest.fn();
  service.addListener('onError', showError);
  hear({ playbackState: 'idle', playing: false });
  hear({});
  expect(showError).toHaveBeenCalledTimes(1);
  expect(await service.getSnapshot()).toMatchObject({ isPlaying: false, isBuffering: false });

  await service.play();
  expect(mockPlayer.replace).toHaveBeenLastCalledWith({ uri: 'https://x/b' });
  expect(mockPlayer.seekTo).toHaveBeenLastCalledWith(5);
  expect(await service.getSnapshot()).toMatchObject({ isPlaying: false, isBuffering: true });

  hear({ playbackState: 'idle' });
  await service.skipToNext();
  expect(await service.getSnapshot()).toMatchObject({ currentIndex: 2, isBuffering: true });
});
