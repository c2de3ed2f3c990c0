/*
 * Checks the address that a title suggests, and which addresses are well formed.
 */
import { isSlugWellFormed, slugifyTitle } from '@/modules/smart-links/lib/slug';

it.each([
  ['Ёлка — 2024!', 'elka-2024'],
  ['Щука и Объём', 'schuka-i-obem'],
  ['  --Hello--World--  ', 'hello-world'],
  ['Über Café', 'ber-caf'],
  ['Ъ', ''],
  // The cut comes last.
  [`${'a'.repeat(63)} b`, `${'a'.repeat(63)}-`],
])('%p becomes %p', (title, slug) => {
  expect(slugifyTitle(title)).toBe(slug);
});

// Both limits are inclusive: 3 and 64 signs pass, 2 and 65 don't. Capitals fail because nothing
// lower-cases them here.
it.each([
  ['ab', false],
  ['abc', true],
  ['Abc', false],
  ['a_b', false],
  ['a'.repeat(64), true],
  ['a'.repeat(65), false],
])('%p is an address: %p', (slug, isAddress) => {
  expect(isSlugWellFormed(slug)).toBe(isAddress);
});
