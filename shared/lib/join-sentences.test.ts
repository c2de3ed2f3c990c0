/*
 * Checks that full stops are neither doubled nor left at the end, and blank phrases vanish.
 */
import { joinSentences } from '@/shared/lib/join-sentences';

it.each([
  [['Анна..', 'Новый трек?', undefined, '  ', 'Сегодня.'], 'Анна. Новый трек? Сегодня'],
  [['И ещё…', 'видео', 'два'], 'И ещё… видео. два'],
  [[], ''],
])('%p', (phrases, text) => {
  expect(joinSentences(phrases)).toBe(text);
});
