/*
 * Follows the public page from a stored profile to a form and on to the update that a save sends.
 * The form made from one profile serves as the saved side, and edits are laid over copies of it.
 * The cleaning and judging of addresses are tested on plain strings.
 */
import { createEditableLink } from '@/modules/settings/lib/profile-links';
import {
  buildPublicProfileUpdate,
  getSlugProblem,
  isPublicProfileChanged,
  type PublicProfileForm,
  sanitizeSlug,
  suggestSlug,
  toPublicProfileForm,
  trimSlug,
  withReleasesVisible,
} from '@/modules/settings/lib/public-profile-form';
import { createPerson } from '@/server/people/person';

const { profile } = createPerson({
  profile: {
    pseudonym: 'Лея',
    publicSlug: 'leya',
    badge: 'resident',
    socialLinks: { vk: 'vk.com/leya' },
    featuredTracks: ['one', 'two'],
    hiddenTabs: ['releases', 'news'],
  },
});
const saved = toPublicProfileForm(profile);

// A run of unfit characters becomes one hyphen: a leading one goes at once, a trailing one only
// when trimmed. A Cyrillic name is one such run, so nothing is left to suggest.
it('an address is mended as it is typed, and once it is left', () => {
  expect(sanitizeSlug('-Leya  Nord!!')).toBe('Leya-Nord-');
  expect(trimSlug('Leya-Nord-')).toBe('Leya-Nord');
  expect(suggestSlug('-Leya  Nord!!')).toBe('leya-nord');
  expect(suggestSlug('Лея Норд')).toBe('');
});

it.each([
  ['', true, 'Укажите адрес профиля'],
  ['', false, null],
  ['ab', false, 'Минимум 3 символа'],
  ['abc-', true, 'Адрес не может заканчиваться дефисом'],
  ['abc', true, null],
])('the address %j (public: %j): %j', (slug, isPublic, problem) =>
  expect(getSlugProblem(slug, isPublic)).toBe(problem),
);

// Calling toPublicProfileForm again gives the same links new ids, which must not count as a
// change. An empty link does count, although a save would drop it.
it.each<[string, Partial<PublicProfileForm>, boolean]>([
  ['new link ids', { links: toPublicProfileForm(profile).links }, false],
  ['the same badge by another name', { badge: 'logo:f7bdd3' }, false],
  ['no badge', { badge: null }, true],
  ['another order of pins', { featuredTracks: ['two', 'one'] }, true],
  ['an empty link', { links: [...saved.links, createEditableLink()] }, true],
])('%s', (_, changes, isChanged) =>
  expect(isPublicProfileChanged({ ...saved, ...changes }, saved)).toBe(isChanged),
);

// Either name hides the shelf. Showing it removes both, and hiding it again writes only
// 'Profile.Releases'.
it('the older name of a hidden shelf goes with its first switch', () => {
  const shown = withReleasesVisible(saved.hiddenTabs, true);
  expect(shown).toEqual(['news']);
  expect(withReleasesVisible(shown, false)).toEqual(['news', 'Profile.Releases']);
});

it('a save sends some fields always, others when they have changed', () => {
  // With equal forms the message switch, the account type and the badge are left out. The stored
  // vk.com/leya still comes out with its scheme added.
  const unchanged = buildPublicProfileUpdate(saved, saved, profile.pseudonym);
  expect(unchanged).toEqual({
    isPublicProfile: false,
    publicSlug: 'leya',
    displayName: 'Лея',
    bio: '',
    socialLinks: [{ title: 'VKontakte', url: 'https://vk.com/leya' }],
    featuredTracks: ['one', 'two'],
    hiddenTabs: ['releases', 'news'],
  });

  // An empty address is left out, while a removed badge is sent as null. The blank name has no
  // pseudonym to fall back on, so it becomes the default, but the blank bio goes out as it is.
  const edited: PublicProfileForm = {
    ...saved,
    publicSlug: '',
    displayName: ' ',
    bio: ' ',
    links: [createEditableLink({ url: ' ' }), createEditableLink({ title: ' ', url: 't.me/leya' })],
    allowDirectMessages: false,
    badge: null,
  };
  expect(buildPublicProfileUpdate(edited, saved, null)).toEqual({
    isPublicProfile: false,
    displayName: 'Артист',
    bio: ' ',
    socialLinks: [{ title: 'Telegram', url: 'https://t.me/leya' }],
    featuredTracks: ['one', 'two'],
    hiddenTabs: ['releases', 'news'],
    allowDirectMessages: false,
    badge: null,
  });
});
