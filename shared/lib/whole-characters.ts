/** What a reader takes for one character: an emoji with all its parts, a letter with its marks. */
const CHARACTER =
  /\p{Regional_Indicator}{2}|\P{M}[\p{M}\p{Emoji_Modifier}]*(?:\u200D\P{M}[\p{M}\p{Emoji_Modifier}]*)*/gsu;

/** Empty for an empty text. */
export const getFirstCharacter = (text: string): string => text.match(CHARACTER)?.[0] ?? '';

/** As many of the text's first characters as fit. */
export function getBeginning(text: string, maxLength: number): string {
  if (text.length <= maxLength) return text;
  let length = 0;
  for (const { 0: character, index } of text.matchAll(CHARACTER)) {
    if (index + character.length > maxLength) break;
    length = index + character.length;
  }
  return text.slice(0, length);
}

/** The same, with "…" where something is left out. */
export const cutText = (text: string, maxLength: number): string =>
  text.length <= maxLength ? text : `${getBeginning(text, maxLength)}…`;
