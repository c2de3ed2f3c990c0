/*
 * Runs the chart's pure functions on small inputs, from day values to path strings and touch
 * positions. `draw` colours one series and passes it to `buildChart`, so a single call covers
 * grouping, totals, drawn heights and the first selection. The other tests call the axis,
 * stacking, path, hit-test and colour functions directly, without a rendered chart.
 */
import {
  getAxisScale,
  REST_SEGMENT_KEY,
  stackSegments,
} from '@/modules/analytics/lib/chart-arithmetic';
import { buildChart } from '@/modules/analytics/lib/chart-model';
import { buildSmoothPath } from '@/modules/analytics/lib/chart-paths';
import { findBucketAt } from '@/modules/analytics/lib/chart-plot';
import { colorSeries } from '@/modules/analytics/lib/series-colors';
import { PALETTES } from '@/shared/theme/palettes';

const { mint } = PALETTES.dark;

/**
 * The day count is the length of `values`, so series and buckets can't disagree about how many
 * days there are.
 */
const draw = (values: number[], view: 'daily' | 'weekly' | 'cumulative') =>
  buildChart(values.length, colorSeries([{ key: 'total', label: 'Всего', values }], mint), view);

const ones = (length: number) => Array<number>(length).fill(1);

// Up to 90 days stay single points. With 91, days are paired and the odd one comes first: 1, then
// 45 buckets of 2. Weeks are also counted back from the end, so 16 days give 2, 7, 7.
it.each([
  { view: 'daily', days: 90, totals: ones(90) },
  { view: 'daily', days: 91, totals: [1, ...Array<number>(45).fill(2)] },
  { view: 'weekly', days: 16, totals: [2, 7, 7] },
  { view: 'cumulative', days: 3, totals: [1, 2, 3] },
] as const)('$days days, $view', ({ view, days, totals }) => {
  const chart = draw(ones(days), view)!;
  expect(chart.main.totals).toEqual(totals);
  expect(chart.buckets.at(-1)?.endIndex).toBe(days - 1);
});

it('a shorter bucket of the same days is drawn as high, but not among the weeks', () => {
  // The single day is drawn as 1 * 2 / 1 = 2, level with the pairs, while its total stays 1.
  expect(new Set(draw(ones(91), 'daily')?.main.heights)).toEqual(new Set([2]));
  expect(draw(ones(8), 'weekly')?.main.heights).toEqual([1, 7]);
});

it('the earliest peak is selected at first, of running totals the last', () => {
  expect(draw([1, 5, 5], 'daily')?.firstIndex).toBe(1);
  expect(draw([1, 5, 5], 'cumulative')?.firstIndex).toBe(2);
  // Only zeros and no days at all both leave a highest value of 0, for which there is no model.
  expect(draw([0, 0], 'daily')).toBeNull();
  expect(draw([], 'weekly')).toBeNull();
});

it.each([0, 0.4, 1, 7, 96, 100, 101, 12_345, 999_999])('the scale reaches %d', (height) => {
  const { max, ticks } = getAxisScale(height);
  // Even a height of 0 needs a scale of at least 1, since `getY` divides by the maximum.
  expect(max).toBeGreaterThanOrEqual(Math.max(height, 1));
  expect(ticks[0]).toBe(0);
  expect(ticks.at(-1)).toBe(max);
  expect(ticks.length).toBeLessThanOrEqual(5);
});

it('what the platforms leave of a week is a segment of its own', () => {
  const parts = [
    { key: 'vk', value: 2 },
    { key: 'zvuk', value: 3 },
  ];
  expect(stackSegments(6, parts)).toEqual([
    { key: 'vk', from: 0, to: 2 },
    { key: 'zvuk', from: 2, to: 5 },
    { key: REST_SEGMENT_KEY, from: 5, to: 6 },
  ]);
  // Here 2 + 3 uses up the whole total, so no rest segment of zero height is added.
  expect(stackSegments(5, parts)).toHaveLength(2);
});

it('the smooth line never leaves the range of its points', () => {
  const points = [100, 0, 0, 80, 3, 100].map((y, x) => ({ x: x * 10, y }));
  // Coordinates come in x, y pairs, so odd positions are the heights, control points included. The
  // pattern also accepts exponents, as tiny fractions print like 1e-15.
  const heights = buildSmoothPath(points)
    .match(/-?[\d.]+(?:e-\d+)?/g)!
    .map(Number)
    .filter((_, index) => index % 2 === 1);
  expect(Math.min(...heights)).toBeGreaterThanOrEqual(0);
  expect(Math.max(...heights)).toBeLessThanOrEqual(100);
});

// Points start 9 in from the left: x = 110 gives 101 / 191 * 3 = 1.59, rounded to 2. Bars use
// whole slots of 50, so 149 is still in slot 2, and 200 would be slot 4 without the cap.
it.each([
  { isBars: false, x: -50, index: 0 },
  { isBars: false, x: 110, index: 2 },
  { isBars: false, x: 400, index: 3 },
  { isBars: true, x: -1, index: 0 },
  { isBars: true, x: 149, index: 2 },
  { isBars: true, x: 200, index: 3 },
])('a finger at $x is on bucket $index (bars: $isBars)', ({ isBars, x, index }) => {
  expect(findBucketAt({ width: 200, bucketCount: 4, isBars, max: 1 }, x)).toBe(index);
});

it('platforms keep their colours, and no other series takes them', () => {
  const keys = ['total', 'yandex', 'spotify', 'vk', 'zvuk', 'boom'];
  const colors = colorSeries(
    keys.map((key) => ({ key, label: key, values: [] })),
    mint,
  ).map(({ channels }) => channels);
  const { chartMainChannels, chartPlatformChannels: platforms, chartSeriesChannels } = mint;
  // `vk` and `boom` share one platform colour. Series without a colour of their own draw from this
  // pool in order.
  const pool = chartSeriesChannels.filter(
    (channels) => channels !== platforms.yandex && channels !== platforms.vk,
  );
  expect(colors).toEqual([
    chartMainChannels,
    platforms.yandex,
    pool[0],
    platforms.vk,
    pool[1],
    platforms.vk,
  ]);
});
