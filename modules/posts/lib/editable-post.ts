import type { PostUpdate } from '@/shared/api/generated/endpoints/profile-posts/profile-posts';
import { decodeHtmlEntities } from '@/shared/lib/html-text';
import { type HtmlTag, readHtmlAttribute, readHtmlTokens } from '@/shared/lib/html-tokens';

/** How one character looks. Formats are values: many characters share one, and none is ever changed. */
export type TextFormat = {
  isBold: boolean;
  isItalic: boolean;
  isUnderline: boolean;
  /** Counts for a whole line: the format of its first character says it, or of its line feed. */
  isQuote: boolean;
  href: string | null;
};

/** The text of a post as it is written, with one format for each of its UTF-16 units. */
export type EditablePost = { text: string; formats: readonly TextFormat[] };

/** The span of an old text that a new one has replaced. */
export type TextReplacement = { start: number; end: number; insertedLength: number };

export const PLAIN_FORMAT: TextFormat = {
  isBold: false,
  isItalic: false,
  isUnderline: false,
  isQuote: false,
  href: null,
};

export const POST_MAX_LENGTH = 5000;

const COUNTED_TAGS: ReadonlyMap<string, 'bold' | 'italic' | 'underline'> = new Map([
  ['b', 'bold'],
  ['strong', 'bold'],
  ['i', 'italic'],
  ['em', 'italic'],
  ['u', 'underline'],
]);
const LINE_TAG = /^(?:p|div|li|ul|ol|h[1-6]|blockquote)$/;
const LINK = /^(?:https?:\/\/|\/|mailto:|tel:)/i;

export function trimEditablePost({ text, formats }: EditablePost): EditablePost {
  const trimmed = text.trim();
  const start = text.length - text.trimStart().length;
  return { text: trimmed, formats: formats.slice(start, start + trimmed.length) };
}

/** Reads the HTML of a post, the service's or the app's own, as text to be edited. */
export function toEditablePost(html: string): EditablePost {
  const open = { bold: 0, italic: 0, underline: 0, quote: 0 };
  const formats: TextFormat[] = [];
  let text = '';
  let href: string | null = null;

  const append = (piece: string) => {
    const format = {
      isBold: open.bold > 0,
      isItalic: open.italic > 0,
      isUnderline: open.underline > 0,
      isQuote: open.quote > 0,
      href,
    };
    text += piece;
    for (let unit = 0; unit < piece.length; unit += 1) formats.push(format);
  };

  const readTag = (tag: HtmlTag) => {
    const { name, isClosing } = tag;
    const count = (kind: keyof typeof open) => {
      open[kind] = Math.max(0, open[kind] + (isClosing ? -1 : 1));
    };
    const counted = COUNTED_TAGS.get(name);
    if (counted) count(counted);
    if (name === 'a') {
      const address = isClosing ? '' : readHtmlAttribute(tag, 'href', { isBareTaken: true });
      href = LINK.test(address) ? address : null;
    }
    if (name === 'br') append('\n');
    if (LINE_TAG.test(name) && text !== '' && !text.endsWith('\n')) append('\n');
    if (name === 'blockquote') count('quote');
  };

  for (const token of readHtmlTokens(html)) {
    if (typeof token === 'string') append(decodeHtmlEntities(token.replace(/\r\n?/g, '\n')));
    else readTag(token);
  }
  return trimEditablePost({ text, formats });
}

/** The format of what is typed in place of the characters from `start` to `end`. */
export function getTypedFormat(
  { text, formats }: EditablePost,
  start: number,
  end: number,
): TextFormat {
  const getNeighbour = (place: number) => (text[place] === '\n' ? undefined : formats[place]);
  const left = getNeighbour(start - 1);
  const right = getNeighbour(end);
  // A link takes in what is typed inside it, not what is typed at its ends.
  const href = left && left.href === right?.href ? left.href : null;
  const format = left ?? right ?? PLAIN_FORMAT;
  return format.href === href ? format : { ...format, href };
}

/** Emoji are pairs of units, and many begin or end alike. */
const isPairCut = (text: string, place: number) =>
  /^[\uD800-\uDBFF][\uDC00-\uDFFF]/.test(text.slice(place - 1, place + 1));

export function findTextReplacement(before: string, after: string): TextReplacement {
  const shorter = Math.min(before.length, after.length);
  let start = 0;
  while (start < shorter && before[start] === after[start]) start += 1;
  if (isPairCut(before, start) || isPairCut(after, start)) start -= 1;
  let kept = 0;
  while (
    kept < shorter - start &&
    before[before.length - 1 - kept] === after[after.length - 1 - kept]
  ) {
    kept += 1;
  }
  if (isPairCut(before, before.length - kept) || isPairCut(after, after.length - kept)) kept -= 1;
  return { start, end: before.length - kept, insertedLength: after.length - kept - start };
}

