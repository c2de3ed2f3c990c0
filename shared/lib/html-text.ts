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

/**
 * Where the last tag ends. What stands behind it is text: looking there for the end of a tag, from
 * every "<" anew, can take minutes.
 */
export const findTagsEnd = (html: string): number => html.lastIndexOf('>') + 1;

const replaceTags = (html: string, tag: RegExp, by: string): string => {
  const end = findTagsEnd(html);
  return html.slice(0, end).replace(tag, by) + html.slice(end);
};

const LINE_TAG = /<\s*(?:(?:\/\s*)?(?:p|div|li|h[1-6]|blockquote)|br|ul|ol)\b[^>]*>/gi;

/** The text alone, its lines without blank ones between them: for excerpts and spoken labels. */
export function htmlToPlainText(html: string | null | undefined): string {
  const lines = replaceTags(removeHiddenHtml(html ?? ''), LINE_TAG, '\n');
  const text = replaceTags(lines, /<[^>]*>/g, '')
    // A tag that the end of the text has cut off.
    .replace(/<\/?[a-z].*$/is, '');
  return decodeHtmlEntities(text)
    .replace(/[^\S\n]+/g, ' ')
    .replace(/\s*\n\s*/g, '\n')
    .trim();
}
