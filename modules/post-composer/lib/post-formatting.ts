import { EMAIL_ADDRESS } from '@/modules/account/lib/email-address';
import {
  applyTextEdit,
  type EditablePost,
  findTextReplacement,
  getTypedFormat,
  PLAIN_FORMAT,
  type TextFormat,
  type TextReplacement,
} from '@/modules/posts/lib/editable-post';

export const EMPTY_POST: EditablePost = { text: '', formats: [] };

/** Positions count UTF-16 units, as text fields do; without an extent it is a caret. */
export type TextSelection = { start: number; end: number };

/** A stretch of text that leads to one address. */
export type LinkRange = TextSelection & { href: string };

/** A stretch of text that looks one way. */
export type FormattedRun = { text: string; format: TextFormat };

/** What can be switched on and off for a character. */
export type TextMark = 'isBold' | 'isItalic' | 'isUnderline' | 'isQuote';

export const isCollapsed = ({ start, end }: TextSelection): boolean => start === end;

const findLineStart = ({ text }: EditablePost, position: number): number =>
  position === 0 ? 0 : text.lastIndexOf('\n', position - 1) + 1;

/** Where the line ends, before its line break. */
function findLineEnd({ text }: EditablePost, position: number): number {
  const end = text.indexOf('\n', position);
  return end < 0 ? text.length : end;
}

/** The empty last line has no character that could hold its format. */
export const isLineWithoutCharacters = (post: EditablePost, position: number): boolean =>
  findLineStart(post, position) === post.text.length;

/** One character says for a whole line whether it is a quote: its first, or the break before it. */
function findQuoteHolder(post: EditablePost, position: number): number {
  const start = findLineStart(post, position);
  return start === post.text.length ? start - 1 : start;
}

export const isQuoteLineAt = (post: EditablePost, position: number): boolean =>
  post.formats[findQuoteHolder(post, position)]?.isQuote ?? false;

const withQuote = (format: TextFormat, isQuote: boolean): TextFormat =>
  format.isQuote === isQuote ? format : { ...format, isQuote };

/** How a character looks that is typed over that stretch. */
const getNewFormat = (post: EditablePost, start: number, end: number): TextFormat =>
  withQuote(getTypedFormat(post, start, end), isQuoteLineAt(post, start));

export const getCaretFormat = (post: EditablePost, position: number): TextFormat =>
  getNewFormat(post, position, position);

export const typeIntoPost = (
  post: EditablePost,
  text: string,
  typingFormat: TextFormat | null,
  edit?: TextReplacement,
): EditablePost =>
  applyTextEdit(
    post,
    text,
    ({ start, end }) => typingFormat ?? getNewFormat(post, start, end),
    edit,
  );

/** Where a line break was typed into an empty line of a quote, which ends it; null for any other edit. */
export function findQuoteExit(post: EditablePost, text: string, caret: number): number | null {
  const { start, end, insertedLength } = findTextReplacement(post.text, text);
  if (start !== end || insertedLength !== 1 || text[start] !== '\n') return null;
  // Among several line breaks the texts don't tell which one is new: the caret does.
  let runStart = start;
  while (post.text[runStart - 1] === '\n') runStart -= 1;
  const place = caret >= runStart && caret <= start ? caret : start;
  const isEmptyLine = findLineStart(post, place) === place && findLineEnd(post, place) === place;
  return isEmptyLine && isQuoteLineAt(post, place) ? place : null;
}

const changeFormats = (
  post: EditablePost,
  { start, end }: TextSelection,
  change: Partial<TextFormat>,
): EditablePost => ({
  text: post.text,
  formats: post.formats.map((format, place) =>
    place >= start && place < end ? { ...format, ...change } : format,
  ),
});

export function unquoteLine(post: EditablePost, position: number): EditablePost {
  const holder = findQuoteHolder(post, position);
  return changeFormats(post, { start: holder, end: holder + 1 }, { isQuote: false });
}

/** Line breaks look the same either way. */
const hasMark = ({ text, formats }: EditablePost, { start, end }: TextSelection, mark: TextMark) =>
  formats.slice(start, end).every((format, place) => text[start + place] === '\n' || format[mark]);

