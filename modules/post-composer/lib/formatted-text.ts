import {
  EMPTY_POST,
  findLinkRange,
  findQuoteExit,
  getCaretFormat,
  isCollapsed,
  isLineWithoutCharacters,
  isMarkActive,
  isQuoteLineAt,
  linkSelection,
  removeLink,
  type TextMark,
  type TextSelection,
  toggleMarkInRange,
  toggleQuoteLines,
  toggleTypingMark,
  typeIntoPost,
  unquoteLine,
} from '@/modules/post-composer/lib/post-formatting';
import {
  type EditablePost,
  findTextReplacement,
  POST_MAX_LENGTH,
  type TextFormat,
  type TextReplacement,
} from '@/modules/posts/lib/editable-post';

/** A field may report the caret of an edit this long before its text. */
const CARET_AHEAD_MS = 50;

/** A text being written: every change yields another one. */
export type FormattedText = {
  post: EditablePost;
  selection: TextSelection;
  /** What the field is told to select again: a range whose look has changed. */
  placedSelection: TextSelection | null;
  /** How the next character looks that is typed at that caret. */
  typing: { format: TextFormat; caret: number } | null;
  lastMove: { from: TextSelection; time: number } | null;
};

export const EMPTY_TEXT: FormattedText = {
  post: EMPTY_POST,
  selection: { start: 0, end: 0 },
  placedSelection: null,
  typing: null,
  lastMove: null,
};

const toCaret = (position: number): TextSelection => ({ start: position, end: position });

const getTypingFormat = ({ typing, selection }: FormattedText): TextFormat | null =>
  typing && isCollapsed(selection) && typing.caret === selection.start ? typing.format : null;

/** What the toolbar shows as switched on. */
export function describeSelection(text: FormattedText) {
  const { post, selection } = text;
  const typingFormat = getTypingFormat(text);
  return {
    link: findLinkRange(post, selection),
    isQuote: typingFormat?.isQuote ?? isQuoteLineAt(post, selection.start),
    isBold: isMarkActive(post, selection, 'isBold', typingFormat),
    isItalic: isMarkActive(post, selection, 'isItalic', typingFormat),
  };
}

/** What was selected when the text was changed. */
function findSelectionBefore(
  { post, selection, lastMove }: FormattedText,
  text: string,
  now: number,
): TextSelection {
  const isAhead =
    lastMove !== null &&
    isCollapsed(selection) &&
    now - lastMove.time <= CARET_AHEAD_MS &&
    selection.start - lastMove.from.end === text.length - post.text.length;
  const selected = isAhead ? lastMove.from : selection;
  const { start, end } = selected;
  const held = post.text.slice(start, end);
  const holds = text.slice(start, end + text.length - post.text.length);
  // Whoever has just left a range for its end types on there, or deletes its last letter.
  const isBehind = holds !== '' && (holds.startsWith(held) || holds === held.slice(0, -1));
  return isBehind ? toCaret(end) : selected;
}

/** Beside equal characters the texts don't tell which of them are new or gone: the selection does. */
function findEdit(before: string, after: string, selected: TextSelection): TextReplacement {
  const end = selected.end + after.length - before.length;
  // At a caret, what stood before it may be gone.
  const start = Math.min(selected.start, end);
  const isSelected =
    start >= 0 &&
    after.slice(0, start) === before.slice(0, start) &&
    after.slice(end) === before.slice(selected.end);
  return isSelected
    ? { start, end: selected.end, insertedLength: end - start }
    : findTextReplacement(before, after);
}

export function changeText(current: FormattedText, text: string, now: number): FormattedText {
  const { post, typing } = current;
  const selected = findSelectionBefore(current, text, now);
  const exit = findQuoteExit(post, text, selected.start);
  if (exit !== null) {
    // The line break is taken back: the field shows the old text, and keeps its caret by itself.
    return {
      post: unquoteLine(post, exit),
      selection: toCaret(exit),
      placedSelection: null,
      typing: typing && { ...typing, format: { ...typing.format, isQuote: false } },
      lastMove: null,
    };
  }
  const edit = findEdit(post.text, text, selected);
  const { start, insertedLength } = edit;
  // By the place of the change: the selection may have moved on already.
  const used = typing?.caret === start ? typing : null;
  const caret = start + insertedLength;
  return {
    post: typeIntoPost(post, text, used?.format ?? null, edit),
    selection: toCaret(caret),
    placedSelection: null,
    typing: used ? { ...used, caret } : null,
    lastMove: null,
  };
}

export function changeSelection(
  current: FormattedText,
  selection: TextSelection,
  now: number,
): FormattedText {
  const { placedSelection: placed, selection: from } = current;
  // The field reports a caret behind a range that it selects anew.
  const isEcho =
    placed !== null &&
    !isCollapsed(placed) &&
    isCollapsed(selection) &&
    selection.start === placed.end;
  // After typing the field reports the place that is known already: nothing is drawn for it.
  const isKnown = placed === null && selection.start === from.start && selection.end === from.end;
  if (isEcho || isKnown) return current;
  return { ...current, selection, placedSelection: null, lastMove: { from, time: now } };
}

const placeRange = ({ selection }: FormattedText): TextSelection | null =>
  isCollapsed(selection) ? null : { ...selection };

export function toggleMark(current: FormattedText, mark: TextMark): FormattedText {
  const { post, selection } = current;
  if (!isCollapsed(selection)) {
    return {
      ...current,
      post: toggleMarkInRange(post, selection, mark),
      placedSelection: placeRange(current),
    };
  }
  const caret = selection.start;
  const format = getTypingFormat(current) ?? getCaretFormat(post, caret);
  return { ...current, typing: { format: toggleTypingMark(format, mark), caret } };
}

export function toggleQuote(current: FormattedText): FormattedText {
  const { post, selection, typing } = current;
  const caret = selection.start;
  const isQuote = !describeSelection(current).isQuote;
  if (isLineWithoutCharacters(post, caret)) {
    const format = getTypingFormat(current) ?? getCaretFormat(post, caret);
    return { ...current, typing: { format: { ...format, isQuote }, caret } };
  }
  return {
    ...current,
    post: toggleQuoteLines(post, selection),
    placedSelection: placeRange(current),
    typing: typing && { ...typing, format: { ...typing.format, isQuote } },
  };
}

/** Null when the post would become too long. */
export function addLink(current: FormattedText, href: string): FormattedText | null {
  const { post, selection } = linkSelection(current.post, current.selection, href);
  if (post.text.length > POST_MAX_LENGTH) return null;
  return {
    post,
    selection,
    // Behind an address that was put into the text, the field finds the caret's place by itself.
    placedSelection: placeRange(current),
    typing: null,
    lastMove: null,
  };
}

export function removeLinkAtCaret(current: FormattedText): FormattedText {
  const link = findLinkRange(current.post, current.selection);
  return link ? { ...current, post: removeLink(current.post, link) } : current;
}
