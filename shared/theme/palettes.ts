/*
 * Builds one flat table of colour roles for each pairing of mode and accent, once, when the module
 * loads. createPalette takes the base values of the mode, turns channel triplets such as "239, 68,
 * 68" into finished texts through rgba, tint and fadeDown, and merges the groups.
 * buildByAppearance runs it for each look, and PALETTES keeps the results by mode, then accent.
 * The constants have to stand above PALETTES, as building it reads them right away.
 */
import { ACCENT_CHANNELS, MODE_BASES } from '@/shared/theme/palette-bases';

export type ColorMode = 'dark' | 'light';
export type AccentName = 'mint' | 'brown' | 'coral';
/** The platforms that have chart colours of their own. */
export type ChartPlatform = 'yandex' | 'vk' | 'apple';
/**
 * Follows from what createPalette returns, so a role added there is at once part of the type.
 */
export type Palette = ReturnType<typeof createPalette>;

/**
 * These two lists decide which looks buildByAppearance makes, and in which order. The cast there
 * hides a name that is in the union but not in its list: its look would be undefined when read.
 */
export const COLOR_MODES: readonly ColorMode[] = ['dark', 'light'];
export const ACCENT_NAMES: readonly AccentName[] = ['mint', 'brown', 'coral'];

const DANGER_CHANNELS = '239, 68, 68';
const WARNING_CHANNELS = { dark: '240, 160, 72', light: '217, 115, 13' };

/** Position in percent and alpha: fog that thickens without a visible edge. */
const FOG_STOPS = [
  [0, 0],
  [10, 0.05],
  [19, 0.18],
  [31, 0.4],
  [42, 0.64],
  [53, 0.83],
  [65, 0.94],
  [81, 0.985],
  [100, 1],
] as const;

/** Position in percent and how much of the bloom shows there. */
const BLOOM_STOPS = [
  [0, 1],
  [55, 0.75],
  [95, 0],
  [100, 0],
] as const;

const CHART_SERIES_CHANNELS: Record<ColorMode, readonly string[]> = {
  dark: ['196, 198, 206', '240, 172, 128', '236, 140, 160', '230, 200, 140', '200, 182, 164'],
  light: ['110, 112, 120', '196, 104, 48', '190, 64, 100', '166, 118, 30', '130, 104, 80'],
};

/**
 * The same triplets as the second, third and fourth series of each mode, written out again: a
 * change above does not reach them.
 */
const CHART_PLATFORM_CHANNELS: Record<ColorMode, Record<ChartPlatform, string>> = {
  dark: { yandex: '236, 140, 160', vk: '240, 172, 128', apple: '230, 200, 140' },
  light: { yandex: '190, 64, 100', vk: '196, 104, 48', apple: '166, 118, 30' },
};

const rgba = (channels: string, alpha: number | string) => `rgba(${channels}, ${alpha})`;

const fadeDown = (...stops: string[]) => `linear-gradient(to bottom, ${stops.join(', ')})`;

/** One colour role for each alpha. */
function tint<Role extends string>(channels: string, alphas: Record<Role, number>) {
  // "239, 68, 68" with dangerFill at 0.08 gives dangerFill the text "rgba(239, 68, 68, 0.08)".
  // Object.fromEntries loses the names of the keys, so the cast restores them for Palette.
  const entries = Object.entries<number>(alphas);
  return Object.fromEntries(
    entries.map(([role, alpha]) => [role, rgba(channels, alpha)]),
  ) as Record<Role, string>;
}

/**
 * The colour stays and the alpha grows from 0 to 1: with channels "9, 9, 9", the stop [31, 0.4]
 * becomes "rgba(9, 9, 9, 0.4) 31%".
 */
const createFog = (channels: string) =>
  fadeDown(...FOG_STOPS.map(([position, alpha]) => `${rgba(channels, alpha)} ${position}%`));

