/*
 * Sums up a release in one line from its type label, year and tracks; parts that come out empty
 * are dropped before joining, so no stray separator is left.
 */
import { getReleaseTypeLabel } from '@/modules/releases/lib/release-type-label';
import { type PluralForms, pluralizeRu } from '@/shared/lib/plural-ru';

const TRACKS: PluralForms = ['трек', 'трека', 'треков'];

type SummedRelease = {
  type: string | number | null | undefined;
  /** Begins with the year. */
  releaseDate: string | null | undefined;
  tracks: readonly { durationSeconds?: number | null }[];
};

function describeTracks(tracks: SummedRelease['tracks']): string | null {
  if (tracks.length === 0) return null;
  const seconds = tracks.reduce((sum, { durationSeconds }) => sum + (durationSeconds ?? 0), 0);
  // Unknown durations count as zero. 185 seconds round to 3 minutes; a total under 30 seconds
  // rounds to 0 and is left out.
  const minutes = Math.round(seconds / 60);
  return pluralizeRu(tracks.length, TRACKS) + (minutes > 0 ? `, ${minutes} мин.` : '');
}

/** "Сингл · 2024 · 1 трек, 3 мин.", of which each part may be missing. */
export const describeReleaseSummary = ({ type, releaseDate, tracks }: SummedRelease): string =>
  [getReleaseTypeLabel(type), releaseDate?.slice(0, 4), describeTracks(tracks)]
    .filter(Boolean)
    .join(' · ');
