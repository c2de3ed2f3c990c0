/*
 * Checks that the family names built by the typography styles exist both as font files and as CSS
 * rules, and that size and emphasis pick the expected cut. The paths are relative, so the tests
 * must run from the project root.
 */
import { existsSync, readFileSync } from 'node:fs';

import {
  FONT_FAMILY,
  FONT_WEIGHT,
  getEmphasisStyle,
  interWeight,
  OPTICAL_SIZE,
  TEXT_STYLE,
} from '@/shared/theme/typography';

it('every face that a text names ships to the phone and to the browser', () => {
  const browserRules = readFileSync('public/fonts/fonts.css', 'utf8');
  const families = [
    ...Object.values(TEXT_STYLE).map((style) => style.fontFamily),
    ...Object.values(FONT_FAMILY),
    interWeight(FONT_WEIGHT.book, OPTICAL_SIZE.medium).fontFamily,
    interWeight(FONT_WEIGHT.medium, OPTICAL_SIZE.medium).fontFamily,
  ];
  // Either gap counts as missing: no .ttf file, or no quoted name in the CSS. The quotes make the
  // match exact, so 'Inter-14-50' would not be found inside 'Inter-14-500'.
  const isMissing = (family: string) =>
    !existsSync(`assets/fonts/${family}.ttf`) || !browserRules.includes(`'${family}'`);
  expect(families.filter(isMissing)).toEqual([]);
});

it('small texts take the smallest optical size, display texts the largest', () => {
  expect(TEXT_STYLE.releaseCardMeta.fontFamily).toBe('Inter-14-400');
  expect(TEXT_STYLE.modalTitle.fontFamily).toBe('Inter-17-600');
  expect(TEXT_STYLE.playerTime.fontFamily).toBe('Inter-32-560');
});

it.each([
  [true, true, 32, 'Inter_600SemiBold_Italic'],
  [true, false, 32, 'Inter-32-600'],
  [false, true, undefined, 'Inter_400Regular_Italic'],
  [false, false, undefined, undefined],
])('bold %p and italic %p at %p', (isBold, isItalic, opticalSize, family) => {
  expect(getEmphasisStyle({ isBold, isItalic }, opticalSize)?.fontFamily).toBe(family);
});