/** Adds the same little light all the way down while it covers more and more of what lies below. */
function createDarkBloomFade(): string {
  // The share of white that each stop adds: 255 / 15 = 17, which is also the gray at the bottom,
  // where alpha is 1.
  const floor = 1 / 15;
  // Gray falls as 1 / alpha, a curve that a straight blend between the few BLOOM_STOPS would miss;
  // hence a stop every 5 percent.
  const stops = Array.from({ length: 21 }, (_, index) => {
    const position = index * 5;
    // The first entry at or past the position closes its segment. One is always found, as the last
    // entry stands at 100.
    const next = BLOOM_STOPS.findIndex(([end]) => end >= position);
    const [end, endLevel] = BLOOM_STOPS[next]!;
    // At position 0 no entry comes before. A start at -1 with the same level keeps the division
    // below from being 0 / 0.
    const [start, startLevel] = BLOOM_STOPS[next - 1] ?? [end - 1, endLevel];
    const level = startLevel + ((endLevel - startLevel) * (position - start)) / (end - start);
    // At 70%, level is 0.75 - 0.75 * 15 / 40 = 0.46875, so alpha is 1 - 0.46875 * 14 / 15 =
    // 0.5625. Level 1 still leaves alpha at floor, never at zero.
    const alpha = 1 - level * (1 - floor);
    // Dividing by alpha cancels the weight that blending puts on the gray: at 70%, 17 / 0.5625
    // rounds to 30.
    const gray = Math.round((floor / alpha) * 255);
    return `${rgba(`${gray}, ${gray}, ${gray}`, alpha.toFixed(3))} ${position}%`;
  });
  return fadeDown(...stops);
}

const DARK_BLOOM_FADE = createDarkBloomFade();

/** Colours over pictures and on panels that stay dark in either mode. */
const FIXED_ROLES = {
  releaseCardFill: '#111214',
  releaseCardEdge: 'rgba(247, 248, 248, 0.08)',
  releaseCardVeil:
    'linear-gradient(100deg, rgba(13, 14, 16, 0.7) 0%, rgba(13, 14, 16, 0.6) 55%, rgba(13, 14, 16, 0.35) 100%)',
  releaseCardTitle: 'rgba(247, 248, 248, 0.95)',
  releaseCardArtist: 'rgba(247, 248, 248, 0.72)',
  releaseCardMeta: 'rgba(247, 248, 248, 0.5)',
  coverLift: '0px 8px 24px 0px rgba(0, 0, 0, 0.18)',
  mediaBadge: 'rgba(15, 14, 15, 0.6)',
  onMedia: 'rgba(247, 248, 248, 0.9)',
  leaderShade: 'linear-gradient(to bottom, rgba(14, 15, 15, 0.15) 0%, rgba(14, 15, 15, 0.65) 100%)',
  onLeader: '#E5E6E6',
  onLeaderMuted: 'rgba(255, 255, 255, 0.6)',
  onLeaderFaint: 'rgba(255, 255, 255, 0.5)',
  onLeaderFill: 'rgba(255, 255, 255, 0.04)',
  leaderBase: '#1B1C1C',
  leaderTextShadow: 'rgba(0, 0, 0, 0.6)',
  trophy: '#FFC871',
  trophyGlow: '0px 0px 22px 9px rgba(255, 200, 113, 0.4)',
  avatarShadow: '0px 0px 24px 0px rgba(0, 0, 0, 0.7)',
  coverShade: 'rgba(0, 0, 0, 0.45)',
  coverShadeBorder: 'rgba(255, 255, 255, 0.14)',
  onCoverShade: '#FFFFFF',
  launchCanvas: '#090909',
  accentLabel: '#000000',
};

/** The roles whose dark value was picked by eye; light mode derives them. */
const DARK_ROLES = {
  composerFaint: 'rgba(124, 128, 136, 0.7)',
  composerQuiet: '#787A7E',
  composerLabel: '#87898D',
  composerDot: 'rgba(135, 137, 141, 0.5)',
  composerChipIcon: 'rgba(120, 122, 126, 0.9)',
  composerCounter: 'rgba(124, 128, 136, 0.4)',
  headerIcon: '#D0D6E0',
  sourceCurated: '#78BEF5',
  sourceOwn: '#DCE3EC',
  coverText: 'rgb(176, 176, 176)',
  coverTextSoft: 'rgba(208, 214, 224, 0.6)',
  coverTextFaint: 'rgba(208, 214, 224, 0.39)',
  bloomFade: DARK_BLOOM_FADE,
};

/**
 * The return type ties it to DARK_ROLES: a role added there has to be given a light value here
 * before the code compiles.
 */
