/*
 * Declares the operations on the signed-in user's account: profile, pictures, released tracks,
 * onboarding and deletion. UserProfile is what a read gives and UserProfileUpdate what a write
 * takes; the second has optional fields and narrower types, so a profile that was read can not
 * simply be sent back. Two answers are typed through ApiEnvelope and others as the bare value, so
 * look at the answer type before reading fields.
 */
import type { ApiEnvelope } from '@/shared/api/envelope';
import type { ImageRef } from '@/shared/api/image-url';
import { list, optional, record } from '@/shared/api/promised-answer';
import { defineMutation, defineQuery, type } from '@/shared/api/rest-operation';

export type AccountType = 'Artist' | 'Manager' | 'Label';

/**
 * "team", "verified_artist", "resident", "logo:" with six hexadecimal digits, or "emoji:" and
 * "animated:" with code points joined by "-".
 */
export type UserBadgeCode = string;

/**
 * The present form of an entry. As a list it keeps an order and allows the same title twice, which
 * the older map form can not.
 */
export type SocialLink = { title: string; url: string };

/** The signed-in user's own profile. */
export type UserProfile = {
  id: string;
  pseudonym: string | null;
  email: string | null;
  avatar: ImageRef | null;
  banner: ImageRef | null;
  badge: UserBadgeCode | null;
  isPublicProfile: boolean;
  /** Stays stored while the public page is closed. */
  publicSlug: string | null;
  publicProfileViewCount: number;
  /** "community" closes the whole community layer. */
  blockedFeatures?: string[] | null;
  accountType: AccountType;
  /** The name on the public page; the pseudonym stands in for an empty one. */
  displayName: string | null;
  bio: string | null;
  /** An older stored form maps the name of a service to its address. */
  socialLinks: SocialLink[] | Record<string, string> | null;
  /** Ids of the pinned tracks, in pin order. */
  featuredTracks: string[];
  /**
   * Names the tabs to leave out, so an empty list hides none.
   */
  hiddenTabs: string[];
  allowDirectMessages: boolean;
  showAccountType: boolean;
};

/** Fields left out keep their stored value. */
export type UserProfileUpdate = {
  pseudonym?: string;
  email?: string;
  /** Goes along with a new e-mail address. */
  currentPassword?: string;
  isPublicProfile?: boolean;
  publicSlug?: string;
  displayName?: string;
  bio?: string;
  /**
   * Takes the list form alone. Links read in the older map form must be converted first: { site:
   * 'a' } becomes [{ title: 'site', url: 'a' }].
   */
  socialLinks?: SocialLink[];
  featuredTracks?: string[];
  hiddenTabs?: string[];
  allowDirectMessages?: boolean;
  showAccountType?: boolean;
  /**
   * Null and a missing badge are different here: JSON keeps a null and drops an undefined field,
   * and a field left out keeps its stored value.
   */
  badge?: UserBadgeCode | null;
};

/** A released track that may be pinned on the public page. */
export type UserTrack = {
  id: string;
  title: string | null;
  artistName: string;
  /**
   * Null is possible for the key but not for coverUrl, so a picture can be drawn from coverUrl
   * without a fallback.
   */
  coverKey: ImageRef | null;
  coverUrl: ImageRef;
};

/**
 * Beside the id, the paths name the two lists that UserProfile declares as plain arrays, which
 * readers may loop over without a null check. The other fields rest on the type argument, which
 * does not exist at run time.
 */
export const {
  getUrl: getUserGetProfileUrl,
  request: userGetProfile,
  getQueryKey: getUserGetProfileQueryKey,
  getQueryOptions: getUserGetProfileQueryOptions,
  useOperation: useUserGetProfile,
} = defineQuery('/user/profile', {
  answer: record<UserProfile>('id', 'featuredTracks?[]', 'hiddenTabs?[]'),
});

/**
 * The answer may be missing, and so may the profile within its envelope; if present, it is
 * partial. Merge it into a known profile and do not put it in its place, or the fields it lacks
 * would be lost.
 */
export const {
  getUrl: getUserUpdateProfileUrl,
  request: userUpdateProfile,
  getMutationKey: getUserUpdateProfileMutationKey,
  getMutationOptions: getUserUpdateProfileMutationOptions,
  useOperation: useUserUpdateProfile,
} = defineMutation('userUpdateProfile', 'PUT', '/user/profile', {
  body: type<UserProfileUpdate>(),
  answer: optional<ApiEnvelope<Partial<UserProfile> | undefined> | undefined>(record()),
});

