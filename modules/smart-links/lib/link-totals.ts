/*
 * Makes a full set of numbers out of totals that may have gaps.
 */
import type { SmartLinkAnalytics } from '@/modules/smart-links/lib/smart-links-api';
import { parseCount } from '@/shared/lib/parse-count';

/**
 * Taken from the API type, so a required figure added there won't compile until readTotals fills
 * it.
 */
type Totals = SmartLinkAnalytics['totals'];

/** A figure that the service leaves out counts as none. */
export const readTotals = (totals: Partial<Totals>): Totals => ({
  views: parseCount(totals.views),
  uniqueViews: parseCount(totals.uniqueViews),
  clicks: parseCount(totals.clicks),
  ctr: parseCount(totals.ctr),
  allTimeViews: parseCount(totals.allTimeViews),
  allTimeClicks: parseCount(totals.allTimeClicks),
});
