/*
 * Turns a track and the work running on it into a single line of text with a tone, and maps each
 * tone to a theme colour. The first match wins: audio under way or failed, then field errors, then
 * missing parts, then ready. Later checks are not reached once an earlier one has spoken, so
 * reordering them changes what the user sees.
 */
import { toPercent } from '@/modules/release-editor/lib/audio-describe';
import { formatClock } from '@/modules/release-editor/lib/isrc-clock';
import type { TrackAudioAttempt } from '@/modules/release-editor/lib/track-audio-store';
import { listMissingTrackParts, type TrackEntry } from '@/modules/release-editor/lib/track-form';
import type { ColorRole } from '@/shared/theme/color-role';

export type TrackStatus = { text: string; tone: keyof typeof TRACK_STATUS_COLORS };

export const TRACK_STATUS_COLORS = {
  progress: 'contentMuted',
  danger: 'danger',
  missing: 'composerFaint',
  ready: 'handwriting',
} satisfies Record<string, ColorRole>;

/** How many missing parts are named. */
const NAMED_COUNT = 2;

type TrackWork = {
  audioAttempt: Pick<TrackAudioAttempt, 'stage' | 'progress'> | null;
  hasErrors: boolean;
  isClipUploading: boolean;
};

function getAudioStatus({ stage, progress }: NonNullable<TrackWork['audioAttempt']>) {
  // Partial on purpose: a stage without an entry, such as "rejected", gives undefined, and the
  // caller goes on to the other checks.
  const STATUSES: Partial<Record<typeof stage, TrackStatus>> = {
    reading: { text: 'Проверяем аудио…', tone: 'progress' },
    converting: { text: 'Переводим в WAV…', tone: 'progress' },
    uploading: { text: `Загрузка ${toPercent(progress)}%`, tone: 'progress' },
    checking: { text: `Загрузка ${toPercent(progress)}%`, tone: 'progress' },
    failed: { text: 'Аудио не загрузилось', tone: 'danger' },
  };
  return STATUSES[stage];
}

/** The one line that a collapsed track says of itself. */
export function getTrackStatus(
  track: TrackEntry,
  { audioAttempt, hasErrors, isClipUploading }: TrackWork,
): TrackStatus {
  const audioStatus = audioAttempt && getAudioStatus(audioAttempt);
  if (audioStatus) return audioStatus;
  if (hasErrors) return { text: 'Есть ошибки в полях', tone: 'danger' };

  const missing = listMissingTrackParts(track, { isClipUploading });
  if (missing.length > 0) {
    // With four parts missing, two are named and the rest becomes " +2"; with exactly two there is
    // no suffix.
    const rest = missing.length > NAMED_COUNT ? ` +${missing.length - NAMED_COUNT}` : '';
    const named = missing.slice(0, NAMED_COUNT).join(', ');
    return { text: `Не хватает: ${named}${rest}`, tone: 'missing' };
  }
  // A duration of 0 counts as unknown, so the text is "Готов" instead of a clock reading.
  return {
    text: track.durationSeconds ? formatClock(track.durationSeconds) : 'Готов',
    tone: 'ready',
  };
}
