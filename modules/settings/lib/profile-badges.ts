/*
 * Builds and reads badge codes, which are strings: bare names such as resident, or a prefix with a
 * value, such as logo:ffd166. The resident badge and the logo in its colour count as one, both
 * when the mode is read and when badges are compared. getBadgeMode asks getLogoColor first, so a
 * logo code with a malformed colour has the mode none.
 */
import { BADGE_EMOJI } from '@/modules/settings/lib/badge-emoji';
import type { UserBadgeCode } from '@/shared/api/generated/endpoints/user/user';

export const RESIDENT_BADGE: UserBadgeCode = 'resident';
export const RESIDENT_COLOR = 'f7bdd3';
export const DEFAULT_LOGO_COLOR = '00ffb7';

export const LOGO_COLORS = [
  DEFAULT_LOGO_COLOR,
  RESIDENT_COLOR,
  'ffffff',
  'ffd166',
  'ff9f45',
  'ff6b6b',
  '60a5fa',
  'a78bfa',
] as const;

export type BadgeMode = 'none' | 'logo' | 'emoji';

export const BADGE_MODES: readonly { value: BadgeMode; label: string }[] = [
  { value: 'none', label: 'Без бейджа' },
  { value: 'logo', label: 'Логотип' },
  { value: 'emoji', label: 'Эмодзи' },
];

type Badge = UserBadgeCode | null;

/** The administration gives these, and takes them. */
export const isAdminOnlyBadge = (badge: Badge): boolean =>
  badge === 'team' || badge === 'verified_artist';

export const logoBadge = (color: string): UserBadgeCode => `logo:${color}`;

export function getLogoColor(badge: Badge): string | null {
  if (badge === RESIDENT_BADGE) return RESIDENT_COLOR;
  // Exactly six lower-case hex digits: logo:00ffb7 gives 00ffb7, while logo:00FFB7 gives null.
  return /^logo:([\da-f]{6})$/.exec(badge ?? '')?.[1] ?? null;
}

export function getBadgeMode(badge: Badge): BadgeMode {
  if (getLogoColor(badge)) return 'logo';
  return /^(emoji|animated):/.test(badge ?? '') ? 'emoji' : 'none';
}

/** The badge of exactly one emoji, with blanks around it or without. */
export function emojiBadgeOf(typed: string): UserBadgeCode | null {
  const emoji = typed.trim();
  if (!BADGE_EMOJI.has(emoji)) return null;
  // Array.from walks whole code points, not surrogate halves, so 🔥 gives the single part 1f525.
  // Padding affects short ones: '#️⃣' becomes 0023-fe0f-20e3.
  const codePoints = Array.from(emoji, (sign) =>
    sign.codePointAt(0)!.toString(16).padStart(4, '0'),
  );
  return `emoji:${codePoints.join('-')}`;
}

const toLogoBadge = (badge: Badge): Badge =>
  badge === RESIDENT_BADGE ? logoBadge(RESIDENT_COLOR) : badge;

/**
 * Undefined is turned into null first, so an absent badge equals no badge.
 */
export const isSameBadge = (one: Badge | undefined, other: Badge | undefined): boolean =>
  toLogoBadge(one ?? null) === toLogoBadge(other ?? null);
