/*
 * Covers what is done with a typed link: showing it on one line with a suggested title, keeping
 * that title in step with the address, and completing or rejecting the address for a save.
 */
import {
  changeLinkUrl,
  createEditableLink,
  describeLinkAddress,
  formatLinkUrl,
  getLinkTitle,
} from '@/modules/settings/lib/profile-links';

// notvk.com ends in vk.com but without a dot before it, so it keeps its host as the title, while
// m.vk.com is VK. The host of 60 letters is cut to 42 in the description and to 50 in the title.
it.each([
  ['instagram.com/leya/', 'instagram.com/leya', 'Instagram'],
  [' HTTPS://WWW.Instagram.com/leya?x=1 ', 'instagram.com/leya', 'Instagram'],
  ['m.vk.com/leya', 'm.vk.com/leya', 'VK'],
  ['notvk.com', 'notvk.com', 'notvk.com'],
  ['music.yandex.com/artist/1', 'music.yandex.com/artist/1', 'Яндекс Музыка'],
  ['example.com/?to=DORUDI.example/x', 'example.com', 'Смарт-ссылка'],
  [`${'a'.repeat(60)}.com/b`, 'a'.repeat(42), 'a'.repeat(50)],
  ['https:///', 'https:///', ''],
  [' ', '', ''],
])('%j is shown as %j and suggests the title %j', (address, description, title) => {
  expect(describeLinkAddress(address)).toBe(description);
  expect(getLinkTitle(address)).toBe(title);
});

it('a title follows the address until one is typed', () => {
  const followed = changeLinkUrl({ ...createEditableLink(), error: 'x' }, 't.me/leya');
  expect(followed).toMatchObject({ title: 'Telegram', url: 't.me/leya', error: null });
  expect(changeLinkUrl(followed, ' ').title).toBe('');
  const named = { ...followed, title: 'Канал', isTitleAutomatic: false };
  expect(changeLinkUrl(named, 'vk.com').title).toBe('Канал');
});

const WRONG = 'Проверьте адрес ссылки';

// A wrong address keeps its text as typed, even the blank at the end of 'leya '. A blank address
// becomes empty and is no error.
it.each([
  [' t.me/leya ', 'https://t.me/leya', null],
  ['HTTP://example.com', 'HTTP://example.com', null],
  ['  ', '', null],
  ['leya ', 'leya ', WRONG],
  ['.example', '.example', WRONG],
  ['example.', 'example.', WRONG],
  ['www.example', 'www.example', WRONG],
  ['leya@example.com', 'leya@example.com', WRONG],
  ['t.me/leya и vk.com', 't.me/leya и vk.com', WRONG],
])('the address %j is left as %j with the error %j', (typed, url, error) =>
  expect(formatLinkUrl(createEditableLink({ url: typed }))).toMatchObject({ url, error }),
);
