/*
 * Draws the bar form of the chart. The outlines come from the main line's `heights`; with other
 * series, plain rectangles are stacked from the `totals` and clipped to those outlines, so the
 * pieces take on the shape of the bars. The selected bar and its column are components of their
 * own, which lets them lie in other layers and change without the bars.
 */
import { useId } from 'react';
import { ClipPath, Defs, G, Path } from 'react-native-svg';

import { stackSegments } from '@/modules/analytics/lib/chart-arithmetic';
import type { ChartLine } from '@/modules/analytics/lib/chart-model';
import { buildBarPath, buildRectPath } from '@/modules/analytics/lib/chart-paths';
import {
  getBarWidth,
  getSlotWidth,
  getX,
  getY,
  type Plot,
  PLOT_HEIGHT,
  PLOT_TOP,
} from '@/modules/analytics/lib/chart-plot';
import { usePalette } from '@/shared/theme/appearance';

const COLUMN_RADIUS = 8;
/** How much wider than its bar the column behind the selected one is. */
const COLUMN_SHARE = 2.4;

type BarsProps = { plot: Plot; main: ChartLine; others: readonly ChartLine[] };

type SelectedBarProps = { plot: Plot; main: ChartLine; index: number };

/**
 * Reaches from the height down to the zero line. A bucket without a height counts as 0, so its top
 * and bottom coincide.
 */
const buildBar = (plot: Plot, { heights }: ChartLine, index: number): string =>
  buildBarPath(
    getX(plot, index),
    getY(plot, heights[index] ?? 0),
    getY(plot, 0),
    getBarWidth(plot),
  );

/** The segments of one series in all bars make one path: a phone draws hundreds of them at once. */
function buildSegments(plot: Plot, main: ChartLine, others: readonly ChartLine[]) {
  // A map keeps the order in which keys were first added, and that becomes the order of painting.
  const paths = new Map<string, string>();
  main.totals.forEach((total, index) => {
    const parts = others.map(({ key, totals }) => ({ key, value: totals[index] ?? 0 }));
    for (const { key, from, to } of stackSegments(total, parts)) {
      // Segments without extent are left out, so a series that is empty in all buckets gets no
      // path.
      if (to <= from) continue;
      const segment = buildRectPath(
        getX(plot, index),
        getY(plot, to),
        getY(plot, from),
        getBarWidth(plot),
      );
      // Joined without a separator, which works because each rectangle is a complete path by
      // itself.
      paths.set(key, (paths.get(key) ?? '') + segment);
    }
  });
  return [...paths];
}

/** A bar for each week; with several series, the others stand in the main one's bars. */
export function ChartBars({ plot, main, others }: BarsProps) {
  const { chartBar } = usePalette();
  // An id of its own for each chart, so that two charts on a screen can't refer to each other's
  // clip.
  const barsId = `${useId()}-bars`;
  const bars = main.heights.map((_, index) => buildBar(plot, main, index)).join(' ');

  if (others.length === 0) return <Path d={bars} fill={chartBar} />;
  return (
    <>
      <Defs>
        <ClipPath id={barsId}>
          <Path d={bars} />
        </ClipPath>
      </Defs>
      <G clipPath={`url(#${barsId})`}>
        {buildSegments(plot, main, others).map(([key, path]) => (
          <Path
            key={key}
            d={path}
            fill={others.find((line) => line.key === key)?.color ?? chartBar}
          />
        ))}
      </G>
    </>
  );
}

export function SelectedColumn({ plot, index }: { plot: Plot; index: number }) {
  const { chartGrid } = usePalette();
  // Never wider than the slot, so the column stays off its neighbours: a bar of 10 in a slot of 20
  // gives min(20, 24) = 20, in a slot of 30 it gives 24.
  const width = Math.min(getSlotWidth(plot), COLUMN_SHARE * getBarWidth(plot));
  return (
    <Path
      d={buildBarPath(getX(plot, index), PLOT_TOP, PLOT_HEIGHT, width, COLUMN_RADIUS)}
      fill={chartGrid}
    />
  );
}

/**
 * Paints over the plain bar with exactly the same path, so nothing of it shows at the edges.
 */
export const SelectedBar = ({ plot, main, index }: SelectedBarProps) => (
  <Path d={buildBar(plot, main, index)} fill={main.color} />
);
