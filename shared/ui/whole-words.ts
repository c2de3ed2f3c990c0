import { useState } from 'react';
import { type LayoutChangeEvent, useWindowDimensions } from 'react-native';

import { TEXT_STYLE, type TextStyleName } from '@/shared/theme/typography';

/** How wide the letters of a word of wide ones are on average, as a share of their size. */
const LETTER_SHARE = 0.62;
/** Smaller letters can't be read: a word that is longer still is broken after all. */
const LEAST_SIZE = 10;
/** A line may end after a hyphen. */
const UNBROKEN = /[^\s-]+-?/g;

/** The room that a text needs on one line. */
export const getTextRoom = (text: string, fontSize: number): number =>
  text.length * fontSize * LETTER_SHARE;

/** The room that a text needs at least: with less a word of it would be broken. */
export const getWordRoom = (text: string, fontSize: number): number =>
  Math.max(0, ...(text.match(UNBROKEN) ?? []).map((word) => getTextRoom(word, fontSize)));

/** The same for texts that stand side by side, in the size that the user reads them. */
export function useWordRoom(texts: readonly string[], variant: TextStyleName): number {
  const { fontScale } = useWindowDimensions();
  const { fontSize } = TEXT_STYLE[variant];
  return Math.max(...texts.map((text) => getWordRoom(text, fontSize))) * fontScale;
}

/** What a text is drawn with that gets smaller where its longest word would be broken. */
export function useWholeWords(text: string, variant: TextStyleName) {
  const [room, setRoom] = useState(Infinity);
  const { fontSize, lineHeight, letterSpacing } = TEXT_STYLE[variant];
  const scale = Math.max(room / getWordRoom(text, fontSize), LEAST_SIZE / fontSize);

  return {
    variant,
    maxFontSizeMultiplier: Math.max(scale, 1),
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => setRoom(nativeEvent.layout.width),
    style: [
      // As wide as its parent, whatever its own size: the room doesn't follow the text.
      { alignSelf: 'stretch' } as const,
      scale < 1 && {
        fontSize: fontSize * scale,
        lineHeight: lineHeight * scale,
        letterSpacing: letterSpacing * scale,
      },
    ],
  };
}
