import {
  type AxisScale,
  type ChartBucket,
  getAxisScale,
  getBucketSize,
  groupIntoBuckets,
  groupIntoWeeks,
  sumBucket,
  toRunningTotals,
} from '@/modules/analytics/lib/chart-arithmetic';
import type { ChartView } from '@/modules/analytics/lib/chart-view-store';
import type { ColoredSeries } from '@/modules/analytics/lib/series-colors';
import { parseCount } from '@/shared/lib/parse-count';

export type ChartLine = ColoredSeries & {
  /** What texts say, bucket by bucket. */
  totals: number[];
  /** What is drawn: a short bucket is drawn as high as a whole one of the same daily values. */
  heights: number[];
};

export type ChartModel = {
  buckets: ChartBucket[];
  lines: ChartLine[];
  /** The first line, which the others go with. */
  main: ChartLine;
  scale: AxisScale;
  peakIndex: number;
  /** The bucket that is selected until somebody touches the chart. */
  firstIndex: number;
};

const POINTS_MAX = 90;

function buildLine(series: ColoredSeries, buckets: ChartBucket[], view: ChartView): ChartLine {
  const values = series.values.map(parseCount);
  const sums = buckets.map((bucket) => sumBucket(values, bucket));
  const totals = view === 'cumulative' ? toRunningTotals(sums) : sums;
  const largestSize = Math.max(1, ...buckets.map(getBucketSize));
  const heights =
    view === 'daily'
      ? totals.map((total, index) => (total * largestSize) / getBucketSize(buckets[index]!))
      : totals;
  return { ...series, totals, heights };
}

/** The highest point of the chart; of equal ones the earliest. */
export const findPeak = (heights: readonly number[]): number =>
  heights.indexOf(Math.max(...heights));

/** Null when there is nothing to draw. */
export function buildChart(
  dayCount: number,
  series: readonly ColoredSeries[],
  view: ChartView,
): ChartModel | null {
  const buckets =
    view === 'weekly' ? groupIntoWeeks(dayCount) : groupIntoBuckets(dayCount, POINTS_MAX);
  const lines = series.map((line) => buildLine(line, buckets, view));
  const [main] = lines;
  const highest = Math.max(0, ...lines.flatMap(({ heights }) => heights));
  if (!main || highest === 0) return null;

  const peakIndex = findPeak(main.heights);
  return {
    buckets,
    lines,
    main,
    scale: getAxisScale(highest),
    peakIndex,
    firstIndex: view === 'cumulative' ? buckets.length - 1 : peakIndex,
  };
}
