/*
 * Drives the preview hook with fake players whose status reports are sent by hand, so no sound or
 * clock is involved. Each case queues a player, calls `play`, then reports statuses in the order a
 * device might give them. The first loaded report only triggers the seek; later ones decide
 * whether the excerpt goes on. The coordination between previews isn't mocked, which lets the
 * cases check that one preview stops another.
 */
import { act, renderHook } from '@testing-library/react-native';
import { type AudioPlayer, type AudioStatus, createAudioPlayer } from 'expo-audio';

import { stopActivePreview } from '@/modules/player/lib/preview-coordination';
import { usePreviewPlayback } from '@/modules/release-editor/lib/preview-playback';

// The bare mock returns undefined, so a player must be queued with `expectPlayer` before each
// `play`.
jest.mock('expo-audio', () => ({ createAudioPlayer: jest.fn() }));

/** The next player that is opened, and what it reports. */
function expectPlayer() {
  let report: (status: Partial<AudioStatus>) => void = () => undefined;
  const player = {
    // Subscribing swaps the empty `report` for the hook's own listener.
    addListener: (_event: string, listener: typeof report) => (report = listener),
    seekTo: jest.fn(async () => undefined),
    play: jest.fn(),
    pause: jest.fn(),
    release: jest.fn(),
  };
  // Queued for one call only: several players are handed out in the order they were prepared.
  jest.mocked(createAudioPlayer).mockReturnValueOnce(player as unknown as AudioPlayer);
  return {
    ...player,
    // Reports count as loaded by default, because unloaded ones are ignored. The async `act` lets
    // the seek and the state changes settle.
    report: (status: Partial<AudioStatus>) =>
      act(async () => report({ isLoaded: true, ...status })),
  };
}

const render = async (isWholeTrack?: boolean) =>
  (await renderHook(() => usePreviewPlayback('file:///song.wav', { isWholeTrack }))).result;

it.each([
  [false, true],
  [true, false],
])('plays 15 seconds, or the whole track (%s)', async (isWholeTrack, hasEnded) => {
  // With a start at 5 the excerpt ends at 5 + 15 = 20: a report of 19.9 plays on, one of 20 stops
  // it unless the whole track was asked for.
  const preview = await render(isWholeTrack);
  const player = expectPlayer();
  await act(async () => preview.current.play(5));
  await player.report({ currentTime: 0 });
  expect(player.seekTo).toHaveBeenCalledWith(5);

  await player.report({ currentTime: 19.9 });
  expect(preview.current.isPlaying).toBe(true);
  await player.report({ currentTime: 20 });
  expect(preview.current.isPlaying).toBe(!hasEnded);
  expect(player.release).toHaveBeenCalledTimes(hasEnded ? 1 : 0);
  // For the whole track this is the actual end; for the excerpt it must change nothing.
  await act(async () => stopActivePreview());
  expect(preview.current.isPlaying).toBe(false);
});

it('gives way to another preview, and hears no more of its own old player', async () => {
  const [first, second] = [await render(), await render()];
  const [old, next] = [expectPlayer(), expectPlayer()];
  await act(async () => first.current.play(0));
  await act(async () => second.current.play(0));
  expect([first.current.isPlaying, second.current.isPlaying]).toEqual([false, true]);

  // The old excerpt is already over, so its late error must not mark the first hook as failed.
  await old.report({ error: 'Gone' });
  expect(first.current.isFailed).toBe(false);
  await next.report({ error: 'Unreadable' });
  expect(second.current).toMatchObject({ isPlaying: false, isFailed: true });
});

it('ends when the system silences it, not while it waits for the network', async () => {
  const preview = await render();
  const player = expectPlayer();
  await act(async () => preview.current.play(0));
  // This report starts the seek, and the next is silent before any sound was heard, so neither
  // ends the excerpt. Only silence after `playing: true`, and without buffering, does.
  await player.report({ playing: false });
  await player.report({ playing: false });
  await player.report({ playing: true });
  await player.report({ playing: false, isBuffering: true });
  expect(preview.current.isPlaying).toBe(true);
  await player.report({ playing: false });
  expect(preview.current.isPlaying).toBe(false);
});

it('forgets a failure as soon as there is another sound', async () => {
  const { result, rerender } = await renderHook((song: string) => usePreviewPlayback(song), {
    initialProps: 'file:///song.wav',
  });
  const player = expectPlayer();
  await act(async () => result.current.play(0));
  await player.report({ error: 'Unreadable' });
  expect(result.current.isFailed).toBe(true);
  // Going away and back matters: a failure that was merely hidden for the other sound would show
  // again on return.
  await rerender('file:///other.wav');
  await rerender('file:///song.wav');
  expect(result.current.isFailed).toBe(false);
});
