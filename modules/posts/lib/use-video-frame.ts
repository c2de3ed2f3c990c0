import { useQuery } from '@tanstack/react-query';

import { generateVideoFrames, type VideoFrame } from '@/shared/lib/video-files';

const MAX_WIDTH = 800;
const LATEST_S = 4;

/** A moment early in the film, past its fade-in. */
async function readVideoFrame(url: string): Promise<VideoFrame> {
  const [frame] = await generateVideoFrames(url, {
    times: (duration) => [Math.min(duration * 0.2, LATEST_S)],
    maxWidth: MAX_WIDTH,
  });
  if (!frame) throw new Error('Video frame failed');
  return frame;
}

/** A still picture of a film; null as long as there is none. */
export function useVideoFrame(url: string | null): VideoFrame | null {
  const { data } = useQuery({
    queryKey: ['video-frame', url],
    queryFn: () => readVideoFrame(url!),
    enabled: url !== null,
    staleTime: Infinity,
    retry: false,
    refetchOnReconnect: false,
    structuralSharing: false,
  });
  return data ?? null;
}
