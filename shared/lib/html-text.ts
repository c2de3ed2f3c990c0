const NAMED_REFERENCES: ReadonlyMap<string, string> = new Map([
  ['amp', '&'],
  ['lt', '<'],
  ['gt', '>'],
  ['quot', '"'],
  ['apos', "'"],
  ['nbsp', ' '],
  ['mdash', '—'],
  ['ndash', '–'],
  ['laquo', '«'],
  ['raquo', '»'],
  ['hellip', '…'],
]);

const LAST_CODE_POINT = 0x10ffff;

/** Decodes each reference once: what a decoding yields is text. An unknown one stays as written. */
export const decodeHtmlEntities = (text: string): string =>
  text.replace(
    /&(?:#(x?)([\da-f]+)|([a-z]+));/gi,
    (reference: string, hex: string, digits?: string, name?: string) => {
      if (!digits) return NAMED_REFERENCES.get(name!.toLowerCase()) ?? reference;
      const code = parseInt(digits, hex ? 16 : 10);
      return code <= LAST_CODE_POINT ? String.fromCodePoint(code) : reference;
    },
  );

/** Drops comments, scripts and styles with all that they hold. */
export const removeHiddenHtml = (html: string): string =>
  html.replace(/<!--.*?(?:-->|$)|<(script|style)\b.*?(?:<\/\1\s*>|$)/gis, '');

const LINE_TAG = /<\s*(?:br|\/?\s*(?:p|div|li|h[1-6]|blockquote)|ul|ol)\b[^>]*>/gi;

/** The text alone, its lines without blank ones between them: for excerpts and spoken labels. */
export function htmlToPlainText(html: string | null | undefined): string {
  const text = removeHiddenHtml(html ?? '')
    .replace(LINE_TAG, '\n')
    .replace(/<[^>]*>/g, '')
    // A tag that the end of the text has cut off.
    .replace(/<\/?[a-z].*$/is, '');
  return decodeHtmlEntities(text)
    .replace(/[^\S\n]+/g, ' ')
    .replace(/\s*\n\s*/g, '\n')
    .trim();
}
