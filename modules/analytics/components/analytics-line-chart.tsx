/*
 * Draws daily counts as a chart, with the model made by buildChart and the geometry by the
 * chart-plot helpers. Chart measures its area, sets aside a column for the value labels and passes
 * the rest on as the plot. A touch is turned into the index of a bucket, and that one index drives
 * the caption, the drawing and the legend. The first render has no width yet, so the drawing
 * appears only after onLayout has reported.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { ChartDrawing } from '@/modules/analytics/components/chart-drawing';
import { ChartLegend } from '@/modules/analytics/components/chart-legend';
import { ChartTouchArea } from '@/modules/analytics/components/chart-touch-area';
import {
  formatDayRange,
  formatMonthYear,
  formatShortDay,
} from '@/modules/analytics/lib/chart-dates';
import { buildChart, type ChartModel } from '@/modules/analytics/lib/chart-model';
import { findBucketAt, getY, type Plot } from '@/modules/analytics/lib/chart-plot';
import type { ChartView } from '@/modules/analytics/lib/chart-view-store';
import type { ColoredSeries } from '@/modules/analytics/lib/series-colors';
import { formatCompactCount, formatCount } from '@/shared/lib/format-count';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';

/** Longer histories name the year. */
const YEARLESS_DAYS_MAX = 330;

/**
 * Stands before the dates until the first touch, as in "пик · …"; after it the caption is the
 * dates alone.
 */
const FIRST_CAPTION: Record<ChartView, string> = {
  daily: 'пик',
  weekly: 'лучшая неделя',
  cumulative: 'итог',
};

type AnalyticsLineChartProps = {
  /** In order, each with a value in every series. */
  dates: readonly string[];
  /** The first one is the main series. */
  series: readonly ColoredSeries[];
  /**
   * Shown when buildChart yields no model.
   */
  emptyText: string;
  view?: ChartView;
};

/** What was counted day by day. A finger on it shows the figures of the days under it. */
export function AnalyticsLineChart({
  dates,
  series,
  emptyText,
  view = 'daily',
}: AnalyticsLineChartProps) {
  const styles = useThemedStyles();
  const chart = buildChart(dates.length, series, view);

  if (chart) return <Chart chart={chart} dates={dates} view={view} />;
  return (
    <AppText variant="dialogText" style={styles.empty}>
      {emptyText}
    </AppText>
  );
}

type ChartProps = { chart: ChartModel; dates: readonly string[]; view: ChartView };

/**
 * A component of its own, so that its hooks run only when there is a chart; its touch and width
 * start afresh after the empty text was shown.
 */
function Chart({ chart, dates, view }: ChartProps) {
  const styles = useThemedStyles();
  const { buckets, main, scale, peakIndex, firstIndex } = chart;
  // Null means that nothing was touched yet, and the model's `firstIndex` is shown.
  const [touchedIndex, setTouchedIndex] = useState<number | null>(null);
  const [width, setWidth] = useState(0);
  // Zero gets no label. It has to be the first tick, because the label at position 0 is placed by
  // tick 1, the next by tick 2 and so on.
  const labels = scale.ticks.filter((tick) => tick > 0).map(formatCompactCount);
  const { columnWidth, measureLabel } = useLabelColumn(labels);

  // Before the layout the subtraction goes below zero; Math.max turns that into 0, which the
  // checks below read as not measured yet.
  const plot: Plot = {
    width: Math.max(0, width - columnWidth - SPACE.sm),
    bucketCount: buckets.length,
    isBars: view === 'weekly',
    max: scale.max,
  };
  // A touch outlives a change of view or dates: index 20 of 30 days becomes 4 when the new view
  // has 5 buckets. At least one bucket is required, or the index would be -1.
  const index = Math.min(touchedIndex ?? firstIndex, buckets.length - 1);
  const { startIndex, endIndex } = buckets[index]!;
  // 330 days are still shown without the year, 331 with it.
  const withYear = dates.length > YEARLESS_DAYS_MAX;
  const range = formatDayRange(dates[startIndex]!, dates[endIndex]!, { withYear });
  const formatEdge = withYear ? formatMonthYear : formatShortDay;
  // First, middle and last bucket: 30 buckets give 0, 15 and 29. The Set drops repeats in short
  // charts, so 2 buckets give 0 and 1, and a single one gives 0.
  const edges = new Set([0, Math.round((buckets.length - 1) / 2), buckets.length - 1]);

  return (
    <View style={styles.chart}>
      <AppText variant="composerChip" style={styles.faint}>
        {touchedIndex === null ? `${FIRST_CAPTION[view]} · ${range}` : range}
      </AppText>
      <ChartTouchArea
        label={`${main.label}: пик ${formatCount(main.totals[peakIndex]!)}`}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        onTouch={(x) => {
          // Without a width there is no scale to turn x into a bucket, so an early touch is
          // ignored.
          if (plot.width > 0) setTouchedIndex(findBucketAt(plot, x));
        }}
      >
        {plot.width > 0 ? <ChartDrawing chart={chart} plot={plot} index={index} /> : null}
        {labels.map((label, position) => (
          <AppText
            key={label}
            variant="fineprint"
            onLayout={({ nativeEvent }) => measureLabel(label, nativeEvent.layout.width)}
            style={[styles.value, { top: getY(plot, scale.ticks[position + 1]!) - SPACE.sm }]}
          >
            {label}
          </AppText>
        ))}
      </ChartTouchArea>
      <View style={[styles.edges, plot.width > 0 && { width: plot.width }]}>
        {[...edges].map((edge) => (
          <AppText key={edge} variant="fineprint" style={styles.faint}>
            {formatEdge(dates[buckets[edge]!.startIndex]!)}
          </AppText>
        ))}
      </View>
      <ChartLegend lines={chart.lines} index={index} />
    </View>
  );
}

/**
 * A rough width per character: a label of 4 characters is taken as 26 wide until it is measured.
 */
const LETTER_WIDTH = 6.5;

/** The room that the widest label takes; estimated by its letters until it is measured. */
function useLabelColumn(labels: readonly string[]) {
  // Keyed by the text of the label, so a label that comes back needs no second estimate.
  const [widths, setWidths] = useState<ReadonlyMap<string, number>>(new Map());
  // The 0 covers a scale without labels, for which Math.max would give -Infinity.
  const columnWidth = Math.max(
    0,
    ...labels.map((label) => widths.get(label) ?? label.length * LETTER_WIDTH),
  );
  // An unchanged width returns the same map, and React then has nothing to update; otherwise
  // layout and state could keep setting each other off. A changed one needs a new map, because
  // React compares by identity.
  const measureLabel = (label: string, width: number) =>
    setWidths((known) => (known.get(label) === width ? known : new Map(known).set(label, width)));
  return { columnWidth, measureLabel };
}

/**
 * The value labels lie over the touch area, and `pointerEvents: 'none'` lets a finger on them
 * reach the chart.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  empty: { paddingVertical: SPACE.xl, textAlign: 'center', color: palette.composerFaint },
  chart: { gap: SPACE.sm },
  faint: { color: palette.composerFaint },
  value: {
    position: 'absolute',
    right: 0,
    textAlign: 'right',
    color: palette.composerFaint,
    pointerEvents: 'none',
  },
  edges: { flexDirection: 'row', justifyContent: 'space-between' },
}));
