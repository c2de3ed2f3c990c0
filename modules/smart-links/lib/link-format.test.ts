/*
 * Pins down the texts and verdicts that link pages are described with: rates, totals, subtitles,
 * missing links, countries and platforms. The cases favour the edges, such as no views, blank
 * names and unknown keys.
 */
import {
  describeAllTime,
  describeLinkSubtitle,
  formatCtr,
  formatUniqueShare,
  isMissingLink,
} from '@/modules/smart-links/lib/link-format';
import { getCountryLabel, getPlatformTitle } from '@/modules/smart-links/lib/link-stat-labels';
import { ApiError, createNetworkFailure } from '@/shared/api/http-client';

// 1 of 16 is 6.25%, rounded to 6.3, and 3 of 2000 is 0.15%, rounded to 0.2. More clicks than views
// are not capped at 100%.
it.each([
  [1, 3, '33.3%'],
  [2, 4, '50%'],
  [1, 16, '6.3%'],
  [3, 2000, '0.2%'],
  [3, 2, '150%'],
  [3, 0, '—'],
])('%p clicks of %p views are a rate of %s', (clicks, views, rate) => {
  expect(formatCtr(clicks, views)).toBe(rate);
});

it('the share of unique views is whole, and nothing without views', () => {
  expect([formatUniqueShare(2, 3), formatUniqueShare(0, 0)]).toEqual(['67% от просмотров', '—']);
});

it('all times are counted in words', () => {
  expect(describeAllTime(21, 12)).toBe('За всё время: 21 просмотр · 12 кликов');
});

// A name of blanks counts as no name, so no separator is left dangling before the address.
it.each([
  [' Лея ', 'Лея · dorudi.example/song'],
  ['  ', 'dorudi.example/song'],
  [null, 'dorudi.example/song'],
])('a page of %p is described by %s', (artistName, subtitle) => {
  const link = { artistName, domain: 'dorudi.example', slug: 'song' };
  expect(describeLinkSubtitle(link)).toBe(subtitle);
});

// A failed server or network says nothing about the link, so neither may count as its absence.
it.each([
  [new ApiError(403, undefined, ''), true],
  [new ApiError(404, undefined, ''), true],
  [new ApiError(500, undefined, ''), false],
  [createNetworkFailure(), false],
  [new Error(), false],
])('%p means that the link is gone: %p', (error, isMissing) => {
  expect(isMissingLink(error)).toBe(isMissing);
});

// XX has the form of a code, so it gets a flag though it has no name; lower-case letters get none.
it.each([
  ['DE', '🇩🇪 Германия'],
  ['XX', '🇽🇽 XX'],
  ['ru', 'ru'],
  ['', ''],
])('the country %p is called %p', (code, label) => {
  expect(getCountryLabel(code)).toBe(label);
});

// Every plain object inherits "constructor", so a lookup without an own-key check would return a
// function here.
it('a platform without a name is called by its key', () => {
  expect(['napster', 'constructor', 'x'].map(getPlatformTitle)).toEqual([
    'napster',
    'constructor',
    'X (Twitter)',
  ]);
});
