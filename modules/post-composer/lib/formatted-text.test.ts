/*
 * Replays what a text field reports, new texts and caret moves, and checks the post and selection
 * that come out. Each step takes the state returned by the one before, so the order of the nested
 * calls is the order of events. Times are passed in, which lets a test decide whether a caret move
 * belongs to the text that follows it.
 */
import {
  addLink,
  changeSelection,
  changeText,
  describeSelection,
  EMPTY_TEXT,
  type FormattedText,
  removeLinkAtCaret,
  toggleMark,
  toggleQuote,
} from '@/modules/post-composer/lib/formatted-text';
import { toPostHtml } from '@/modules/posts/lib/editable-post';

const NOW = 1000;

const type = (text: FormattedText, typed: string) => changeText(text, typed, NOW);
/**
 * By default a move happens at the same moment as the typing, so it may count as the caret of that
 * edit, told ahead of its text.
 */
const select = (text: FormattedText, start: number, end = start, time = NOW) =>
  changeSelection(text, { start, end }, time);
const write = ({ post }: FormattedText) => toPostHtml(post);

it('a mark pressed at a caret is for what is typed there next', () => {
  const pressed = toggleMark(type(EMPTY_TEXT, 'a'), 'isBold');
  expect(describeSelection(pressed).isBold).toBe(true);
  expect(describeSelection(toggleMark(pressed, 'isBold')).isBold).toBe(false);

  const elsewhere = select(pressed, 0);
  expect(describeSelection(elsewhere).isBold).toBe(false);
  // The field may report the caret of the edit before its text.
  const typed = type(select(select(elsewhere, 1), 2), 'ab');
  // The caret is at 2 already when "ab" arrives. One new character matches the move from 1 to 2,
  // so the edit is placed at 1, where the mark waits.
  expect(write(type(typed, 'abc'))).toBe('a<b>bc</b>');

  // What stands behind the caret may begin like what is typed.
  const between = toggleMark(select(type(EMPTY_TEXT, 'a b'), 1), 'isBold');
  expect(write(type(type(between, 'a  b'), 'a c b'))).toBe('a<b> c</b> b');

  // What was typed in it is gone, and the mark with it.
  const deleted = type(type(pressed, 'ab'), 'a');
  // Deleting "b" is a change at 1 while the mark waits at 2, so changeText drops it.
  expect(write(type(type(deleted, 'ac'), 'acd'))).toBe('acd');
});

it('of equal words the selected one is removed, of equal letters the one before the caret', () => {
  const words = toggleMark(select(type(EMPTY_TEXT, 'да да'), 3, 5), 'isBold');
  expect(write(type(select(words, 0, 3), 'да'))).toBe('<b>да</b>');
  const letters = toggleMark(select(type(EMPTY_TEXT, 'аа'), 1, 2), 'isBold');
  // Time 0 makes the move to 1 an old one. At NOW it would pass for the caret left by deleting the
  // selected second letter, and the bold letter would go instead.
  expect(write(type(select(letters, 1, 1, 0), 'а'))).toBe('<b>а</b>');
});

it('a range that was made bold stays selected, whatever caret the field reports behind it', () => {
  const range = select(type(EMPTY_TEXT, 'abc'), 0, 2);
  const bold = toggleMark(range, 'isBold');
  expect(write(bold)).toBe('<b>ab</b>c');
  expect(select(bold, 2)).toBe(bold);
  expect(write(type(select(bold, 2), 'ab!c'))).toBe('<b>ab!</b>c');
  expect(write(type(select(bold, 2), 'ac'))).toBe('<b>a</b>c');
  const word = toggleMark(select(type(EMPTY_TEXT, 'abc'), 0, 3), 'isBold');
  // Two letters fewer can't be one deletion at the end of the range, so "a" replaces the whole
  // word.
  expect(write(type(word, 'a'))).toBe('a');
  expect(select(bold, 1).selection).toEqual({ start: 1, end: 1 });
});

it.each([
  ['with the text', 0, true],
  ['30 ms before the text', 30, true],
  ['80 ms before the text', 80, false],
])('a break in an empty line leaves the quote when the caret is told %s', (_, ahead, isLeft) => {
  const quote = toggleQuote(select(type(EMPTY_TEXT, 'q\n\nb'), 0, 3));
  // Also at time 0, so that only the move to 3 below can count as ahead of the text.
  const emptyLine = select(select(quote, 0), 2, 2, 0);
  const moved = ahead ? select(emptyLine, 3, 3, NOW - ahead) : emptyLine;
  expect(type(moved, 'q\n\n\nb').post.text).toBe(isLeft ? 'q\n\nb' : 'q\n\n\nb');
});

it('a link is refused when the post would become too long', () => {
  const long = type(EMPTY_TEXT, 'a'.repeat(4990));
  expect(addLink(long, 'https://a.b')).toBeNull();
  const linked = addLink(long, 'https://ab')!;
  expect(linked.selection).toEqual({ start: 5000, end: 5000 });
  expect(describeSelection(linked).link?.start).toBe(4990);
  expect(describeSelection(removeLinkAtCaret(linked)).link).toBeNull();
});
