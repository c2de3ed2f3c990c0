import { File } from 'expo-file-system';
import { createVideoPlayer, type VideoThumbnail } from 'expo-video';

import { MEGABYTE } from '@/shared/lib/format-megabytes';
import { pickDocuments } from '@/shared/lib/pick-documents';

/** A video to the whole release, or the clip of one track. */
export type VideoKind = 'album' | 'clip';

export type PickedVideo = {
  /** The user's own file, where it lies. */
  file: File;
  name: string;
  sizeBytes: number;
};

export type VideoMeta = {
  /** 0 when the file doesn't tell, as recordings that were streamed. */
  durationSeconds: number;
  /** Both sides are 0 when the file has no picture. */
  width: number;
  height: number;
  mimeType: string | null;
};

/** A still picture, for an image view or the image encoder. Whoever asked for it releases it. */
export type VideoFrame = VideoThumbnail;

const GIGABYTE = 1024 * MEGABYTE;
const VIDEO_MAX_BYTES = 5 * GIGABYTE;
const META_LIMIT_MS = 15000;

const RULES: Record<VideoKind, { extensions: string[]; format: string; size: string }> = {
  album: {
    extensions: ['.mov'],
    format: 'Видео к релизу принимается только в формате .mov',
    size: 'Видео больше 5 ГБ',
  },
  clip: {
    extensions: ['.mov', '.mp4', '.avi'],
    format: 'Клип принимается в форматах .mov, .mp4 и .avi',
    size: 'Клип больше 5 ГБ',
  },
};

/** Null when the user chose nothing. */
export async function pickVideoFile(): Promise<PickedVideo | null> {
  const [picked] = await pickDocuments({ type: 'video/*' }, 1);
  if (!picked) return null;
  const file = new File(picked.uri);
  return { file, name: picked.name, sizeBytes: picked.size ?? file.size };
}

/** Why a video may not be uploaded, or null when it may. */
export function describeVideoProblem(
  { name, sizeBytes }: Pick<PickedVideo, 'name' | 'sizeBytes'>,
  kind: VideoKind,
): string | null {
  const { extensions, format, size } = RULES[kind];
  const extension = /\.[^.]*$/.exec(name.toLowerCase())?.[0] ?? '';
  if (!extensions.includes(extension)) return format;
  return sizeBytes > VIDEO_MAX_BYTES ? size : null;
}

export function formatVideoSize(bytes: number): string {
  return bytes >= GIGABYTE
    ? `${(bytes / GIGABYTE).toFixed(1).replace('.', ',')} ГБ`
    : `${Math.max(1, Math.round(bytes / MEGABYTE))} МБ`;
}

export function formatVideoDuration(seconds: number): string {
  const whole = Math.round(seconds);
  const hours = Math.floor(whole / 3600);
  const minutes = String(Math.floor((whole % 3600) / 60));
  const rest = String(whole % 60).padStart(2, '0');
  return hours > 0 ? `${hours}:${minutes.padStart(2, '0')}:${rest}` : `${minutes}:${rest}`;
}

type VideoFacts = { meta: VideoMeta | null; sizeBytes: number | null };

export function describeVideoDetails({ meta, sizeBytes }: VideoFacts): string {
  const parts = [
    meta && meta.durationSeconds > 0 && formatVideoDuration(meta.durationSeconds),
    meta && meta.width > 0 && `${meta.width}×${meta.height}`,
    sizeBytes !== null && formatVideoSize(sizeBytes),
  ];
  return parts.filter(Boolean).join(' · ');
}

/** What to tell of a picture that the platforms may refuse, or null. */
export function describeResolutionWarning(kind: VideoKind, meta: VideoMeta | null): string | null {
  if (!meta || meta.width === 0 || (meta.width === 1920 && meta.height === 1080)) return null;
  const isVertical = meta.height > meta.width;
  const size = `${meta.width}×${meta.height}`;
  if (kind === 'clip') {
    return isVertical
      ? `Клип вертикальный, ${size}. Площадки принимают горизонтальные клипы 1920×1080, такой могут не принять`
      : `Клип ${size}. Площадки принимают клипы 1920×1080, такой могут не принять`;
  }
  return isVertical
    ? `Видео вертикальное, ${size}. Площадки принимают горизонтальные видео 1920×1080, такое могут не принять`
    : `Видео ${size}. Площадки принимают видео 1920×1080, такое могут не принять`;
}

type FrameRequest = { times: number[]; maxWidth?: number; maxHeight?: number };

/** One frame for each second asked for, in their order. */
export async function generateVideoFrames(
  source: string,
  { times, ...limits }: FrameRequest,
): Promise<VideoFrame[]> {
  const player = createVideoPlayer(source);
  try {
    return await player.generateThumbnailsAsync(times, limits);
  } finally {
    player.release();
  }
}

/** Null for a video that this device can't read. */
export function readVideoMeta(source: string): Promise<VideoMeta | null> {
  const player = createVideoPlayer(source);
  return new Promise<VideoMeta | null>((resolve) => {
    const timer = setTimeout(() => settle(null), META_LIMIT_MS);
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
