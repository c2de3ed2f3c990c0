/*
 * Builds the text styles of the app and the font family names they rest on. A weight and an
 * optical size are joined into a family name, a helper adds size, line height and tracking, and
 * the results are gathered once, at import, in a table whose keys serve as the type of a variant
 * name. Bold or italic runs inside a text get just a family, to be laid over the style around
 * them. As weight lives in the name, a new weight or size needs a font file of exactly that name.
 */
import { StyleSheet, type TextStyle as TextViewStyle } from 'react-native';

import { FIGURE_SET } from '@/shared/theme/figure-set';

/** The weight of a text is its family: every cut of Inter is a family of its own, named "Inter-<optical size>-<weight>". */
export const FONT_FAMILY = {
  italic: 'Inter_400Regular_Italic',
  mediumItalic: 'Inter_500Medium_Italic',
  semiboldItalic: 'Inter_600SemiBold_Italic',
  display: 'Stolzl-Regular',
  handwriting: 'Caveat-Medium',
} as const;

/**
 * These numbers end up as the last part of a family name, so a changed value asks for another font
 * file. The table below also passes weights that are not listed here, such as 540 or 620.
 */
export const FONT_WEIGHT = { regular: 400, book: 450, medium: 500, semibold: 600 } as const;

/**
 * The ends of this range clamp the size in `interText`: below 14 the cut for 14 is used, above 32
 * the one for 32.
 */
export const OPTICAL_SIZE = { min: 14, medium: 24, max: 32 } as const;

export type TextStyle = {
  fontFamily: string;
  fontSize: number;
  lineHeight: number;
  letterSpacing: number;
} & Pick<TextViewStyle, 'fontVariant' | 'textTransform'>;

export type TextStyleName = keyof typeof TEXT_STYLE;

/**
 * Joins the numbers as they are, without rounding or a check that such a font exists: 500 and 24
 * give "Inter-24-500". Without a second argument the smallest optical size is used.
 */
export const interWeight = (weight: number, opticalSize: number = OPTICAL_SIZE.min) => ({
  fontFamily: `Inter-${opticalSize}-${weight}`,
});

/**
 * Tracking falls back to 0 for an undefined argument too, which is why the Inter helpers can pass
 * on their optional `letterSpacing` unchecked.
 */
const textStyle = (
  fontFamily: string,
  fontSize: number,
  lineHeight: number,
  letterSpacing = 0,
): TextStyle => ({ fontFamily, fontSize, lineHeight, letterSpacing });

/** Inter drawn for large sizes, whatever the size it is set in. */
export const interDisplay = (
  weight: number,
  size: number,
  lineHeight: number,
  letterSpacing?: number,
): TextStyle =>
  textStyle(interWeight(weight, OPTICAL_SIZE.max).fontFamily, size, lineHeight, letterSpacing);

/** Inter drawn for the size it is set in. */
function interText(weight: number, size: number, lineHeight: number, letterSpacing?: number) {
  // Clamps the text size into the optical range: 12.5 becomes 14, 17 stays 17, 40 would become 32.
  // A fraction inside the range is kept, so 14.5 would name a family "Inter-14.5-…"; sizes passed
  // here from 14 up have to match a cut that ships.
  const opticalSize = Math.min(Math.max(size, OPTICAL_SIZE.min), OPTICAL_SIZE.max);
  // The family takes the clamped size while the style keeps the real one: size 11 at weight 500 is
  // drawn with "Inter-14-500" at 11.
  return textStyle(interWeight(weight, opticalSize).fontFamily, size, lineHeight, letterSpacing);
}

/** The family of a bold or italic run inside a text. */
export function getEmphasisStyle(
  { isBold, isItalic }: { isBold: boolean; isItalic: boolean },
  opticalSize: number = OPTICAL_SIZE.min,
): { fontFamily: string } | undefined {
  // Tested before the single flags, since the bold branch alone would return an upright family and
  // lose the slant.
  if (isBold && isItalic) return { fontFamily: FONT_FAMILY.semiboldItalic };
  // The one branch that uses the optical size. The italic families have no size in their names, so
  // the argument makes no difference to them.
  if (isBold) return interWeight(FONT_WEIGHT.semibold, opticalSize);
  if (isItalic) return { fontFamily: FONT_FAMILY.italic };
  // Plain runs add no family and so keep the one of the text around them.
  return undefined;
}

/**
 * Runs at import, so the arrow helpers above must be defined before it. Tracking is absolute, not
 * relative to the size: -0.56 at 28 and -0.48 at 24 are both -2%, so a changed font size needs its
 * tracking worked out again. Where a style spreads `FIGURE_SET` or adds `textTransform`, that
 * comes after the helper's result and wins over equal keys.
 */
