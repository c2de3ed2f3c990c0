import type { SearchGroup, SearchHit } from '@/modules/search/lib/search-hits';

/** How much of each group is shown among the others. */
const SHORTENED_LENGTH = 4;

export type SearchRow =
  | { kind: 'title' | 'more'; key: string; group: SearchGroup }
  | { kind: 'hit'; key: string; hit: SearchHit };

const toHitRow = (hit: SearchHit): SearchRow => ({ kind: 'hit', key: hit.id, hit });

/** One group in full, or the beginning of each. */
export const listSearchRows = (
  groups: readonly SearchGroup[],
  open: SearchGroup | undefined,
): SearchRow[] =>
  open
    ? open.hits.map(toHitRow)
    : groups.flatMap((group): SearchRow[] => [
        { kind: 'title', key: group.key, group },
        ...group.hits.slice(0, SHORTENED_LENGTH).map(toHitRow),
        ...(group.hits.length > SHORTENED_LENGTH
          ? [{ kind: 'more' as const, key: group.key, group }]
          : []),
      ]);
