import { createVideoPlayer } from 'expo-video';

import { MEGABYTE } from '@/shared/lib/format-megabytes';
import { type FrameLimits, readFrames, type VideoFrame } from '@/shared/lib/frame-reader';
import { createTurns } from '@/shared/lib/turns';

export type { VideoFrame };

export type VideoMeta = {
  /** 0 when the file doesn't tell, as recordings that were streamed. */
  durationSeconds: number;
  /** Both sides are 0 when the file has no picture. */
  width: number;
  height: number;
  mimeType: string | null;
};

/** For a film that never loads. */
const READ_LIMIT_MS = 15000;

/** Open films fill the memory: in the whole app there is one for frames, and one for facts. */
const takeFrameTurn = createTurns(READ_LIMIT_MS);
const takeMetaTurn = createTurns(READ_LIMIT_MS);

/** Of a film on the network the player loads no more than it must. */
const READ_AHEAD = { maxBufferBytes: 4 * MEGABYTE, preferredForwardBufferDuration: 1 };

export function formatVideoDuration(seconds: number): string {
  const whole = Math.round(seconds);
  const hours = Math.floor(whole / 3600);
  const minutes = String(Math.floor((whole % 3600) / 60));
  const rest = String(whole % 60).padStart(2, '0');
  return hours > 0 ? `${hours}:${minutes.padStart(2, '0')}:${rest}` : `${minutes}:${rest}`;
}

type FrameRequest = FrameLimits & {
  /** The seconds to show; a function picks them by the length of the film. */
  times: number[] | ((durationSeconds: number) => number[]);
};

/** One frame for each second asked for, in their order. */
export const generateVideoFrames = (
  source: string,
  { times, ...limits }: FrameRequest,
): Promise<VideoFrame[]> =>
  takeFrameTurn(async () => {
    const seconds = Array.isArray(times) ? times : times(await readDuration(source));
    return readFrames(source, seconds, limits);
  });

async function readDuration(source: string): Promise<number> {
  const meta = await readVideoMeta(source);
  if (!meta) throw new Error('No video');
  return meta.durationSeconds;
}

/** Null for a video that this device can't read. */
export const readVideoMeta = (source: string): Promise<VideoMeta | null> =>
  takeMetaTurn(() => readMeta(source));

function readMeta(source: string): Promise<VideoMeta | null> {
  const player = createVideoPlayer(source);
  player.bufferOptions = READ_AHEAD;
  return new Promise<VideoMeta | null>((resolve) => {
    const timer = setTimeout(() => settle(null), READ_LIMIT_MS);
    const settle = (meta: VideoMeta | null) => {
      clearTimeout(timer);
      resolve(meta);
    };
    player.addListener('sourceLoad', ({ duration, availableVideoTracks: [track] }) =>
      settle({
        // An unknown one is endless in the browser, and far below zero on the phone.
        durationSeconds: Number.isFinite(duration) ? Math.max(0, duration) : 0,
        width: track?.size.width ?? 0,
        height: track?.size.height ?? 0,
        mimeType: track?.mimeType ?? null,
      }),
    );
    player.addListener('statusChange', ({ status }) => {
      if (status === 'error') settle(null);
    });
  }).finally(() => player.release());
}
