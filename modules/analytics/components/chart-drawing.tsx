/*
 * Puts the chart together from layers and picks bars or lines for each by `plot.isBars`. All
 * layers share one canvas size and one corner, so a coordinate from `plot` means the same place in
 * each. The selected `index` goes to the back and front layers only. The drawing takes no touches
 * itself and leaves them to the view around it.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Line } from 'react-native-svg';

import { ChartBars, SelectedBar, SelectedColumn } from '@/modules/analytics/components/chart-bars';
import {
  ChartLines,
  SelectedGuide,
  SelectedPoints,
} from '@/modules/analytics/components/chart-lines';
import type { ChartModel } from '@/modules/analytics/lib/chart-model';
import { getY, HALO_RADIUS, type Plot, PLOT_HEIGHT } from '@/modules/analytics/lib/chart-plot';
import { usePalette } from '@/shared/theme/appearance';

type ChartDrawingProps = { chart: ChartModel; plot: Plot; index: number };

/**
 * Three drawings on top of each other: what lies behind and before the series follows the finger,
 * the series themselves stay as they are.
 */
export function ChartDrawing({ chart, plot, index }: ChartDrawingProps) {
  const { main } = chart;
  // Relies on the main series being the first of `chart.lines`; in another place it would be drawn
  // twice and the first one lost. When there are others, no `SelectedBar` is drawn, as its single
  // colour would cover the stacked segments.
  const others = chart.lines.slice(1);
  // The halo of a point at the edge reaches beyond the plot.
  const canvas = { width: plot.width + HALO_RADIUS, height: PLOT_HEIGHT + HALO_RADIUS };

  return (
    <View style={styles.drawing}>
      <Svg {...canvas} style={styles.layer}>
        {plot.isBars ? (
          <SelectedColumn plot={plot} index={index} />
        ) : (
          <SelectedGuide plot={plot} index={index} />
        )}
      </Svg>
      <Svg {...canvas} style={styles.layer}>
        <ChartGrid plot={plot} ticks={chart.scale.ticks} />
        {plot.isBars ? (
          <ChartBars plot={plot} main={main} others={others} />
        ) : (
          <ChartLines plot={plot} main={main} others={others} />
        )}
      </Svg>
      <Svg {...canvas} style={styles.layer}>
        {plot.isBars ? (
          others.length === 0 && <SelectedBar plot={plot} main={main} index={index} />
        ) : (
          <SelectedPoints plot={plot} main={main} others={others} index={index} />
        )}
      </Svg>
    </View>
  );
}

/**
 * The ticks serve as keys, so they must differ from each other. Zero gets a solid line as the base
 * of the chart, the others a dotted one. The lines end at `plot.width`, short of the wider canvas.
 */
function ChartGrid({ plot, ticks }: { plot: Plot; ticks: readonly number[] }) {
  const { chartGrid } = usePalette();
  return ticks.map((tick) => (
    <Line
      key={tick}
      x1={0}
      x2={plot.width}
      y1={getY(plot, tick)}
      y2={getY(plot, tick)}
      stroke={chartGrid}
      strokeWidth={1}
      strokeDasharray={tick === 0 ? undefined : '2 6'}
    />
  ));
}

const styles = StyleSheet.create({
  drawing: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  layer: { position: 'absolute', top: 0, left: 0 },
});
