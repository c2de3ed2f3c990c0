/*
 * Checks the promo rules with tables of cases: photo limits, labels, titles, dates, the order of
 * playlists and the fields a draft still lacks. The rules are called directly, with no rendering
 * and no server, so a row holds nothing but input and the expected result.
 */
import {
  collectPlaylistItems,
  formatDayMonth,
  formatPromoReleaseDate,
  getPitchingPhotoProblem,
  listMissingPitchingFields,
  releaseTypeLabel,
  withVersion,
} from '@/modules/promo/lib/promo-rules';
import type { PlaylistPlacement, PromoRelease } from '@/shared/api/generated/endpoints/promo/promo';

/**
 * Written out in bytes, 15,728,640, and not taken from the rules, so a changed limit there fails
 * here.
 */
const LIMIT = 15 * 1024 * 1024;

// Exactly the limit passes and one byte more doesn't. An unknown size passes as well. The last row
// breaks both rules and expects the message about the type, which therefore has to be checked
// before the size.
it.each([
  ['image/jpeg', LIMIT, null],
  ['image/png', LIMIT + 1, 'Больше 15 МБ'],
  ['image/webp', null, null],
  ['image/gif', 1024, 'Нужен JPG, PNG или WebP'],
  ['image/heic', LIMIT + 1, 'Нужен JPG, PNG или WebP'],
])('a photo of type %p and size %p: %p', (mimeType, size, problem) => {
  expect(getPitchingPhotoProblem({ mimeType, size })).toBe(problem);
});

// The case of the letters doesn't matter, and an unknown or absent type gets the general word.
it.each([
  ['Single', 'Сингл'],
  ['EP', 'EP'],
  ['album', 'Альбом'],
  ['compilation', 'Релиз'],
  [null, 'Релиз'],
])('type %p reads %p', (type, label) => {
  expect(releaseTypeLabel(type)).toBe(label);
});

it.each([
  ['Remix', 'Лето (Remix)'],
  ['', 'Лето'],
  [null, 'Лето'],
])('version %p gives the title %p', (version, title) => {
  expect(withVersion('Лето', version)).toBe(title);
});

it.each([
  ['2024-01-01', '1 января 2024'],
  ['05.03.2024', null],
  ['скоро', null],
  ['', null],
  [null, null],
])('release day %p reads %p', (day, text) => {
  expect(formatPromoReleaseDate(day)).toBe(text);
});

// The moment has no offset, so it is local time, and half past eleven at night stays on 5 March in
// whatever zone the tests run.
it.each([
  ['2024-03-05T23:30:00', '5 марта'],
  ['вчера', null],
  [null, null],
])('moment %p reads %p', (moment, text) => {
  expect(formatDayMonth(moment)).toBe(text);
});

type Place = [platform: string, followers: number | null, position: number | null];

/**
 * The name is the index in the input, so the sorted names can be read as one string of digits. The
 * cast lets a row leave out other fields and use a platform the type doesn't know.
 */
const place = ([platform, followers, position]: Place, index: number) =>
  ({ platform, followers, position, name: String(index) }) as PlaylistPlacement;

// The digits are input positions in sorted order: '3210' means that the last one given comes
// first.
it.each<[string, Place[], string]>([
  ['platforms have an order, a new one comes first', [['spotify', 10, 1], ['yandex', 5, 1], ['vuduvu', 1, 1], ['new', 1, 1]], '3210'],
  ['the most followed first, an unknown count last', [['vk', null, 1], ['vk', 0, 1], ['vk', 100, 1]], '210'],
  ['then by place, none last', [['vk', 5, null], ['vk', 5, 3], ['vk', 5, 0]], '210'],
  ['equal ones stay as they came', [['vk', 5, 1], ['vk', 5, 1], ['vk', 5, 1]], '012'],
])('%s', (_, places, order) => {
  // The places are split between two releases, so the order has to hold across releases and not
  // just within one.
  const playlists = places.map(place);
  const releases = [
    { id: 'one', playlists: playlists.slice(0, 2) },
    { id: 'two', playlists: playlists.slice(2) },
  ] as PromoRelease[];
  expect(collectPlaylistItems(releases).map(({ name }) => name).join('')).toBe(order);
});

it.each([
  [{}, []],
  [{ description: ' \n', photoCount: 0 }, ['описание трека', 'фото']],
  [
    { trackId: '', description: '', bio: '', photoCount: 0 },
    ['ключевой трек', 'описание трека', 'биографию', 'фото'],
  ],
])('a draft with %j still needs %j', (draft, missing) => {
  // A row overrides parts of a complete draft, so {} stands for one that lacks nothing.
  const complete = { trackId: 'track', description: 'Песня', bio: 'Певица', photoCount: 1 };
  expect(listMissingPitchingFields({ ...complete, ...draft })).toEqual(missing);
});