export const isMarkActive = (
  post: EditablePost,
  selection: TextSelection,
  mark: TextMark,
  typingFormat: TextFormat | null,
): boolean =>
  isCollapsed(selection)
    ? (typingFormat ?? getCaretFormat(post, selection.start))[mark]
    : hasMark(post, selection, mark);

/** A range that has the mark in part has it as a whole afterwards. */
export const toggleMarkInRange = (
  post: EditablePost,
  range: TextSelection,
  mark: TextMark,
): EditablePost => changeFormats(post, range, { [mark]: !hasMark(post, range, mark) });

export const toggleTypingMark = (format: TextFormat, mark: TextMark): TextFormat => ({
  ...format,
  [mark]: !format[mark],
});

/** The first of the selected lines decides for all. */
export const toggleQuoteLines = (post: EditablePost, { start, end }: TextSelection): EditablePost =>
  changeFormats(
    post,
    { start: findLineStart(post, start), end: findLineEnd(post, end) + 1 },
    { isQuote: !isQuoteLineAt(post, start) },
  );

/** The link in which the selection begins, or at whose edge the caret stands. */
export function findLinkRange(
  { formats }: EditablePost,
  selection: TextSelection,
): LinkRange | null {
  const before = selection.start - 1;
  const probe = isCollapsed(selection) && formats[before]?.href ? before : selection.start;
  const href = formats[probe]?.href;
  if (!href) return null;
  let start = probe;
  let end = probe + 1;
  while (formats[start - 1]?.href === href) start -= 1;
  while (formats[end]?.href === href) end += 1;
  return { start, end, href };
}

export const removeLink = (post: EditablePost, range: TextSelection): EditablePost =>
  changeFormats(post, range, { href: null });

/** Pages may have an "@" in their paths. */
const isEmail = (address: string) => EMAIL_ADDRESS.test(address) && !/[/:]/.test(address);

const WHOLE_ADDRESS = /^(?:https?:\/\/|\/|mailto:|tel:)/i;

/** What a typed address leads to; null for none. */
export function toLinkHref(typed: string): string | null {
  const address = typed.trim();
  if (!address) return null;
  if (WHOLE_ADDRESS.test(address)) return address;
  return `${isEmail(address) ? 'mailto:' : 'https://'}${address}`;
}

/** Links what is selected. At a caret the address itself is put into the text. */
export function linkSelection(
  post: EditablePost,
  selection: TextSelection,
  href: string,
): { post: EditablePost; selection: TextSelection } {
  if (!isCollapsed(selection)) return { post: changeFormats(post, selection, { href }), selection };
  const { start } = selection;
  const format = { ...getCaretFormat(post, start), href };
  const address = href.replace(/^mailto:/i, '');
  const end = start + address.length;
  return {
    post: {
      text: post.text.slice(0, start) + address + post.text.slice(start),
      formats: [
        ...post.formats.slice(0, start),
        ...Array<TextFormat>(address.length).fill(format),
        ...post.formats.slice(start),
      ],
    },
    selection: { start: end, end },
  };
}

const isAlike = (one: TextFormat, other: TextFormat) =>
  one === other ||
  (one.isBold === other.isBold &&
    one.isItalic === other.isItalic &&
    one.isUnderline === other.isUnderline &&
    one.isQuote === other.isQuote &&
    one.href === other.href);

/** The text as it is drawn: a line is a quote as a whole. */
export function toFormattedRuns({ text, formats }: EditablePost): FormattedRun[] {
  const runs: FormattedRun[] = [];
  let isQuote = false;
  let from = 0;
  let runFormat = PLAIN_FORMAT;
  for (let place = 0; place < text.length; place += 1) {
    const own = formats[place]!;
    if (place === 0 || text[place - 1] === '\n') isQuote = own.isQuote;
    const format = text[place] === '\n' ? own : withQuote(own, isQuote);
    if (place > 0 && !isAlike(format, runFormat)) {
      runs.push({ text: text.slice(from, place), format: runFormat });
      from = place;
    }
    if (place === from) runFormat = format;
  }
  if (from < text.length) runs.push({ text: text.slice(from), format: runFormat });
  return runs;
}
