/*
 * Checks a profile's texts and its hidden tabs in one table. The calls stand in the rows, so they
 * run while tests are collected.
 */
import {
  areReleasesShown,
  describeMemberSince,
  formatProfileStat,
  getAccountTypeNote,
  getProfileName,
} from '@/modules/public-profile/lib/profile-format';

// The blank in «9 999» may be a non-breaking one, so it is replaced before comparing. The cast to
// `never` lets in an account type that the union excludes.
it.each([
  [getProfileName({ displayName: ' ', pseudonym: ' Лея ' }), 'Лея'],
  [getProfileName({ displayName: null, pseudonym: null }), 'Артист'],
  [getAccountTypeNote({ accountType: 'Label' }), 'лейбл'],
  [getAccountTypeNote({ accountType: 'Robot' as never }), 'артист'],
  [getAccountTypeNote({ accountType: 'Label', showAccountType: false }), null],
  [formatProfileStat(9999).replace(/\s/, ' '), '9 999'],
  [formatProfileStat(12345), '12,3 тыс.'],
  [describeMemberSince('2021-03-15T12:00:00Z'), 'на Dorudiе с марта 2021'],
  [describeMemberSince('вчера'), 'на Dorudiе недавно'],
  [areReleasesShown({ hiddenTabs: ['participation'] }), true],
  [areReleasesShown({ hiddenTabs: ['Profile.Releases'] }), false],
])('%s', (told, expected) => expect(told).toBe(expected));
