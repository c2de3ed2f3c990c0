import { sum } from '@/modules/analytics/lib/daily-series';
import type { ListeningSources } from '@/shared/api/generated/endpoints/advanced-analytics/advanced-analytics';
import { parseCount } from '@/shared/lib/parse-count';

export type SourceGroupRow = {
  key: string;
  label: string;
  /** Whole percent of the period. */
  share: number;
  /** The share in the period before; null where there is nothing to compare with. */
  previousShare: number | null;
};

export type SourceGroupsModel = {
  /** Nobody has listened. */
  isEmpty: boolean;
  rows: SourceGroupRow[];
  note: string | null;
};

/** Where the streams come from, and how a sentence says it. */
export const SOURCE_GROUPS = {
  /** The platform's personal stream, radio and recommendations. */
  algorithm: { label: 'Алгоритм', phrase: 'через алгоритм' },
  /** Playlists and charts. */
  curated: { label: 'Подборки', phrase: 'из подборок' },
  /** Listeners' collections, search and the artist's page. */
  own: { label: 'Свои слушатели', phrase: 'от своих слушателей' },
  other: { label: 'Другое', phrase: 'из других мест' },
} as const;

/** A group that a later version of the server adds is one of the others. */
export const getSourceGroup = (key: string): { label: string; phrase: string } =>
  Object.hasOwn(SOURCE_GROUPS, key)
    ? SOURCE_GROUPS[key as keyof typeof SOURCE_GROUPS]
    : SOURCE_GROUPS.other;

const toShare = (value: number, total: number) => Math.round((value / total) * 100);

/** The named group that most streams come from; of equal ones the first. */
export const findLeadingGroup = (rows: readonly SourceGroupRow[]): SourceGroupRow | null =>
  rows
    .filter(({ key }) => key !== 'other')
    .reduce<SourceGroupRow | null>(
      (leader, row) => (leader && leader.share >= row.share ? leader : row),
      null,
    );

export function buildSourceGroups({
  groups: reported,
  hasPrevious,
}: ListeningSources): SourceGroupsModel {
  const groups = reported.map(({ key, streams, previousStreams }) => ({
    key,
    streams: parseCount(streams),
    previousStreams: parseCount(previousStreams),
  }));
  const total = sum(groups.map(({ streams }) => streams));
  const previousTotal = sum(groups.map(({ previousStreams }) => previousStreams));
  const rows = groups
    .map(({ key, streams, previousStreams }) => ({
      key,
      label: getSourceGroup(key).label,
      share: total === 0 ? 0 : toShare(streams, total),
      previousShare:
        hasPrevious && previousTotal > 0 ? toShare(previousStreams, previousTotal) : null,
    }))
    .filter(({ key, share }) => key !== 'other' || share >= 1);
  const leader = findLeadingGroup(rows);
  return {
    isEmpty: total === 0,
    rows,
    note: leader && leader.share > 0 ? `чаще всего — ${leader.label.toLowerCase()}` : null,
  };
}