/** The post with another text: what was not touched keeps its formats. */
export function applyTextEdit(
  post: EditablePost,
  text: string,
  chooseFormat = ({ start, end }: TextReplacement) => getTypedFormat(post, start, end),
  replacement = findTextReplacement(post.text, text),
): EditablePost {
  const { start, end, insertedLength } = replacement;
  const inserted = new Array<TextFormat>(insertedLength).fill(chooseFormat(replacement));
  return {
    text,
    formats: [...post.formats.slice(0, start), ...inserted, ...post.formats.slice(end)],
  };
}

type Stretch = { text: string; format: TextFormat };

/** Cuts a part of the text where its look changes. */
function cutStretches(
  { text, formats }: EditablePost,
  start: number,
  end: number,
  isAlike: (one: TextFormat, other: TextFormat) => boolean,
): Stretch[] {
  const stretches: Stretch[] = [];
  let from = start;
  for (let place = start + 1; place <= end; place += 1) {
    if (place < end && isAlike(formats[from]!, formats[place]!)) continue;
    stretches.push({ text: text.slice(from, place), format: formats[from]! });
    from = place;
  }
  return start < end ? stretches : [];
}

const hasSameLook = (one: TextFormat, other: TextFormat) =>
  one === other ||
  (one.isBold === other.isBold &&
    one.isItalic === other.isItalic &&
    one.isUnderline === other.isUnderline &&
    one.href === other.href);

const escapeHtml = (text: string) =>
  text.replace(/&/g, '&amp;').replace(/</g, '&lt;').replace(/>/g, '&gt;');

function toInlineHtml({ text, format }: Stretch): string {
  let html = escapeHtml(text);
  if (format.isUnderline) html = `<u>${html}</u>`;
  if (format.isItalic) html = `<i>${html}</i>`;
  if (format.isBold) html = `<b>${html}</b>`;
  if (format.href === null) return html;
  return `<a href="${escapeHtml(format.href).replace(/"/g, '&quot;')}">${html}</a>`;
}

/** Writes the one form of HTML that the app sends. */
export function toPostHtml(post: EditablePost): string {
  let html = '';
  let start = 0;
  let isInQuote = false;
  for (const line of post.text.split('\n')) {
    const isQuote = post.formats[start]?.isQuote ?? false;
    const inline = cutStretches(post, start, start + line.length, hasSameLook)
      .map(toInlineHtml)
      .join('');
    if (isInQuote && !isQuote) html += '</blockquote>';
    if (isQuote) html += (isInQuote ? '<br>' : '<blockquote>') + inline;
    else html += start === 0 && inline ? inline : `<div>${inline || '<br>'}</div>`;
    isInQuote = isQuote;
    start += line.length + 1;
  }
  return isInQuote ? `${html}</blockquote>` : html;
}

const WEB_ADDRESS = /^https?:\/\//i;
/** The scheme and two characters. */
const SHORTEST_ADDRESS = 9;

const count = (text: string, sign: string) => text.split(sign).length - 1;

/** Without the signs that end the sentence around the address. */
function trimAddress(address: string): string {
  let trimmed = address;
  while (
    /[.,!?;:…)\]]$/.test(trimmed) &&
    !(trimmed.endsWith(')') && count(trimmed, '(') >= count(trimmed, ')'))
  ) {
    trimmed = trimmed.slice(0, -1);
  }
  return trimmed;
}

/** The first web address of a post, which its preview shows. */
export function getFirstLink(post: EditablePost): string | null {
  const stretches = cutStretches(
    post,
    0,
    post.text.length,
    (one, other) => one.href === other.href,
  );
  for (const { text, format } of stretches) {
    if (format.href !== null) {
      if (WEB_ADDRESS.test(format.href)) return format.href;
      continue;
    }
    const found = (text.match(/https?:\/\/[^\s<>"'«»]+/gi) ?? [])
      .map(trimAddress)
      .find((address) => address.length >= SHORTEST_ADDRESS);
    if (found) return found;
  }
  return null;
}

/**
 * What saves an edited post, or null when there is nothing to save. A text alone counts as one edit: of
 * several it doesn't tell what lay between them.
 */
export function buildPostUpdate(
  post: EditablePost,
  edited: EditablePost | string,
): PostUpdate | null {
  const saved = trimEditablePost(
    typeof edited === 'string' ? applyTextEdit(post, edited.trim()) : edited,
  );
  if (saved.text === post.text) return null;
  const link = getFirstLink(saved);
  return {
    content: toPostHtml(saved),
    ...(link !== getFirstLink(post) && { linkPreviewUrl: link }),
  };
}
