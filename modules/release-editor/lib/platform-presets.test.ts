/*
 * Checks how a platform choice turns into ids, summary texts, warnings and back into a mode,
 * against a small catalogue with two Russian and two foreign platforms. Most cases run with and
 * without the neural network flag, since that flag removes the foreign half. Two rules recur: an
 * empty list stands for every platform, and an empty catalogue means that the platforms aren't
 * known.
 */
import {
  explainUnknownPlatforms,
  findPlatformMode,
  getPresetPlatformIds,
  isShippedTo,
  keepAllowedPlatformIds,
  PLATFORM_MODES,
  summarizePreset,
} from '@/modules/release-editor/lib/platform-presets';

/**
 * The order counts: presets list ids group by group, so the expected arrays below follow it.
 */
const groups = [
  {
    title: 'Россия',
    platforms: [
      { id: 22, title: 'Яндекс Музыка', isRussian: true },
      { id: 72, title: 'VK Музыка', isRussian: true },
    ],
  },
  {
    title: 'Мир',
    platforms: [
      { id: 20, title: 'Apple Music', isRussian: false },
      { id: 7, title: 'Spotify', isRussian: false },
    ],
  },
];

it.each([
  [false, { all: [22, 72, 20, 7], russian: [22, 72], foreign: [20, 7], manual: [22, 72, 20, 7] }],
  [true, { all: [22, 72], russian: [22, 72], foreign: [], manual: [22, 72] }],
])('made by neural networks: %s', (isAiGenerated, expected) => {
  const ids = PLATFORM_MODES.map((mode) => [
    mode,
    getPresetPlatformIds(mode, { groups, isAiGenerated }),
  ]);
  expect(Object.fromEntries(ids)).toEqual(expected);
});

// The last row matches both "all" and "russian", because only Russian platforms are left; "all"
// wins by being tried first.
it.each([
  [null, false, 'all'],
  [[], false, 'all'],
  [[72, 22], false, 'russian'],
  [[7, 20], false, 'foreign'],
  [[22], false, 'manual'],
  [[22, 72], true, 'all'],
])('a saved choice of %j, made by neural networks: %s', (saved, isAiGenerated, mode) => {
  expect(findPlatformMode(saved, { groups, isAiGenerated })).toBe(mode);
});

// Russian plurals don't follow the last digit alone: 11 takes the form for many, 22 the form for a
// few.
it.each([
  [1, '1 российская площадка'],
  [3, '3 российские площадки'],
  [11, '11 российских площадок'],
  [22, '22 российские площадки'],
])('counts %i platforms', (count, text) => {
  // Blank titles do no harm, as the names in the summary are fixed text and only the count comes
  // from the catalogue.
  const platforms = Array.from({ length: count }, (_, id) => ({ id, title: '', isRussian: true }));
  const scope = { groups: [{ title: '', platforms }], isAiGenerated: false };
  expect(summarizePreset('russian', scope)).toBe(
    `${text}: Яндекс Музыка, VK Музыка, Звук и другие.`,
  );
});

it('keeps foreign platforms from releases made by neural networks, unless the catalogue is unknown', () => {
  const keep = (known: typeof groups, isAiGenerated: boolean) =>
    keepAllowedPlatformIds([20, 22], { groups: known, isAiGenerated });
  expect([keep(groups, false), keep(groups, true), keep([], true)]).toEqual([
    [20, 22],
    [22],
    [20, 22],
  ]);
});

it.each([
  ['all', false, [], null],
  ['russian', false, [], /по странам/],
  ['all', true, [], /с нейросетью/],
  ['manual', true, [], /с нейросетью/],
  ['manual', true, [22], null],
] as const)(
  'what keeps %s from being sent, made by neural networks: %s, as %j',
  (platformMode, isAiGenerated, ids, problem) => {
    const explained = explainUnknownPlatforms({ platformMode, isAiGenerated }, [...ids]);
    // A null problem passes through `&&` and demands exactly null; a pattern becomes a matcher.
    expect(explained).toEqual(problem && expect.stringMatching(problem));
  },
);

// Platform 22 is the one asked about, so [20] by hand misses it while an empty list includes it.
it.each([
  ['all', [], true],
  ['russian', [], true],
  ['foreign', [22], false],
  ['manual', [], true],
  ['manual', [20], false],
  ['manual', [20, 22], true],
] as const)('%s with %j ships to a Russian platform: %s', (mode, manualIds, isShipped) => {
  expect(isShippedTo(22, { mode, manualIds: [...manualIds] })).toBe(isShipped);
});
