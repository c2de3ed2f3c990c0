/*
 * Checks the reading of link previews into release names and artists, and the one-line summary of
 * a release. The first two tables pass whole previews to readReleaseLink, varying address and
 * title, then description; the last feeds releases to describeReleaseSummary.
 */
import { readReleaseLink } from '@/modules/posts/lib/release-link';
import { describeReleaseSummary } from '@/modules/posts/lib/release-summary';
import { ENV } from '@/shared/config/env';

const SITE = 'https://dorudi.example';
/**
 * Yields a host beginning with "go.", which must pass because any subdomain of the site counts.
 */
const SUBDOMAIN = SITE.replace('://', '://go.');

// The cabinet has another host.
beforeEach(() => jest.replaceProperty(ENV, 'siteDomain', 'dorudi.example'));

it.each([
  [`${SITE}/r/abc?x`, 'Песня — Артист | Сайт', { name: 'Песня', artist: 'Артист' }],
  [`${SUBDOMAIN}/r/a-b/`, 'Песня - Ремикс — Артист', { name: 'Песня - Ремикс', artist: 'Артист' }],
  [`${SITE}/r/abc`, null, { name: '', artist: null }],
  [`${SITE}/r/abc/def`, 'Песня', null],
  [SITE.replace('://', '://not'), 'Песня', null],
  ['/r/abc', 'Песня', null],
])('%s titled "%s"', (url, title, release) => {
  // The site name differs from the titles' "Сайт" in case and has a trailing space, so the first
  // row matches only if both are ignored.
  const preview = { url, siteName: 'сайт ', title, description: null, imageUrl: null };
  // A null row expects null itself; the others gain a null meta, since the description is null.
  expect(readReleaseLink(preview)).toEqual(release && { ...release, meta: null });
});

it.each([
  ['Новый сингл. Слушайте на Dorudiе.', 'Новый сингл.'],
  ['Слушайте на Dorudiе', null],
])('its description "%s" leaves out the invitation', (description, meta) => {
  const preview = { url: `${SITE}/r/a`, siteName: '', title: '', description, imageUrl: null };
  expect(readReleaseLink(preview)?.meta).toBe(meta);
});

it.each([
  [
    { type: 'single', releaseDate: '2024-05-17', tracks: [{ durationSeconds: 185 }] },
    'Сингл · 2024 · 1 трек, 3 мин.',
  ],
  [{ type: '0', releaseDate: null, tracks: [{}, {}, {}, {}, {}] }, 'Альбом · 5 треков'],
  [{ type: 9, releaseDate: null, tracks: [] }, ''],
])('%j is summed up as "%s"', (release, text) => {
  expect(describeReleaseSummary(release)).toBe(text);
});
