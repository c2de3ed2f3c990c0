/*
 * Describes what a visitor sees of a member and defines the requests around it: the profile, its
 * two paged lists of releases, follow and unfollow, and a search. The member is addressed by
 * `slug` in the path, not by the `id` in the answer. Reads may come back without data, so their
 * answer type keeps the envelope with its `message`, while follow and unfollow describe the new
 * state directly.
 */
import type { ApiEnvelope } from '@/shared/api/envelope';
import type {
  AccountType,
  SocialLink,
  UserBadgeCode,
} from '@/shared/api/generated/endpoints/user/user';
import type { ImageRef } from '@/shared/api/image-url';
import { evenWithoutData, optional, page, record } from '@/shared/api/promised-answer';
import { defineMutation, defineQuery, type } from '@/shared/api/rest-operation';

/** One release on a public profile. */
export type ProfileRelease = {
  id: string;
  title: string | null;
  artistName: string | null;
  coverUrl: ImageRef | null;
  releaseDate: string | null;
};

/** What everybody may see of a member. */
export type PublicProfile = {
  /** The member's user id. */
  id: string;
  displayName: string | null;
  pseudonym: string | null;
  avatar: ImageRef | null;
  banner: ImageRef | null;
  badge: UserBadgeCode | null;
  bio: string | null;
  /** An older stored form maps the name of a service to its address. */
  socialLinks: SocialLink[] | Record<string, string> | null;
  /** The pinned releases. */
  featuredTracks?: ProfileRelease[] | null;
  /**
   * Names of tabs, not their content: code that shows the tabs has to leave these out itself.
   */
  hiddenTabs: string[];
  /**
   * `total` may exceed the length of `recent`; the full list comes in pages from
   * `/profiles/{slug}/releases`.
   */
  releases: { total: number; recent: ProfileRelease[] };
  isFollowing: boolean;
  followerCount: number;
  publicProfileViewCount: number;
  memberSince: string | null;
  accountType?: AccountType | null;
  showAccountType?: boolean;
  allowDirectMessages?: boolean;
};

/**
 * Serves both paged lists of a profile. With 50 releases and a `limit` of 24 there are 3 pages,
 * the last holding 2.
 */
export type ProfileReleasesPage = {
  releases: ProfileRelease[];
  pagination: { page: number; limit: number; total: number; totalPages: number };
};

/** A hidden or unknown profile may answer with success and no data; `message` then tells why. */
export type ProfileAnswer<Data> = Partial<ApiEnvelope<Data>> & { message?: string };

/** The state after the request. */
export type FollowResult = { following: boolean; followerCount: number };

/**
 * `data` may be missing even on success, so check it before reading the profile. The inner record
 * names the ids and lists inside the profile, with a `?` after the fields `featuredTracks`,
 * `hiddenTabs` and `recent`.
 */
export const {
  getUrl: getPublicProfileGetProfileBySlugUrl,
  request: publicProfileGetProfileBySlug,
  getQueryKey: getPublicProfileGetProfileBySlugQueryKey,
  getQueryOptions: getPublicProfileGetProfileBySlugQueryOptions,
  useOperation: usePublicProfileGetProfileBySlug,
} = defineQuery('/profiles/{slug}', {
  answer: evenWithoutData<ProfileAnswer<PublicProfile>>(
    record<PublicProfile>('id', 'featuredTracks?[].id', 'hiddenTabs?[]', 'releases.recent?[].id'),
  ),
});

/**
 * Here too the page may be missing; show `message` then instead of treating it as an empty list.
 */
export const {
  getUrl: getPublicProfileGetProfileReleasesUrl,
  request: publicProfileGetProfileReleases,
  getQueryKey: getPublicProfileGetProfileReleasesQueryKey,
  getQueryOptions: getPublicProfileGetProfileReleasesQueryOptions,
  useOperation: usePublicProfileGetProfileReleases,
} = defineQuery('/profiles/{slug}/releases', {
  answer: optional<ProfileAnswer<ProfileReleasesPage>>(page<ProfileReleasesPage>('releases[].id')),
  params: type<{ page?: number; limit?: number }>(),
});

/**
 * Same answer and query as the releases above, so one reader can handle both lists.
 */
export const {
  getUrl: getPublicProfileGetProfileParticipationUrl,
  request: publicProfileGetProfileParticipation,
  getQueryKey: getPublicProfileGetProfileParticipationQueryKey,
  getQueryOptions: getPublicProfileGetProfileParticipationQueryOptions,
  useOperation: usePublicProfileGetProfileParticipation,
} = defineQuery('/profiles/{slug}/participation', {
  answer: optional<ProfileAnswer<ProfileReleasesPage>>(page<ProfileReleasesPage>('releases[].id')),
  params: type<{ page?: number; limit?: number }>(),
});

/**
 * Follow and unfollow are separate requests, not a toggle, so the caller states the wanted result.
 * The answer brings the new `followerCount`, which can replace the one in the loaded profile.
 */
export const {
  getUrl: getPublicProfileFollowUrl,
  request: publicProfileFollow,
  getMutationKey: getPublicProfileFollowMutationKey,
  getMutationOptions: getPublicProfileFollowMutationOptions,
  useOperation: usePublicProfileFollow,
} = defineMutation('publicProfileFollow', 'POST', '/profiles/{slug}/follow', {
  answer: record<FollowResult>('following', 'followerCount'),
});

export const {
  getUrl: getPublicProfileUnfollowUrl,
  request: publicProfileUnfollow,
  getMutationKey: getPublicProfileUnfollowMutationKey,
  getMutationOptions: getPublicProfileUnfollowMutationOptions,
  useOperation: usePublicProfileUnfollow,
} = defineMutation('publicProfileUnfollow', 'DELETE', '/profiles/{slug}/follow', {
  answer: record<FollowResult>('following', 'followerCount'),
});

/**
 * The query is open and no answer is declared, so neither key names nor the result's shape are
 * checked by the compiler.
 */
export const {
  getUrl: getPublicProfileSearchProfilesUrl,
  request: publicProfileSearchProfiles,
  getQueryKey: getPublicProfileSearchProfilesQueryKey,
  getQueryOptions: getPublicProfileSearchProfilesQueryOptions,
  useOperation: usePublicProfileSearchProfiles,
} = defineQuery('/profiles', { params: type<object>() });
