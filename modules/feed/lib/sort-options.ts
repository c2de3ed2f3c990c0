/**
 * Names the orders a feed can be read in and pairs them with their labels; the community has the
 * ecosystem's orders with one of its own put first.
 */
export type EcosystemSort = 'recent' | 'popular' | 'trending';
export type CommunitySort = 'recommended' | EcosystemSort;

export type SortOption<Sort extends string = string> = { value: Sort; label: string };

export const ECOSYSTEM_SORT_OPTIONS: readonly SortOption<EcosystemSort>[] = [
  { value: 'recent', label: 'Новые' },
  { value: 'popular', label: 'Популярные' },
  { value: 'trending', label: 'Трендовые' },
];

export const COMMUNITY_SORT_OPTIONS: readonly SortOption<CommunitySort>[] = [
  { value: 'recommended', label: 'Для вас' },
  ...ECOSYSTEM_SORT_OPTIONS,
];
