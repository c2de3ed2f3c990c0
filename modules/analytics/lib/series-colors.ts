import { getChartPlatform } from '@/shared/lib/platform-aliases';
import { usePalette } from '@/shared/theme/appearance';
import type { Palette } from '@/shared/theme/palettes';

/** One line of a chart, with a value for each of the chart's days. */
export type ChartSeries = { key: string; label: string; values: number[] };

export type ColoredSeries = ChartSeries & {
  /** Red, green and blue: "120, 190, 245". */
  channels: string;
  color: string;
};

export const toSeriesColor = (channels: string, alpha = 1): string => `rgba(${channels}, ${alpha})`;

type ChartColors = Pick<
  Palette,
  'chartMainChannels' | 'chartSeriesChannels' | 'chartPlatformChannels'
>;

/** The first series takes the accent, platforms take their own colours, the others what is left. */
export function colorSeries(
  series: readonly ChartSeries[],
  { chartMainChannels, chartSeriesChannels, chartPlatformChannels }: ChartColors,
): ColoredSeries[] {
  const ownChannels = series.slice(1).map(({ key }) => {
    const platform = getChartPlatform(key);
    return platform && chartPlatformChannels[platform];
  });
  const pool = chartSeriesChannels.filter((channels) => !ownChannels.includes(channels));
  let taken = 0;
  const channels = [
    chartMainChannels,
    ...ownChannels.map((own) => own ?? pool[taken++ % pool.length]!),
  ];
  return series.map((line, index) => ({
    ...line,
    channels: channels[index]!,
    color: toSeriesColor(channels[index]!),
  }));
}

export const useSeriesColors = (series: readonly ChartSeries[]): ColoredSeries[] =>
  colorSeries(series, usePalette());