function createLightRoles(): typeof DARK_ROLES {
  const { inkChannels, canvasChannels, secondaryTextAlpha, contentMuted, contentFaint } =
    MODE_BASES.light;
  return {
    composerFaint: contentFaint,
    composerQuiet: contentMuted,
    composerLabel: contentMuted,
    composerDot: rgba(inkChannels, 0.3),
    composerChipIcon: contentMuted,
    composerCounter: rgba(inkChannels, 0.3),
    headerIcon: rgba(inkChannels, secondaryTextAlpha),
    sourceCurated: '#2078C4',
    sourceOwn: '#8A95A5',
    coverText: 'rgb(110, 110, 110)',
    coverTextSoft: contentMuted,
    coverTextFaint: contentFaint,
    bloomFade: fadeDown(
      `${rgba(canvasChannels, 0)} 0%`,
      `${rgba(canvasChannels, 0.25)} 55%`,
      `${rgba(canvasChannels, 1)} 95%`,
    ),
  };
}

/**
 * These alphas hold in both modes; only the ink differs. An alpha that depends on the mode comes
 * from MODE_BASES in createPalette.
 */
const createInkRoles = (ink: string) => ({
  ...tint(ink, {
    leaderFill: 0.03,
    tileFill: 0.038,
    contentSeparator: 0.06,
    chartGrid: 0.07,
    tileFillPressed: 0.07,
    tileEdge: 0.07,
    pillFill: 0.07,
    bubbleIncoming: 0.075,
    contentEdge: 0.08,
    backPillBorder: 0.08,
    neutralFillPressed: 0.09,
    playerRail: 0.1,
    coverEdge: 0.1,
    overlayBorder: 0.1,
    pillFillPressed: 0.1,
    counterFill: 0.1,
    optionalEdge: 0.12,
    chartBar: 0.14,
    tileEdgePressed: 0.15,
    sheetHandle: 0.2,
    chartGuide: 0.22,
    sourceOther: 0.22,
    neutralBorderPressed: 0.25,
    playerQuiet: 0.3,
    emptyBubbleBack: 0.3,
    playerArtist: 0.35,
    playerMeta: 0.4,
    playerRowIndex: 0.5,
    playerRowMeta: 0.55,
    glassLabel: 0.6,
    playerSkip: 0.7,
    playerRailFill: 0.9,
    playerTitle: 0.95,
  }),
  tileSheen: fadeDown(`${rgba(ink, 0.022)} 0%`, `${rgba(ink, 0)} 100%`),
  tileLift: `inset 0px 1px 0px ${rgba(ink, 0.03)}, 0px 8px 20px rgba(0, 0, 0, 0.3)`,
});

/**
 * The three sets of channels can differ: in dark mint the accent is 0, 255, 183, while tabSelected
 * is tinted from the handwriting channels, 117, 251, 188. chartMainChannels is a bare triplet that
 * still has to be wrapped.
 */
function createAccentRoles(accent: AccentName, mode: ColorMode) {
  const { channels, textChannels, handwritingChannels, pressed } = ACCENT_CHANNELS[accent][mode];
  return {
    accent: `rgb(${channels})`,
    accentPressed: pressed,
    accentText: `rgb(${textChannels})`,
    accentTextPressed: rgba(textChannels, 0.6),
    ...tint(channels, {
      accentTint: 0.06,
      accentFaint: 0.1,
      accentSoft: 0.1,
      accentButton: 0.14,
      bubbleOwn: 0.16,
      accentSoftPressed: 0.18,
      counterFillSelected: 0.18,
      accentTintBorder: 0.2,
      accentButtonPressed: 0.22,
      accentGlow: 0.3,
      fieldFocusBorder: 0.6,
    }),
    handwriting: `rgb(${handwritingChannels})`,
    chartMainChannels: handwritingChannels,
    ...tint(handwritingChannels, {
      optionalFillPressed: 0.03,
      tabSelected: 0.08,
      tabCountSelected: 0.14,
      emptyBubbleFill: 0.14,
      optionalEdgePressed: 0.45,
      storyRing: 0.75,
    }),
    storyGlow: `0px 0px 12px 0px ${rgba(handwritingChannels, 0.5)}`,
    navGlow: `radial-gradient(closest-side, ${rgba(handwritingChannels, 0.15)} 0%, ${rgba(handwritingChannels, 0.05)} 50%, ${rgba(handwritingChannels, 0)} 100%)`,
  };
}

/**
 * The accent enters only through createAccentRoles, so the other roles are the same for all
 * accents of a mode. Where two of the merged groups name the same role, the later one wins.
 */
