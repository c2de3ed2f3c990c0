/*
 * Checks the pure functions that edit a post's text and its per-character formats: quotes, marks,
 * links and typed addresses. Most cases parse a short piece of HTML, apply one or two edits and
 * compare the resulting runs in a compact notation.
 */
import {
  EMPTY_POST,
  findLinkRange,
  findQuoteExit,
  getCaretFormat,
  isLineWithoutCharacters,
  isMarkActive,
  linkSelection,
  toFormattedRuns,
  toggleMarkInRange,
  toggleQuoteLines,
  toLinkHref,
  typeIntoPost,
  unquoteLine,
} from '@/modules/post-composer/lib/post-formatting';
import { type EditablePost, toEditablePost } from '@/modules/posts/lib/editable-post';

const QUOTE = '<blockquote>q</blockquote>';

/** The runs, each followed by a letter for each of its formats. */
const draw = (post: EditablePost) =>
  toFormattedRuns(post).map(({ text, format }) => {
    // Underline isn't drawn, so a difference in it alone would show up as two runs with the same
    // letters.
    const { isBold, isItalic, isQuote, href } = format;
    return [text, isBold && 'b', isItalic && 'i', isQuote && 'q', href].filter(Boolean).join('|');
  });

const at = (start: number, end = start) => ({ start, end });

it('an empty post has nothing but a plain caret', () => {
  expect(getCaretFormat(EMPTY_POST, 0)).toMatchObject({ isQuote: false, isBold: false });
  expect(isLineWithoutCharacters(EMPTY_POST, 0)).toBe(true);
  expect(draw(EMPTY_POST)).toEqual([]);
});

it('a quote goes on with the next line, and ends with a break in an empty one', () => {
  const quote = toEditablePost(`a<div></div>${QUOTE}`);
  const next = typeIntoPost(quote, 'a\nq\n', null);
  expect(draw(next)).toEqual(['a\n', 'q\n|q']);
  // Position 4 is the empty last line. It has no character of its own, so the break at 3 answers
  // for it, and unquoteLine changes that break too.
  expect(getCaretFormat(next, 4).isQuote).toBe(true);
  expect(findQuoteExit(next, 'a\nq\n\n', 4)).toBe(4);
  expect(getCaretFormat(unquoteLine(next, 4), 4).isQuote).toBe(false);
  expect(findQuoteExit(quote, 'a\nq\n', 3)).toBeNull();
  expect(findQuoteExit(next, 'a\nq\n\n\n', 4)).toBeNull();
});

it('of several empty lines the caret tells in which one the break was typed', () => {
  const post = typeIntoPost(toEditablePost(QUOTE), 'q\n\n\nb', null);
  const typed = 'q\n\n\n\nb';
  // The texts show only that a run of breaks grew by one. Caret 2 picks the line, and once that
  // line is plain the same edit ends no quote.
  expect(findQuoteExit(post, typed, 2)).toBe(2);
  expect(findQuoteExit(unquoteLine(post, 2), typed, 2)).toBeNull();
});

it('a mark that is on in part comes on as a whole', () => {
  const post = toEditablePost('a<b>b</b>c');
  const bold = toggleMarkInRange(post, at(0, 2), 'isBold');
  expect(draw(bold)).toEqual(['ab|b', 'c']);
  expect(draw(toggleMarkInRange(bold, at(0, 2), 'isBold'))).toEqual(['abc']);
  expect(isMarkActive(post, at(2), 'isBold', null)).toBe(true);
  // The range 1 to 3 holds nothing but line breaks, which hasMark skips, so the mark counts as on.
  expect(isMarkActive(toEditablePost('a<br><br>b'), at(1, 3), 'isBold', null)).toBe(true);
});

it('the first selected line decides whether all become quotes', () => {
  const post = toEditablePost(`${QUOTE}b`);
  expect(draw(toggleQuoteLines(post, at(0, 3)))).toEqual(['q\nb']);
  expect(draw(toggleQuoteLines(toEditablePost(`b${QUOTE}`), at(0, 3)))).toEqual(['b\nq|q']);
});

it('a link is found from within and from its edges', () => {
  const post = toEditablePost('a<a href="/b">bc</a><a href="/d">d</a>e');
  const find = (start: number, end?: number) => findLinkRange(post, at(start, end))?.href ?? null;
  // In "abcde" the links cover 1 to 3 and 3 to 4. At 3, where they meet, the character before the
  // caret wins, hence '/b'.
  expect([0, 1, 2, 3, 4, 5].map((place) => find(place))).toEqual([
    null,
    '/b',
    '/b',
    '/b',
    '/d',
    null,
  ]);
  // For a range only its first character counts: 0 is plain, although the range goes on into a
  // link.
  expect(find(0, 3)).toBeNull();
  expect(find(2, 5)).toBe('/b');
});

it('at a caret the address itself is written, in the format around it', () => {
  const post = toEditablePost('<b>ab</b>');
  const linked = linkSelection(post, at(1), 'https://c');
  expect(draw(linked.post)).toEqual(['a|b', 'https://c|b|https://c', 'b|b']);
  // The caret lands behind the address: 1 + 9 characters = 10.
  expect(linked.selection).toEqual(at(10));
  const letter = linkSelection(EMPTY_POST, at(0), 'mailto:a@b.c');
  // "mailto:" is kept in the link but left out of the visible text.
  expect(draw(letter.post)).toEqual(['a@b.c|mailto:a@b.c']);
  expect(draw(linkSelection(post, at(0, 1), '/c').post)).toEqual(['a|b|/c', 'b|b']);
});

it.each([
  ['  ', null],
  [' a.b ', 'https://a.b'],
  ['ftp://a.b', 'https://ftp://a.b'],
  ['HTTP://a.b', 'HTTP://a.b'],
  ['//a.b', '//a.b'],
  ['mailto:a@b.c', 'mailto:a@b.c'],
  ['a@b.c', 'mailto:a@b.c'],
  ['a.b/@c.d', 'https://a.b/@c.d'],
])('the typed address "%s" leads to %p', (typed, href) => {
  expect(toLinkHref(typed)).toBe(href);
});
