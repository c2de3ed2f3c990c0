import { formatClock } from '@/modules/release-editor/lib/isrc-clock';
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

type TrackWork = { hasErrors: boolean; isClipUploading: boolean };

/** The one line that a collapsed track says of itself. */
export function getTrackStatus(
  track: TrackEntry,
  { hasErrors, isClipUploading }: TrackWork,
): TrackStatus {
  if (hasErrors) return { text: 'Есть ошибки в полях', tone: 'danger' };

  const missing = listMissingTrackParts(track, { isClipUploading });
  if (missing.length > 0) {
    const rest = missing.length > NAMED_COUNT ? ` +${missing.length - NAMED_COUNT}` : '';
    const named = missing.slice(0, NAMED_COUNT).join(', ');
    return { text: `Не хватает: ${named}${rest}`, tone: 'missing' };
  }
  return {
    text: track.durationSeconds ? formatClock(track.durationSeconds) : 'Готов',
    tone: 'ready',
  };
}
