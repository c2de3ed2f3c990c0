/*
 * Draws the line form of the chart: the series, the guide behind them and the points of the
 * selected bucket. The guide and the points take their x from the same `getX` as each other, so
 * they stand on one vertical. SVG paints in the order of the elements, which is why the main
 * series follows the others here.
 */
import { useId } from 'react';
import { Circle, Defs, Line, LinearGradient, Path, Stop } from 'react-native-svg';

import type { ChartLine } from '@/modules/analytics/lib/chart-model';
import { buildAreaPath, buildSmoothPath } from '@/modules/analytics/lib/chart-paths';
import {
  getX,
  getY,
  HALO_RADIUS,
  listPoints,
  type Plot,
  PLOT_HEIGHT,
  PLOT_TOP,
} from '@/modules/analytics/lib/chart-plot';
import { toSeriesColor } from '@/modules/analytics/lib/series-colors';
import { usePalette } from '@/shared/theme/appearance';

type LinesProps = { plot: Plot; main: ChartLine; others: readonly ChartLine[] };

type SelectedProps = LinesProps & { index: number };

/** Every series as a smooth line, the main one over its shaded area. */
export function ChartLines({ plot, main, others }: LinesProps) {
  // Gradients are found by id, so each chart needs its own; with a shared one, a chart could be
  // shaded in another's colour.
  const shadeId = `${useId()}-shade`;
  // Used for both the shaded area and the main line, so the edge of the shade starts from the same
  // points as the line. The shade fades from an opacity of 0.2 at the top of the area to 0 at its
  // bottom.
  const points = listPoints(plot, main.heights);
  return (
    <>
      <Defs>
        <LinearGradient id={shadeId} x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor={main.color} stopOpacity={0.2} />
          <Stop offset="1" stopColor={main.color} stopOpacity={0} />
        </LinearGradient>
      </Defs>
      <Path d={buildAreaPath(points, getY(plot, 0))} fill={`url(#${shadeId})`} />
      {others.map(({ key, color, heights }) => (
        <Path
          key={key}
          d={buildSmoothPath(listPoints(plot, heights))}
          fill="none"
          stroke={color}
          strokeOpacity={0.9}
          strokeWidth={1.5}
          strokeLinecap="round"
        />
      ))}
      <Path
        d={buildSmoothPath(points)}
        fill="none"
        stroke={main.color}
        strokeWidth={2}
        strokeLinecap="round"
      />
    </>
  );
}

export function SelectedGuide({ plot, index }: { plot: Plot; index: number }) {
  const { chartGuide } = usePalette();
  const x = getX(plot, index);
  return (
    <Line
      x1={x}
      x2={x}
      y1={PLOT_TOP}
      y2={PLOT_HEIGHT}
      stroke={chartGuide}
      strokeWidth={1}
      strokeDasharray="3 4"
    />
  );
}

export function SelectedPoints({ plot, main, others, index }: SelectedProps) {
  // The colour rings the points of the other series, which sets them off from lines passing
  // beneath. The main point is the reverse: filled with this colour, ringed in its own and laid
  // over a halo.
  const { canvas } = usePalette();
  const x = getX(plot, index);
  // Reads the same `heights` as the lines, so a point sits on its line. Where a series has no
  // value at `index`, the point goes to the zero line.
  const getPointY = ({ heights }: ChartLine) => getY(plot, heights[index] ?? 0);
  return (
    <>
      {others.map((line) => (
        <Circle
          key={line.key}
          cx={x}
          cy={getPointY(line)}
          r={3}
          fill={line.color}
          stroke={canvas}
          strokeWidth={2}
        />
      ))}
      <Circle
        cx={x}
        cy={getPointY(main)}
        r={HALO_RADIUS}
        fill={toSeriesColor(main.channels, 0.18)}
      />
      <Circle
        cx={x}
        cy={getPointY(main)}
        r={4.5}
        fill={canvas}
        stroke={main.color}
        strokeWidth={2}
      />
    </>
  );
}
