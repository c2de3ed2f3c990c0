/*
 * Judges a picked video by its name and size, and words what the editor says about its size,
 * length and picture. Only describeVideoProblem decides on a refusal; describeResolutionWarning
 * merely advises. The functions keep no state and share the gigabyte defined here, so the limit
 * and the displayed sizes count in the same unit.
 */
import { MEGABYTE } from '@/shared/lib/format-megabytes';
import { formatVideoDuration, type VideoMeta } from '@/shared/lib/video-files';

/** A video to the whole release, or the clip of one track. */
export type VideoKind = 'album' | 'clip';

const GIGABYTE = 1024 * MEGABYTE;
const VIDEO_MAX_BYTES = 5 * GIGABYTE;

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

/** Why a video may not be uploaded, or null when it may. */
export function describeVideoProblem(
  { name, sizeBytes }: { name: string; sizeBytes: number },
  kind: VideoKind,
): string | null {
  const { extensions, format, size } = RULES[kind];
  // Takes the last dot and what follows, in lower case: "a.b.MOV" gives ".mov". A name without a
  // dot gives an empty string, which no list contains, so it is refused for its format.
  const extension = /\.[^.]*$/.exec(name.toLowerCase())?.[0] ?? '';
  if (!extensions.includes(extension)) return format;
  return sizeBytes > VIDEO_MAX_BYTES ? size : null;
}

export function formatVideoSize(bytes: number): string {
  // The unit is chosen before rounding: 1.5 gigabytes become "1,5 ГБ", while anything below one
  // gigabyte stays in whole megabytes, at least 1.
  return bytes >= GIGABYTE
    ? `${(bytes / GIGABYTE).toFixed(1).replace('.', ',')} ГБ`
    : `${Math.max(1, Math.round(bytes / MEGABYTE))} МБ`;
}

type VideoFacts = { meta: VideoMeta | null; sizeBytes: number | null };

export function describeVideoDetails({ meta, sizeBytes }: VideoFacts): string {
  // Unknown facts leave null or false here, which the filter drops so that no stray separator
  // appears. The size is compared with null because 0 bytes is still a known size.
  const parts = [
    meta && meta.durationSeconds > 0 && formatVideoDuration(meta.durationSeconds),
    meta && meta.width > 0 && `${meta.width}×${meta.height}`,
    sizeBytes !== null && formatVideoSize(sizeBytes),
  ];
  return parts.filter(Boolean).join(' · ');
}

/** What to tell of a picture that the platforms may refuse, or null. */
export function describeResolutionWarning(kind: VideoKind, meta: VideoMeta | null): string | null {
  // Only exactly 1920×1080 passes without a warning; a larger 16:9 picture gets one too. A width
  // of 0 means the size could not be told, so nothing is said.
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
