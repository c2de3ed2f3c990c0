/*
 * Runs the parser over a table of codes, each paired with the badge or null it must yield.
 */
import { parseUserBadge } from '@/shared/ui/parse-user-badge';

// The limits matter most: 10ffff is the last valid code point, 110000 spoils a whole sequence, and
// "constructor" must not find an inherited member.
it.each([
  ['team', { kind: 'check', rank: 'team', title: 'Команда Dorudi' }],
  ['verified_artist', { kind: 'check', rank: 'verifiedArtist', title: 'Верифицированный артист' }],
  ['resident', { kind: 'logo', color: '#f7bdd3' }],
  ['logo:0a1b2c', { kind: 'logo', color: '#0a1b2c' }],
  ['emoji:1f468-200d-1f3a4', { kind: 'emoji', emoji: '👨‍🎤' }],
  ['animated:1f525', { kind: 'emoji', emoji: '🔥' }],
  ['emoji:10ffff', { kind: 'emoji', emoji: '\u{10ffff}' }],
  ['emoji:1f525-110000', null],
  ['emoji:', null],
  ['emoji:1F525', null],
  ['emoji:1f525-', null],
  ['emoji:2764-f', null],
  ['emoji:001f525', null],
  ['logo:F7BDD3', null],
  ['logo:f7bdd3\n', null],
  ['Team', null],
  ['constructor', null],
  ['', null],
  [null, null],
])('%s', (code, badge) => {
  expect(parseUserBadge(code)).toEqual(badge);
});
