/*
 * Checks how a support chat is named, which titles are refused and how spaces are collapsed.
 */
import {
  collapseSpaces,
  describeTitleProblem,
  getSupportChatTitle,
} from '@/modules/messenger/lib/support-chat-title';

const WRONG_SIGN =
  'Название может содержать только буквы А-Я, цифры, пробел и символы # ! ( ) % $ @ * /';

/**
 * Fixed, since the year is shown just for a day outside of the current one: 2024 appears, 2026
 * doesn't.
 */
const NOW = new Date('2026-03-05T12:00:00');

it.each([
  ['  Моя   обложка ', '2026-01-01T12:00:00', 'Моя   обложка'],
  [' ', '2026-03-05T09:00:00', 'Обращение от 5 марта'],
  [null, '2024-03-05T09:00:00', 'Обращение от 5 марта 2024 г.'],
  [null, '', 'Обращение #123456'],
])('a chat with the title %j from %j is called %s', (title, createdAt, shown) => {
  expect(getSupportChatTitle({ id: '1234567', title, createdAt }, NOW)).toBe(shown);
});

// A hundred characters still pass. 'Ё' lies outside of the range А-Я, and a non-breaking space is
// not the plain one.
it.each([
  ['', null],
  ['Обложка #2 (50%) $ @ * / !', null],
  ['а'.repeat(100), null],
  ['а'.repeat(101), 'Название не должно превышать 100 символов'],
  ['Ёлка', WRONG_SIGN],
  ['Cover', WRONG_SIGN],
  ['Да, обложка', WRONG_SIGN],
  ['Да\u00A0нет', WRONG_SIGN],
])('%j is refused with %j', (title, problem) => {
  expect(describeTitleProblem(title)).toBe(problem);
});

it('spaces of all kinds become one', () => {
  expect(collapseSpaces('\u00A0Моя \n\t обложка ')).toBe('Моя обложка');
});
