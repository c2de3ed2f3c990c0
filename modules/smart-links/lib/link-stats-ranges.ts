/*
 * Offers the periods for a link's statistics in order of length, with a label and a note for each.
 */
import type { LinkStatsRange } from '@/modules/smart-links/lib/smart-links-api';

export type LinkStatsRangeOption = { id: LinkStatsRange; label: string; note: string };

export const LINK_STATS_RANGES: readonly LinkStatsRangeOption[] = [
  { id: '7d', label: '7 дней', note: 'за 7 дней' },
  { id: '30d', label: '30 дней', note: 'за 30 дней' },
  { id: '90d', label: '90 дней', note: 'за 90 дней' },
];
