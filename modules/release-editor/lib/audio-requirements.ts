/*
 * Holds the limits for outgoing sound and the pure checks built on them. One group guesses a lossy
 * format from a file's name and MIME type; the other tells whether a parsed WAV may go out
 * unchanged and whether its size and length are acceptable.
 */
import type { WavFormat } from '@/modules/release-editor/lib/wav-header';
import { MEGABYTE } from '@/shared/lib/format-megabytes';

/** The one form in which sound goes to the platforms. */
export const AUDIO_REQUIREMENTS = {
  sampleRate: 44100,
  bitsPerSample: 16,
  channelCount: 2,
  maxSizeBytes: 350 * MEGABYTE,
  minDurationSeconds: 1,
  maxDurationSeconds: 3600,
} as const;

const LOSSY_EXTENSIONS = ['mp3', 'm4a', 'aac', 'ogg', 'oga', 'opus', 'wma', 'webm'];

/**
 * Lower case and without the dot: "Song.MP3" gives "mp3". A name without a plain ending of one to
 * ten Latin letters or digits gives an empty string.
 */
export const getFileExtension = (fileName: string): string =>
  /\.([a-z0-9]{1,10})$/.exec(fileName.toLowerCase())?.[1] ?? '';

/** The format whose losses can be heard, or null. */
export function findLossyFormat(fileName: string, mimeType: string | null): string | null {
  const extension = getFileExtension(fileName);
  if (LOSSY_EXTENSIONS.includes(extension)) return extension.toUpperCase();
  // The MIME type counts only when the extension names no lossy format.
  return mimeType === 'audio/mpeg' ? 'MP3' : null;
}

/** Whether a file may go out as it is. */
export const isReadyWav = (format: WavFormat | null): boolean =>
  format !== null &&
  format.isPcm &&
  format.sampleRate === AUDIO_REQUIREMENTS.sampleRate &&
  format.bitsPerSample === AUDIO_REQUIREMENTS.bitsPerSample &&
  format.channelCount === AUDIO_REQUIREMENTS.channelCount;

export function listWavProblems(
  { durationSeconds }: Pick<WavFormat, 'durationSeconds'>,
  sizeBytes: number,
): string[] {
  const { maxSizeBytes, minDurationSeconds, maxDurationSeconds } = AUDIO_REQUIREMENTS;
  // Size is checked first and each check returns at once, so the list holds one problem at most.
  // The limits themselves pass.
  if (sizeBytes > maxSizeBytes) {
    return [`Размер файла превышает 350 МБ (текущий: ${Math.round(sizeBytes / MEGABYTE)} МБ)`];
  }
  if (durationSeconds < minDurationSeconds) return ['Трек короче секунды'];
  return durationSeconds > maxDurationSeconds ? ['Трек длиннее часа'] : [];
}
