/*
 * Runs the preview hook against mocked file readers and a real query client. One group checks that
 * a video's sides are swapped to agree with its frame, the other that a silent storage and a frame
 * that never comes don't hold back the metadata.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import { useVideoPreview } from '@/modules/release-editor/lib/video-preview';
import {
  generateVideoFrames,
  readVideoMeta,
  type VideoFrame,
  type VideoMeta,
} from '@/shared/lib/video-files';

jest.mock('@/shared/lib/video-files', () => ({
  generateVideoFrames: jest.fn(),
  readVideoMeta: jest.fn(),
}));

const client = new QueryClient();
const Queries = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={client}>{children}</QueryClientProvider>
);

const STORED: VideoMeta = { durationSeconds: 3, width: 1920, height: 1080, mimeType: null };

// Both size cases use the same address, and a preview never goes stale: without clearing, the
// second would get the first one's cached answer.
afterEach(() => client.clear());

it.each([
  ['upright', { width: 90, height: 160 }, { width: 1080, height: 1920 }],
  ['lying', { width: 160, height: 90 }, { width: 1920, height: 1080 }],
])('tells the size of an %s video as the viewer sees it', async (_, frame, size) => {
  // The stored sides are 1920×1080 in both cases. Against a 90×160 frame the differences are 840
  // and -70, of opposite signs, so the sides swap; against 160×90 both are positive and they stay.
  jest.mocked(readVideoMeta).mockResolvedValueOnce(STORED);
  jest.mocked(generateVideoFrames).mockResolvedValueOnce([frame as VideoFrame]);
  const { result } = await renderHook(
    () => useVideoPreview({ uri: 'content://clip', sizeBytes: null }),
    { wrapper: Queries },
  );
  await waitFor(() => expect(result.current.meta).toMatchObject(size));
});

it('tells what it knows of a video although the storage never answers, and stops asking', async () => {
  jest.useFakeTimers();
  const never = new Promise<never>(() => {});
  const ask = jest.spyOn(globalThis, 'fetch').mockReturnValueOnce(never);
  jest.mocked(readVideoMeta).mockResolvedValueOnce(STORED);
  jest.mocked(generateVideoFrames).mockReturnValueOnce(never);
  const { result } = await renderHook(
    () => useVideoPreview({ uri: 'https://storage/clip.mov', sizeBytes: null }),
    { wrapper: Queries },
  );
  // 20 seconds goes past the 15-second limit on the frame and on the size, so both end as null.
  await act(() => jest.advanceTimersByTimeAsync(20000));
  expect(result.current).toEqual({
    meta: STORED,
    thumbnail: null,
    sizeBytes: null,
    isPlayable: true,
  });
  // The size request must be cancelled on giving up, or its download could go on in memory.
  expect(ask.mock.lastCall?.[1]?.signal?.aborted).toBe(true);
  jest.useRealTimers();
});
