/*
 * Checks which names lead to a platform's mark and which to chart colours.
 */
import { getChartPlatform, getPlatformGlyphKey } from '@/shared/lib/platform-aliases';

// Case, blanks and signs don't matter, but every letter and digit does: "Deezer 2" becomes
// "deezer2", which is no alias. "constructor" makes sure that no inherited object member is taken
// for a key.
it.each([
  ['Яндекс Музыка', 'yandex'],
  ['yandex_music', 'yandex'],
  ['ЯНДЕКС.МУЗЫКА', 'yandex'],
  ['VK Клипы', 'vk'],
  ['BOOM', 'vk'],
  ['ВК', null],
  ['КИОН Музыка', 'kion'],
  ['mts_music', 'kion'],
  ['МТС', null],
  ['sber_zvuk', 'zvuk'],
  ['YouTube', 'youtubemusic'],
  ['iTunes', 'apple'],
  ['Shazam', null],
  ['Deezer 2', null],
  ['', null],
  ['constructor', null],
])('the mark of "%s" is %s', (name, key) => {
  expect(getPlatformGlyphKey(name)).toBe(key);
});

it.each([
  ['Apple Music', 'apple'],
  ['VK Клипы', 'vk'],
  ['Spotify', null],
  ['Одноклассники', null],
])('the chart colours of "%s" are those of %s', (name, platform) => {
  expect(getChartPlatform(name)).toBe(platform);
});
