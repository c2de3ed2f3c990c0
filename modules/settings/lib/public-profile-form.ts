/*
 * Carries the public page through an edit: toPublicProfileForm fills the form from a profile,
 * isPublicProfileChanged compares it with the saved form, and buildPublicProfileUpdate makes the
 * request body. Between them stand helpers that clean and judge the address and switch shelves in
 * hiddenTabs. All of them return new values and leave the form they are given untouched, so the
 * saved form stays usable for comparison.
 */
import {
  areReleasesShown,
  isParticipationShown,
} from '@/modules/public-profile/lib/profile-format';
import { getProfileLinks } from '@/modules/public-profile/lib/profile-links';
import { isSameBadge } from '@/modules/settings/lib/profile-badges';
import {
  createEditableLink,
  type EditableLink,
  formatLinkUrl,
  getLinkTitle,
} from '@/modules/settings/lib/profile-links';
import type { UserProfile, UserProfileUpdate } from '@/shared/api/generated/endpoints/user/user';
import { ENV } from '@/shared/config/env';
import { isSameValue } from '@/shared/lib/is-same-value';

export const SLUG_MAX_LENGTH = 64;
export const DISPLAY_NAME_MAX_LENGTH = 128;
export const BIO_MAX_LENGTH = 500;
export const PINNED_TRACKS_LIMIT = 6;

const SLUG_MIN_LENGTH = 3;

export const PROFILE_HOST = ENV.profileHost;

/** The address of a public page as it is shown: without the scheme. */
export const getProfileAddress = (slug: string): string => `${PROFILE_HOST}/profile/${slug}`;

/** The public page while its owner edits it. */
export type PublicProfileForm = Pick<
  UserProfile,
  | 'isPublicProfile'
  | 'featuredTracks'
  | 'hiddenTabs'
  | 'allowDirectMessages'
  | 'showAccountType'
  | 'badge'
> & {
  /**
   * Unlike in the profile, these texts are never null: an empty string stands for a missing one.
   */
  publicSlug: string;
  displayName: string;
  bio: string;
  links: EditableLink[];
};

/**
 * Leaves out the account fields, which the account form sends with its own password rule.
 */
export type PublicProfileUpdate = Omit<
  UserProfileUpdate,
  'pseudonym' | 'email' | 'currentPassword'
>;

/**
 * An empty display name falls back to the pseudonym, as a missing one does. Stored links have
 * automatic titles off, so editing an address keeps the title that was saved.
 */
export const toPublicProfileForm = (profile: UserProfile): PublicProfileForm => ({
  isPublicProfile: profile.isPublicProfile,
  publicSlug: profile.publicSlug ?? '',
  displayName: profile.displayName || profile.pseudonym || '',
  bio: profile.bio ?? '',
  links: getProfileLinks(profile.socialLinks).map(({ title, url }) =>
    createEditableLink({ title, url, isTitleAutomatic: false }),
  ),
  featuredTracks: profile.featuredTracks,
  hiddenTabs: profile.hiddenTabs,
  allowDirectMessages: profile.allowDirectMessages,
  showAccountType: profile.showAccountType,
  badge: profile.badge ?? null,
});

/**
 * Links are reduced to titles and addresses in their order, so ids and errors don't count as
 * edits. The badge is taken out because two different codes can mean the same one, which a plain
 * comparison would report as a change.
 */
const getContent = ({ links, badge: _, ...fields }: PublicProfileForm) => ({
  ...fields,
  links: links.map(({ title, url }) => [title, url]),
});

export const isPublicProfileChanged = (
  form: PublicProfileForm,
  saved: PublicProfileForm,
): boolean =>
  !isSameValue(getContent(form), getContent(saved)) || !isSameBadge(form.badge, saved.badge);

/** The address as it is typed: a hyphen at its end may have to go on. */
export const sanitizeSlug = (typed: string): string =>
  typed.replace(/[^a-z\d]+/gi, '-').replace(/^-/, '');

/**
 * Meant for an address whose typing is over: 'Leya-Nord-' becomes 'Leya-Nord'.
 */
export const trimSlug = (slug: string): string => slug.replace(/-+$/, '');

/**
 * May return an empty string, as it does for a name without Latin letters or digits.
 */
export const suggestSlug = (pseudonym: string): string =>
  trimSlug(sanitizeSlug(pseudonym.toLowerCase()));

/**
 * Emptiness is judged before length, so a private page may go without an address although that is
 * shorter than three. Other characters aren't looked at; sanitizeSlug has to deal with those
 * beforehand.
 */
export function getSlugProblem(slug: string, isPublic: boolean): string | null {
  if (!slug) return isPublic ? 'Укажите адрес профиля' : null;
  if (slug.length < SLUG_MIN_LENGTH) return 'Минимум 3 символа';
  return slug.endsWith('-') ? 'Адрес не может заканчиваться дефисом' : null;
}

export const areReleasesVisible = (hiddenTabs: string[]): boolean =>
  areReleasesShown({ hiddenTabs });

export const isParticipationVisible = (hiddenTabs: string[]): boolean =>
  isParticipationShown({ hiddenTabs });

/**
 * Takes out the name and its older forms, then adds the current name if the shelf is hidden, so it
 * stands there at most once. Hiding releases in ['releases', 'news'] gives ['news',
 * 'Profile.Releases']. The assertion on name holds because both callers pass at least one.
 */
const withShelf = (hiddenTabs: string[], isVisible: boolean, [name, ...older]: string[]) => [
  ...hiddenTabs.filter((tab) => tab !== name && !older.includes(tab)),
  ...(isVisible ? [] : [name!]),
];

export const withReleasesVisible = (hiddenTabs: string[], isVisible: boolean): string[] =>
  withShelf(hiddenTabs, isVisible, ['Profile.Releases', 'releases']);

export const withParticipationVisible = (hiddenTabs: string[], isVisible: boolean): string[] =>
  withShelf(hiddenTabs, isVisible, ['participation']);

/** The links as a save checks them: empty ones are gone, wrong ones say so. */
export const formatLinks = (links: EditableLink[]): EditableLink[] =>
  links.map(formatLinkUrl).filter(({ url }) => url);

/** All that the service needs to hear, and of the rest what has changed. */
export function buildPublicProfileUpdate(
  form: PublicProfileForm,
  saved: PublicProfileForm,
  pseudonym: string | null,
): PublicProfileUpdate {
  // Spreading '' or false adds no key, so an empty address and unchanged switches are absent from
  // the body. The badge depends on the comparison, not on its value, so null can be sent to remove
  // it. Link errors aren't looked at here: a wrong address would go out as typed unless the caller
  // stops first.
  const { publicSlug, allowDirectMessages, showAccountType, badge } = form;
  return {
    isPublicProfile: form.isPublicProfile,
    ...(publicSlug && { publicSlug }),
    displayName: form.displayName.trim() || pseudonym || 'Артист',
    bio: form.bio,
    socialLinks: formatLinks(form.links).map(({ title, url }) => ({
      title: title.trim() || getLinkTitle(url),
      url,
    })),
    featuredTracks: form.featuredTracks,
    hiddenTabs: form.hiddenTabs,
    ...(allowDirectMessages !== saved.allowDirectMessages && { allowDirectMessages }),
    ...(showAccountType !== saved.showAccountType && { showAccountType }),
    ...(!isSameBadge(badge, saved.badge) && { badge }),
  };
}
