/*
 * Turns profile fields into the texts a page shows, and tells which release sections its owner has
 * hidden. Nothing here keeps state, and missing names, types or dates end in a default wording
 * instead of an error.
 */
import type { PublicProfile } from '@/shared/api/generated/endpoints/public-profile/public-profile';
import type { AccountType } from '@/shared/api/generated/endpoints/user/user';
import { formatSinceMonth } from '@/shared/lib/day-format';
import { formatCompactCount, formatCount } from '@/shared/lib/format-count';
import { readDate } from '@/shared/lib/read-date';
import { SITE_LINKS } from '@/shared/lib/site-links';

/**
 * Inclusive: 9999 is still written out in full, 10000 is already shortened.
 */
const COMPACT_FROM = 10000;

export const getProfileName = ({
  displayName,
  pseudonym,
}: Pick<PublicProfile, 'displayName' | 'pseudonym'>): string =>
  displayName?.trim() || pseudonym?.trim() || 'Артист';

/**
 * The `Record` makes the compiler ask for a note on each known type; a type unknown at run time
 * falls back to the artist's note below.
 */
const ACCOUNT_TYPE_NOTES: Record<AccountType, string> = {
  Artist: 'артист',
  Manager: 'менеджер',
  Label: 'лейбл',
};

/** What the member is, unless they hide it. */
export const getAccountTypeNote = ({
  accountType,
  showAccountType,
}: Pick<PublicProfile, 'accountType' | 'showAccountType'>): string | null =>
  showAccountType === false
    ? null
    : (ACCOUNT_TYPE_NOTES[accountType ?? 'Artist'] ?? ACCOUNT_TYPE_NOTES.Artist);

type HidingProfile = Pick<PublicProfile, 'hiddenTabs'>;

/**
 * Either spelling hides the releases, while participation has a single one. Hiding one section
 * leaves the other shown.
 */
export const areReleasesShown = ({ hiddenTabs }: HidingProfile): boolean =>
  !hiddenTabs.some((tab) => tab === 'Profile.Releases' || tab === 'releases');

export const isParticipationShown = ({ hiddenTabs }: HidingProfile): boolean =>
  !hiddenTabs.includes('participation');

/** Since when the member belongs to the service. */
export function describeMemberSince(memberSince: string | null): string {
  const date = readDate(memberSince);
  return date ? `на Dorudiе с ${formatSinceMonth(date)}` : 'на Dorudiе недавно';
}

export const formatProfileStat = (value: number): string =>
  value >= COMPACT_FROM ? formatCompactCount(value) : formatCount(value);

export const getProfileShareMessage = (name: string, slug: string): string =>
  `${name} на Dorudiе ${SITE_LINKS.cabinet}/profile/${slug}`;
