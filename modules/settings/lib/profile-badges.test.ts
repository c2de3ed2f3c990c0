/*
 * Pins badge codes from both sides: typed text becomes an emoji code, and a given code is read as
 * a mode, a logo colour and a lock. The last test covers the two spellings of the resident badge.
 */
import {
  emojiBadgeOf,
  getBadgeMode,
  getLogoColor,
  isAdminOnlyBadge,
  isSameBadge,
} from '@/modules/settings/lib/profile-badges';

it.each([
  ['❤️', 'emoji:2764-fe0f'],
  [' 👩🏽‍🚀 ', 'emoji:1f469-1f3fd-200d-1f680'],
  ['#️⃣', 'emoji:0023-fe0f-20e3'],
  ['👨‍❤‍👨', 'emoji:1f468-200d-2764-200d-1f468'],
  ['🏽', 'emoji:1f3fd'],
  ['🇨🇶', 'emoji:1f1e8-1f1f6'],
  ['❤', null],
  ['🔥🔥', null],
  ['🔥 🔥', null],
  ['🔥я', null],
  ['7', null],
  ['', null],
])('%j makes the badge %j', (typed, badge) => expect(emojiBadgeOf(typed)).toBe(badge));

// The lock is a question apart from the mode: 'team' is locked yet has the mode none. An
// upper-case colour isn't read as a logo.
it.each([
  ['resident', 'logo', 'f7bdd3', false],
  ['logo:00ffb7', 'logo', '00ffb7', false],
  ['logo:00FFB7', 'none', null, false],
  ['animated:1f525', 'emoji', null, false],
  ['team', 'none', null, true],
  [null, 'none', null, false],
])('%j is of the kind %j', (badge, mode, color, isLocked) => {
  expect([getBadgeMode(badge), getLogoColor(badge), isAdminOnlyBadge(badge)]).toEqual([
    mode,
    color,
    isLocked,
  ]);
});

it('the resident badge is the logo in its colour', () => {
  expect(isSameBadge('resident', 'logo:f7bdd3')).toBe(true);
  expect(isSameBadge(undefined, null)).toBe(true);
  expect(isSameBadge('resident', null)).toBe(false);
});