export const TEXT_STYLE = StyleSheet.create({
  display: textStyle(FONT_FAMILY.display, 28, 34, -0.56),
  heroTitle: textStyle(FONT_FAMILY.display, 28, 34, -0.56),
  authTitle: textStyle(FONT_FAMILY.display, 23, 31, -1.38),
  playerTitle: textStyle(FONT_FAMILY.display, 26, 31, -1.56),
  title: textStyle(FONT_FAMILY.display, 24, 30, -0.48),
  dialogTitle: textStyle(FONT_FAMILY.display, 20, 26, -0.3),
  screenTitle: textStyle(FONT_FAMILY.display, 17, 22, -0.17),
  badge: { ...textStyle(FONT_FAMILY.display, 12, 16, 0.12), textTransform: 'uppercase' },
  contentTitle: textStyle(FONT_FAMILY.display, 24, 29, -1.68),
  profileName: textStyle(FONT_FAMILY.display, 28, 34, -1.96),
  heroValue: textStyle(FONT_FAMILY.display, 40, 46, -2.4),
  rootTitle: textStyle(FONT_FAMILY.display, 24, 29, -1.68),
  sectionTitle: textStyle(FONT_FAMILY.display, 20, 26, -0.3),
  overline: { ...textStyle(FONT_FAMILY.display, 11, 16, 0.11), textTransform: 'uppercase' },
  handwriting: textStyle(FONT_FAMILY.handwriting, 22, 28, -0.88),
  sectionNote: textStyle(FONT_FAMILY.handwriting, 20, 27, -0.8),
  profileNote: textStyle(FONT_FAMILY.handwriting, 21, 27, -0.84),
  endNote: textStyle(FONT_FAMILY.handwriting, 20, 26, -0.4),
  navBrand: textStyle(FONT_FAMILY.handwriting, 25, 36, -0.75),
  contentName: interDisplay(540, 15, 18),
  contentNameSmall: interDisplay(540, 14, 17),
  contentMeta: { ...interDisplay(550, 13, 16), ...FIGURE_SET },
  contentBody: interDisplay(540, 15, 23),
  contentPostTitle: interDisplay(600, 18, 24, -0.18),
  contentBodySmall: interDisplay(540, 14, 20),
  contentCardTitle: interDisplay(600, 14, 20),
  contentCardText: interDisplay(540, 13, 18),
  contentStat: { ...interDisplay(620, 15, 18), ...FIGURE_SET },
  contentStatSmall: { ...interDisplay(620, 13, 16), ...FIGURE_SET },
  priceValue: { ...interDisplay(620, 18, 22, -0.18), ...FIGURE_SET },
  trackName: interDisplay(560, 15, 18),
  listTrackName: interDisplay(540, 16, 20),
  composerHint: interDisplay(540, 14, 20),
  composerText: interDisplay(540, 14, 22),
  composerChip: interDisplay(540, 13, 16),
  composerLink: interDisplay(540, 13, 21),
  composerLinkText: interDisplay(560, 13, 21),
  composerCounter: interDisplay(650, 12, 17),
  composerAction: interDisplay(540, 14, 17),
  composerPublish: interDisplay(580, 14, 17, -0.14),
  composerDate: { ...interDisplay(580, 13, 16), ...FIGURE_SET },
  dialogText: interDisplay(540, 14, 20),
  dialogSubject: interDisplay(560, 14, 20),
  dialogBadge: interDisplay(540, 13, 21),
  dialogAction: interDisplay(580, 14, 17, -0.14),
  dialogQuietAction: interDisplay(540, 14, 17),
  releaseCardTitle: interDisplay(600, 14.5, 19, -0.15),
  releaseCardArtist: interDisplay(500, 13.5, 18),
  playerDetails: interDisplay(560, 14, 22),
  playerTime: interDisplay(560, 11, 14),
  playerListTitle: interDisplay(550, 20, 24, -0.6),
  playerListCount: interDisplay(560, 13, 16),
  playerRowTitle: interDisplay(520, 14, 18),
  playerRowArtist: interDisplay(500, 13, 17),
  playerRowNumber: interDisplay(520, 14, 18),
  playerRowDuration: interDisplay(520, 13, 16),
  listTrackArtist: interDisplay(500, 14, 18),
  releaseTitle: interDisplay(700, 48, 52, -1.44),
  releaseTitleLong: interDisplay(700, 36, 40, -1.08),
  leaderName: interDisplay(560, 15, 18, -0.15),
  leaderPoints: { ...interDisplay(620, 12, 15), ...FIGURE_SET },
  leaderRank: { ...interDisplay(700, 12, 15), ...FIGURE_SET },
  sectionTab: interDisplay(560, 14, 17, -0.14),
  sectionTabSelected: interDisplay(580, 14, 17, -0.14),
  storyLabel: interDisplay(540, 13, 16),
  endTitle: interDisplay(520, 18, 25, -0.18),
  endText: interDisplay(540, 13, 20),
  endAction: interDisplay(580, 13, 16),
  modalTitle: interText(FONT_WEIGHT.semibold, 17, 24, -0.17),
  cardTitle: interText(FONT_WEIGHT.medium, 17, 22, -0.17),
  subtitle: interText(FONT_WEIGHT.medium, 16, 22, -0.16),
  body: interText(FONT_WEIGHT.regular, 15, 22),
  field: interText(FONT_WEIGHT.book, 14, 20, -0.14),
  bodyStrong: interText(FONT_WEIGHT.medium, 15, 22),
  heading: interText(FONT_WEIGHT.semibold, 15, 22),
  reading: interText(FONT_WEIGHT.regular, 15, 24),
  callout: interText(FONT_WEIGHT.regular, 14, 20),
  calloutStrong: interText(FONT_WEIGHT.medium, 14, 20),
  label: interText(FONT_WEIGHT.semibold, 14, 20),
  footnote: interText(FONT_WEIGHT.regular, 13, 18),
  caption: interText(FONT_WEIGHT.regular, 12, 17),
  captionStrong: interText(FONT_WEIGHT.medium, 12, 17),
  fineprint: interText(FONT_WEIGHT.regular, 11, 16),
  tab: interText(FONT_WEIGHT.medium, 14, 20),
  counter: interText(FONT_WEIGHT.semibold, 11, 14),
  badgeCount: interText(FONT_WEIGHT.semibold, 10, 14),
  navLabel: interText(FONT_WEIGHT.medium, 11, 14),
  releaseCardMeta: interText(FONT_WEIGHT.regular, 12.5, 16),
});
