import { decodeHtmlEntities, findTagsEnd, removeHiddenHtml } from '@/shared/lib/html-text';

export type HtmlTag = { name: string; isClosing: boolean; attributes: string };

const TOKEN = /<(\/?)([a-z][a-z\d]*)\b([^>]*)>|([^<]+)/gi;

/** The tags and texts of some HTML, one after the other. A "<" that begins no tag is dropped. */
export function* readHtmlTokens(html: string): Generator<HtmlTag | string> {
  const shown = removeHiddenHtml(html);
  const end = findTagsEnd(shown);
  for (const [, slash, name, attributes, text] of shown.slice(0, end).matchAll(TOKEN)) {
    yield name
      ? { name: name.toLowerCase(), isClosing: slash === '/', attributes: attributes ?? '' }
      : text!;
  }
  for (const [text] of shown.slice(end).matchAll(/[^<]+/g)) yield text;
}

/** The decoded value of an attribute in quotes; one without quotes counts where the caller takes it. */
export function readHtmlAttribute(
  { attributes }: HtmlTag,
  name: 'href' | 'src',
  { isBareTaken = false } = {},
): string {
  const pattern = `(?:^|\\s)${name}\\s*=\\s*(?:"([^"]*)"|'([^']*)'${isBareTaken ? '|([^\\s"\'>]+)' : ''})`;
  const [, double, single, bare] = new RegExp(pattern, 'i').exec(attributes) ?? [];
  return decodeHtmlEntities(double ?? single ?? bare ?? '').trim();
}
