/*
 * Checks initials for stray whitespace, single words, surrogate pairs and blank names.
 */
import { getInitials } from '@/shared/ui/get-initials';

it.each([
  ['Лея Норд', 'ЛН'],
  ['  анна\tмария  ёлкина ', 'АЁ'],
  ['skryptonite', 'S'],
  ['🎧 dj 𝒜lex', '🎧𝒜'],
  ['   ', '·'],
])('%s', (name, initials) => {
  expect(getInitials(name)).toBe(initials);
});
