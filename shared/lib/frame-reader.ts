import { requireNativeModule, type SharedRef } from 'expo';

/** A still picture, for an image view or the image encoder. Whoever asked for it releases it. */
export type VideoFrame = InstanceType<SharedRef<'image'>> & {
  width: number;
  height: number;
  /** In seconds. */
  requestedTime: number;
};

export type FrameLimits = { maxWidth?: number; maxHeight?: number };

type FrameReader = {
  readFramesAsync: (
    source: string,
    seconds: number[],
    maxWidth: number | null,
    maxHeight: number | null,
  ) => Promise<VideoFrame[]>;
};

/**
 * One frame for each second, in their order; fails where the film has none. The phone's player could do
 * it, too, but opens the film in the thread of all requests.
 */
export const readFrames = async (
  source: string,
  seconds: number[],
  { maxWidth, maxHeight }: FrameLimits,
): Promise<VideoFrame[]> =>
  requireNativeModule<FrameReader>('VuduvuVideoFrames').readFramesAsync(
    source,
    seconds,
    maxWidth ?? null,
    maxHeight ?? null,
  );
