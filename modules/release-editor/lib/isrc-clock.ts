/** Where the listening preview of a track starts unless its artist says otherwise, in seconds. */
export const DEFAULT_PREVIEW_START = 20;

/**
 * Twelve characters without separators, in capitals: test only what `normalizeIsrc` returns.
 */
const ISRC = /^[A-Z]{2}[A-Z0-9]{3}\d{7}$/;

export const normalizeIsrc = (text: string): string =>
  text.replace(/[^A-Za-z0-9]/g, '').toUpperCase();

export function isIsrcValidOrEmpty(text: string): boolean {
  const isrc = normalizeIsrc(text);
  return isrc === '' || ISRC.test(isrc);
}

/**
 * Minutes run on past an hour, so 3600 gives `60:00`, and fractions are cut: 125.7 gives `2:05`.
 */
export const formatClock = (seconds: number): string =>
  `${Math.floor(seconds / 60)}:${String(Math.floor(seconds % 60)).padStart(2, '0')}`;

/** Seconds from "1:05", "1.05", "1,05" or "65". */
export function parseClock(text: string): number | null {
  // Only the first separator is replaced, so `1.2.3` becomes `1:2.3` and matches neither pattern.
  const clock = text.trim().replace(/[.,]/, ':');
  const [, minutes, seconds] = /^(\d{1,2}):(\d{1,2})$/.exec(clock) ?? [];
  if (minutes && seconds) {
    // `1:5` means 65 seconds, not 1:50.
    return Number(seconds) < 60 ? Number(minutes) * 60 + Number(seconds) : null;
  }
  return /^\d{1,4}$/.test(clock) ? Number(clock) : null;
}

/**
 * `parseClock` takes at most two digits of minutes, so `100:00` could not be read back.
 */
const READABLE_MINUTES = 100;

/** Written so that `parseClock` reads it again: late in a long mix, in seconds alone. */
export const formatPreviewStart = (seconds: number): string =>
  seconds < READABLE_MINUTES * 60 ? formatClock(seconds) : String(Math.floor(seconds));

/**
 * A start at zero fits any track, and so does any start while the duration is unknown or zero. The
 * duration is cut to whole seconds, to agree with the clock shown in the message.
 */
export const previewStartFits = (startSeconds: number, durationSeconds: number | null): boolean =>
  startSeconds === 0 || !durationSeconds || startSeconds < Math.floor(durationSeconds);

export function describePreviewStartProblem(
  text: string,
  durationSeconds: number | null,
): string | null {
  // Unreadable text is reported even when the duration is unknown; an empty field counts as
  // unreadable.
  const start = parseClock(text);
  if (start === null) {
    return 'Не получилось прочитать время. Напишите его так: 0:20 или 1:05';
  }
  return durationSeconds === null || previewStartFits(start, durationSeconds)
    ? null
    : `Трек длится ${formatClock(durationSeconds)}, отрывок должен начаться раньше`;
}
