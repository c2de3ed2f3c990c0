import type { ChartPoint } from '@/modules/analytics/lib/chart-paths';

export const PLOT_HEIGHT = 176;
export const PLOT_TOP = 12;
/** The halo of the selected point, for which the first point leaves room. */
export const HALO_RADIUS = 9;

const BAR_WIDTH_MAX = 10;
const BAR_SLOT_SHARE = 0.34;

/** Where the buckets of a chart lie: bars in the middle of equal slots, points from edge to edge. */
export type Plot = {
  width: number;
  bucketCount: number;
  isBars: boolean;
  /** The value at the top. */
  max: number;
};

const clampShare = (share: number) => Math.min(Math.max(share, 0), 1);

export const getY = ({ max }: Plot, value: number): number =>
  PLOT_TOP + (1 - value / max) * (PLOT_HEIGHT - PLOT_TOP);

export const getSlotWidth = ({ width, bucketCount }: Plot): number => width / bucketCount;

export const getBarWidth = (plot: Plot): number =>
  Math.min(BAR_WIDTH_MAX, BAR_SLOT_SHARE * getSlotWidth(plot));

export function getX(plot: Plot, index: number): number {
  const { width, bucketCount, isBars } = plot;
  if (isBars) return (index + 0.5) * getSlotWidth(plot);
  if (bucketCount === 1) return width / 2;
  return HALO_RADIUS + (index / (bucketCount - 1)) * (width - HALO_RADIUS);
}

export const listPoints = (plot: Plot, heights: readonly number[]): ChartPoint[] =>
  heights.map((height, index) => ({ x: getX(plot, index), y: getY(plot, height) }));

/** The bucket under a finger; beyond an edge, the one at that edge. */
export function findBucketAt({ width, bucketCount, isBars }: Plot, x: number): number {
  const index = isBars
    ? Math.floor(clampShare(x / width) * bucketCount)
    : Math.round(clampShare((x - HALO_RADIUS) / (width - HALO_RADIUS)) * (bucketCount - 1));
  return Math.min(index, bucketCount - 1);
}
