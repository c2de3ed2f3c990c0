import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import { useVideoPreview } from '@/modules/release-editor/lib/video-preview';
import { generateVideoFrames, readVideoMeta, type VideoFrame } from '@/shared/lib/video-files';

jest.mock('@/shared/lib/video-files', () => ({
  generateVideoFrames: jest.fn(),
  readVideoMeta: jest.fn(),
}));

const client = new QueryClient();
const Queries = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={client}>{children}</QueryClientProvider>
);

afterEach(() => client.clear());

it.each([
  ['upright', { width: 90, height: 160 }, { width: 1080, height: 1920 }],
  ['lying', { width: 160, height: 90 }, { width: 1920, height: 1080 }],
])('tells the size of an %s video as the viewer sees it', async (_, frame, size) => {
  const stored = { durationSeconds: 3, width: 1920, height: 1080, mimeType: null };
  jest.mocked(readVideoMeta).mockResolvedValueOnce(stored);
  jest.mocked(generateVideoFrames).mockResolvedValueOnce([frame as VideoFrame]);
  const { result } = await renderHook(
    () => useVideoPreview({ uri: 'content://clip', sizeBytes: null }),
    { wrapper: Queries },
  );
  await waitFor(() => expect(result.current.meta).toMatchObject(size));
});