export const {
  getUrl: getUserGetStatsUrl,
  request: userGetStats,
  getQueryKey: getUserGetStatsQueryKey,
  getQueryOptions: getUserGetStatsQueryOptions,
  useOperation: useUserGetStats,
} = defineQuery('/user/stats');

/**
 * The params become the query string, so { page: 2 } gives /user/activity?page=2.
 */
export const {
  getUrl: getUserGetActivityUrl,
  request: userGetActivity,
  getQueryKey: getUserGetActivityQueryKey,
  getQueryOptions: getUserGetActivityQueryOptions,
  useOperation: useUserGetActivity,
} = defineQuery('/user/activity', { params: type<object>() });

export const {
  getUrl: getUserUploadAvatarUrl,
  request: userUploadAvatar,
  getMutationKey: getUserUploadAvatarMutationKey,
  getMutationOptions: getUserUploadAvatarMutationOptions,
  useOperation: useUserUploadAvatar,
} = defineMutation('userUploadAvatar', 'POST', '/user/avatar');

export const {
  getUrl: getUserUploadBannerUrl,
  request: userUploadBanner,
  getMutationKey: getUserUploadBannerMutationKey,
  getMutationOptions: getUserUploadBannerMutationOptions,
  useOperation: useUserUploadBanner,
} = defineMutation('userUploadBanner', 'POST', '/user/banner');

/**
 * A DELETE with a body, unlike the other deletions in these endpoints, which name their target in
 * the path.
 */
export const {
  getUrl: getUserDeleteAccountUrl,
  request: userDeleteAccount,
  getMutationKey: getUserDeleteAccountMutationKey,
  getMutationOptions: getUserDeleteAccountMutationOptions,
  useOperation: useUserDeleteAccount,
} = defineMutation('userDeleteAccount', 'DELETE', '/user/account', { body: type<object>() });

/**
 * A POST that asks a question: being a mutation, it is run on demand with a slug and has no query
 * key. The answer tells whether the slug was free at that moment, which another user may change
 * before it is saved.
 */
export const {
  getUrl: getUserCheckSlugUrl,
  request: userCheckSlug,
  getMutationKey: getUserCheckSlugMutationKey,
  getMutationOptions: getUserCheckSlugMutationOptions,
  useOperation: useUserCheckSlug,
} = defineMutation('userCheckSlug', 'POST', '/user/check-slug', {
  body: type<{ slug: string }>(),
  answer: record<{ available: boolean }>('available'),
});

/**
 * A path apart from /user/profile, with an untyped body; the fields of UserProfileUpdate are
 * checked for userUpdateProfile, not here.
 */
export const {
  getUrl: getUserUpdatePublicProfileUrl,
  request: userUpdatePublicProfile,
  getMutationKey: getUserUpdatePublicProfileMutationKey,
  getMutationOptions: getUserUpdatePublicProfileMutationOptions,
  useOperation: useUserUpdatePublicProfile,
} = defineMutation('userUpdatePublicProfile', 'PUT', '/user/public-profile', {
  body: type<object>(),
});

/**
 * The result is typed as an envelope around the tracks and not as the bare list. The list inside
 * may be undefined, so callers need a fallback such as an empty array.
 */
export const {
  getUrl: getUserGetUserTracksUrl,
  request: userGetUserTracks,
  getQueryKey: getUserGetUserTracksQueryKey,
  getQueryOptions: getUserGetUserTracksQueryOptions,
  useOperation: useUserGetUserTracks,
} = defineQuery('/user/tracks', {
  answer: optional<ApiEnvelope<UserTrack[] | undefined>>(list<UserTrack>('id')),
});

export const {
  getUrl: getUserGetOnboardingStatusUrl,
  request: userGetOnboardingStatus,
  getQueryKey: getUserGetOnboardingStatusQueryKey,
  getQueryOptions: getUserGetOnboardingStatusQueryOptions,
  useOperation: useUserGetOnboardingStatus,
} = defineQuery('/user/onboarding/status');

export const {
  getUrl: getUserCompleteOnboardingUrl,
  request: userCompleteOnboarding,
  getMutationKey: getUserCompleteOnboardingMutationKey,
  getMutationOptions: getUserCompleteOnboardingMutationOptions,
  useOperation: useUserCompleteOnboarding,
} = defineMutation('userCompleteOnboarding', 'POST', '/user/onboarding/complete');
