import { sum } from '@/modules/analytics/lib/daily-series';

/** A run of days that is drawn as one point or one bar. Both ends belong to it. */
export type ChartBucket = { startIndex: number; endIndex: number };

export type AxisScale = { max: number; ticks: number[] };

export type StackSegment = { key: string; from: number; to: number };

/** What the parts leave of a total. */
export const REST_SEGMENT_KEY = ' rest';

const WEEK = 7;
const INTERVALS_MAX = 4;

/** The latest bucket is always whole; days that are left over are a shorter one, the oldest. */
function groupFromEnd(dayCount: number, size: number): ChartBucket[] {
  const bucketCount = Math.ceil(dayCount / size);
  return Array.from({ length: bucketCount }, (_, index) => {
    const endIndex = dayCount - 1 - (bucketCount - 1 - index) * size;
    return { startIndex: Math.max(0, endIndex - size + 1), endIndex };
  });
}

export const groupIntoBuckets = (dayCount: number, bucketsMax: number): ChartBucket[] =>
  groupFromEnd(dayCount, Math.max(1, Math.ceil(dayCount / bucketsMax)));

export const groupIntoWeeks = (dayCount: number): ChartBucket[] => groupFromEnd(dayCount, WEEK);

export const getBucketSize = ({ startIndex, endIndex }: ChartBucket): number =>
  endIndex - startIndex + 1;

export const sumBucket = (
  values: readonly number[],
  { startIndex, endIndex }: ChartBucket,
): number => sum(values.slice(startIndex, endIndex + 1));

export function toRunningTotals(sums: readonly number[]): number[] {
  let total = 0;
  return sums.map((value) => (total += value));
}

/** Ticks at round values, in whole steps: nothing here is counted in halves. */
export function getAxisScale(height: number): AxisScale {
  const step = Math.max(height / INTERVALS_MAX, 1);
  const unit = 10 ** Math.floor(Math.log10(step));
  const roundStep = [1, 2, 5, 10].map((factor) => factor * unit).find((round) => round >= step)!;
  const intervals = Math.max(1, Math.ceil(height / roundStep));
  return {
    max: intervals * roundStep,
    ticks: Array.from({ length: intervals + 1 }, (_, index) => index * roundStep),
  };
}

/** The parts one on top of the other, then what they leave of the total. */
export function stackSegments(
  total: number,
  parts: readonly { key: string; value: number }[],
): StackSegment[] {
  let top = 0;
  const segments = parts.map(({ key, value }) => ({ key, from: top, to: (top += value) }));
  return top < total ? [...segments, { key: REST_SEGMENT_KEY, from: top, to: total }] : segments;
}
