/*
 * Checks which stored addresses are accepted, how they are shortened, which links drop out and
 * which glyph a host gets. The unexported helpers are reached through `getProfileLinks`.
 */
import { getLinkGlyph, getProfileLinks } from '@/modules/public-profile/lib/profile-links';
import { PLATFORM_GLYPHS, type PlatformGlyphKey } from '@/shared/ui/icons/platform-glyphs';

/**
 * A refused address gives an empty list, so `?.url` yields the `undefined` of the table.
 */
const clean = (url: unknown) => getProfileLinks([{ title: 'Сайт', url: url as string }])[0]?.url;

// `example.com:8080` is refused because everything before the colon reads as a scheme, in which
// dots are allowed.
it.each([
  ['HTTPS://Example.com/A', 'HTTPS://Example.com/A'],
  [' https://exam\nple.com/a b ', 'https://example.com/ab'],
  ['//example.com', 'https://example.com'],
  ['t.me/leya?x=1', 'https://t.me/leya?x=1'],
  ['https://пример.рф', 'https://пример.рф'],
  ['пример.рф', undefined],
  ['example.com:8080', undefined],
  ['java\u0000script:alert(1)', undefined],
  ['mailto:a@example.com', undefined],
  ['example', undefined],
  [7, undefined],
])('the address %j becomes %j', (given, url) => expect(clean(given)).toBe(url));

// The limit is 42 characters: `example.com/` takes 12, which leaves 30 of the 60 letters.
it.each([
  ['https://www.example.com/a/b/?q=1#c', 'example.com/a/b'],
  ['https://WWW.example.com/', 'WWW.example.com'],
  [`https://example.com/${'a'.repeat(60)}`, `example.com/${'a'.repeat(30)}`],
])('%s is shown as %s', (url, address) =>
  expect(getProfileLinks([{ title: 'Сайт', url }])).toMatchObject([{ address }]),
);

it('links without a title go; older ones are named by their keys', () => {
  const url = 'https://Dorudi.example/x';
  expect(getProfileLinks([{ title: ' ', url }, null as never, { title: ' Все ', url }])).toEqual([
    { title: 'Все', url, address: 'Dorudi.example/x', isSmartLink: true },
  ]);
  // A known key gets its title, an unknown one serves as the title itself, and a null address
  // drops the link.
  const older = getProfileLinks({ vk: 'vk.com/a', Bandcamp: 'b.com', youtube: null as never });
  expect(older.map(({ title }) => title)).toEqual(['VKontakte', 'Bandcamp']);
  expect(getProfileLinks(null)).toEqual([]);
});

// Domains match only from the start of the host or after a dot, and paths are ignored.
it.each<[string, PlatformGlyphKey]>([
  ['https://music.youtube.com/x', 'youtubemusic'],
  ['https://m.youtube.com/x', 'youtube'],
  ['HTTPS://www.Music.Yandex.kz', 'yandex'],
  ['https://notvk.com', 'globe'],
  ['https://music.apple.com.example.com', 'globe'],
  ['https://example.com/t.me', 'globe'],
])('%s bears the mark of %s', (url, key) =>
  expect(getLinkGlyph({ url }).path).toBe(PLATFORM_GLYPHS[key]),
);