export function createPalette(mode: ColorMode, accent: AccentName) {
  // Takes out the channels and alphas, which are ingredients and not roles. Whatever is left in
  // baseRoles enters the palette as it is, so a new ingredient has to be named here to stay out.
  const {
    inkChannels: ink,
    canvasChannels,
    fadeChannels,
    shadeFloorChannels,
    secondaryTextAlpha,
    tertiaryTextAlpha,
    placeholderTextAlpha,
    mutedIconAlpha,
    fieldIconAlpha,
    endNoteAlpha,
    dividerAlpha,
    outlineAlpha,
    fieldBorderAlpha,
    inputEdgeAlpha,
    checkboxBorderAlpha,
    quietCheckboxBorderAlpha,
    neutralFillAlpha,
    ...baseRoles
  } = MODE_BASES[mode];
  // Also decides the frames: framedIcon is white at 0.5 in the dark, and ink at the alpha of
  // secondary text, 0.74, in the light.
  const isDark = mode === 'dark';

  return {
    mode,
    ...baseRoles,
    authCanvas: baseRoles.canvas,
    ...FIXED_ROLES,
    ...(isDark ? DARK_ROLES : createLightRoles()),
    ...tint(ink, {
      textSecondary: secondaryTextAlpha,
      textTertiary: tertiaryTextAlpha,
      textPlaceholder: placeholderTextAlpha,
      mutedIcon: mutedIconAlpha,
      fieldIcon: fieldIconAlpha,
      endNote: endNoteAlpha,
      divider: dividerAlpha,
      outline: outlineAlpha,
      neutralBorder: outlineAlpha,
      fieldBorder: fieldBorderAlpha,
      inputEdge: inputEdgeAlpha,
      checkboxBorder: checkboxBorderAlpha,
      quietCheckboxBorder: quietCheckboxBorderAlpha,
      neutralFill: neutralFillAlpha,
    }),
    ...createInkRoles(ink),
    // Frames are pure white in the dark, not the softer ink of the text.
    ...tint(isDark ? '255, 255, 255' : ink, {
      sectionTileFill: 0.025,
      framedEdge: 0.03,
      sectionTileEdge: 0.03,
      framedFill: 0.04,
      composerEdge: 0.04,
      composerMediaEdge: 0.05,
      avatarEdge: 0.08,
      composerSeparator: 0.2,
      framedIcon: isDark ? 0.5 : secondaryTextAlpha,
    }),
    ...createAccentRoles(accent, mode),
    bottomFadeEdge: fadeDown(`${rgba(fadeChannels, 0)} 0%`, `${rgba(fadeChannels, 1)} 100%`),
    ...tint(fadeChannels, {
      bottomFadeFill: 1,
      floatingControl: 0.6,
      floatingControlPressed: 0.85,
    }),
    navFog: createFog(canvasChannels),
    shadeFog: createFog(shadeFloorChannels),
    shadeFloor: rgba(shadeFloorChannels, 1),
    coverFade: fadeDown(
      `${rgba(canvasChannels, 0.1)} 0%`,
      `${rgba(canvasChannels, 0.4)} 55%`,
      `${rgba(canvasChannels, 1)} 100%`,
    ),
    ...tint(canvasChannels, { bannerDim: 0.32, glassShade: 0.42 }),
    bannerTopShade: fadeDown(`${rgba(canvasChannels, 0.55)} 0%`, `${rgba(canvasChannels, 0)} 100%`),
    ...tint(DANGER_CHANNELS, {
      dangerFill: 0.08,
      dangerTint: 0.1,
      dangerFillPressed: 0.14,
      dangerTintBorder: 0.2,
    }),
    ...tint(WARNING_CHANNELS[mode], { warningFill: 0.08, warningFillPressed: 0.14 }),
    chartSeriesChannels: CHART_SERIES_CHANNELS[mode],
    chartPlatformChannels: CHART_PLATFORM_CHANNELS[mode],
  };
}

export type ByAppearance<T> = Record<ColorMode, Record<AccentName, T>>;

/** Makes one value for each of the six looks, dark ones first. */
export function buildByAppearance<T>(
  make: (mode: ColorMode, accent: AccentName) => T,
): ByAppearance<T> {
  const buildMode = (mode: ColorMode) =>
    Object.fromEntries(ACCENT_NAMES.map((accent) => [accent, make(mode, accent)]));
  return Object.fromEntries(COLOR_MODES.map((mode) => [mode, buildMode(mode)])) as ByAppearance<T>;
}

/**
 * Each look is a single object for the life of the module, so palettes can be compared by
 * reference.
 */
export const PALETTES = buildByAppearance(createPalette);
