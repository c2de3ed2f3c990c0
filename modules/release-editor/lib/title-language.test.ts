/*
 * Checks which language is told from a title's letters, with mixed scripts, accents and bracketed
 * endings.
 */
import { detectTitleLanguage } from '@/modules/release-editor/lib/title-language';

// 'Привет Hello' is Russian by six letters to five, while 'Абв Abc' ties at three each and gives
// null.
it.each([
  ['Привет', 'ru'],
  ['Hello World', 'en'],
  ['Café', null],
  ['Hello (Remix)', 'en'],
  ['Привет (Very Long Remix Name)', 'ru'],
  ['Привет Hello', 'ru'],
  ['Абв Abc', null],
  ['東京', 'zh'],
  ['東京タワー', 'ja'],
  ['123', null],
  ['(Интро)', 'ru'],
  ['', null],
])('"%s": %s', (title, language) => {
  expect(detectTitleLanguage(title)).toBe(language);
});
