/*
 * Prepares what is shown about tracks: the labelled details of one track and a caption for a whole
 * list. Details are first gathered with their gaps and then filtered, so each source may return
 * null, undefined or an empty string for what it lacks. The caption is computed separately and
 * needs nothing but the lengths.
 */
import { formatSeconds } from '@/modules/releases/lib/release-format';
import type { ReleaseTrack } from '@/shared/api/generated/endpoints/release/release-records';
import { pluralizeRu } from '@/shared/lib/plural-ru';

export type TrackDetail = { label: string; value: string };

/**
 * Each entry is either its label or a falsy value that the filter removes. Profanity and the
 * explicit flag share one label, so a track with both shows it once. With no marks the result is
 * an empty string, which makes `getTrackDetails` drop the row.
 */
function describeMarks(track: ReleaseTrack): string {
  const marks = [
    (track.hasProfanity || track.isExplicit) && 'Ненормативная лексика',
    track.isDrugReference && 'Упоминание наркотиков',
    track.isLive && 'Концертная запись',
    track.isCover && 'Кавер-версия',
    track.isRemix && 'Ремикс',
    track.isInstrumental && 'Инструментал',
  ];
  return marks.filter(Boolean).join(', ');
}

/** Credits, code and marks of a track; what it lacks is left out. */
export function getTrackDetails(track: ReleaseTrack): TrackDetail[] {
  // The order here is the order on the screen. Trimming turns a field of mere spaces into an empty
  // string, so it is left out as well. A preview that starts at 0 stays, because `formatSeconds`
  // gives '0:00', which is truthy; 75 gives '1:15'.
  const details = [
    { label: 'Автор слов', value: track.author?.trim() },
    { label: 'Автор музыки', value: track.composer?.trim() },
    { label: 'Вокалист', value: track.vocalist?.trim() },
    { label: 'Продюсер', value: track.producer?.trim() },
    { label: 'Ремиксер', value: track.remixer?.trim() },
    { label: 'ISRC', value: track.isrc?.trim() },
    { label: 'Начало отрывка', value: formatSeconds(track.previewStartSec) },
    { label: 'Отметки', value: describeMarks(track) },
  ];
  // The type guard tells the compiler what the filter ensures, that `value` is a non-empty string.
  return details.filter((detail): detail is TrackDetail => Boolean(detail.value));
}

/** How many tracks and, when every length is known, how many minutes. */
export function describeTracks(
  tracks: readonly Pick<ReleaseTrack, 'durationSeconds'>[],
): string | undefined {
  if (tracks.length === 0) return undefined;
  const count = pluralizeRu(tracks.length, ['трек', 'трека', 'треков']);
  const durations = tracks.map(({ durationSeconds }) => durationSeconds);
  // One unknown length would make the total too small, so the caption then keeps the count alone.
  if (durations.includes(null)) return count;
  // Nulls have already returned above. `?? 0` is there because `includes` doesn't narrow the
  // element type.
  const seconds = durations.reduce<number>((sum, duration) => sum + (duration ?? 0), 0);
  // Seconds are summed before rounding, so the error doesn't grow with the number of tracks. The
  // lower bound of 1 keeps a very short release from showing 0 minutes.
  return `${count}, ${Math.max(1, Math.round(seconds / 60))} мин`;
}
