/*
 * Tests the video helpers with the player and the frame reader replaced by mocks, so no film is
 * ever opened.
 */
import { createVideoPlayer } from 'expo-video';

import { readFrames, type VideoFrame } from '@/shared/lib/frame-reader';
import { formatVideoDuration, generateVideoFrames, readVideoMeta } from '@/shared/lib/video-files';

jest.mock('expo-video', () => ({ createVideoPlayer: jest.fn() }));
jest.mock('@/shared/lib/frame-reader', () => ({ readFrames: jest.fn() }));

it.each([
  [0, '0:00'],
  [59.6, '1:00'],
  [3599.5, '1:00:00'],
  [3909, '1:05:09'],
])('writes %d seconds', (seconds, text) => {
  expect(formatVideoDuration(seconds)).toBe(text);
});

// Infinity and NaN fail the check for a finite number; the negative one passes it and is raised to
// 0.
it.each([Infinity, -9223372036854776, NaN])(
  'says nothing of a length that the player reports as %d',
  async (duration) => {
    // Answers while the listener is being added, so the read ends without waiting for its time
    // limit.
    const addListener = (event: string, tell: (loaded: object) => void) => {
      if (event !== 'sourceLoad') return;
      tell({ duration, availableVideoTracks: [{ size: { width: 1920, height: 1080 } }] });
    };
    jest.mocked(createVideoPlayer).mockReturnValue({ addListener, release: jest.fn() } as never);
    expect(await readVideoMeta('file:///streamed.mov')).toMatchObject({ durationSeconds: 0 });
  },
);

it('takes frames without a player, which opens its film in the thread of all requests', async () => {
  const frames = [{ requestedTime: 1 } as VideoFrame];
  jest.mocked(readFrames).mockResolvedValue(frames);
  // The tests above have called this mock, and their calls would count here.
  jest.mocked(createVideoPlayer).mockClear();
  const request = { times: [1], maxWidth: 160 };
  expect(await generateVideoFrames('https://storage/film.mp4', request)).toBe(frames);
  expect(createVideoPlayer).not.toHaveBeenCalled();
});
