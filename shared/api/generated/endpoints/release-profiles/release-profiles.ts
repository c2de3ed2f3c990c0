/*
 * Declares the calls by which a release is tied to artists' profiles, and by which a user answers
 * other publishers' requests and manages the publishers they trust. Each defineQuery or
 * defineMutation call turns one path into a set of helpers, which destructuring renames so that
 * they can be exported side by side. Reads get a query key, writes a mutation key. Where an answer
 * is described, its paths name fields of the types declared here.
 */
import type { ApiEnvelope } from '@/shared/api/envelope';
import type { ReleaseTypeKey } from '@/shared/api/generated/endpoints/release/release-records';
import type { ImageRef } from '@/shared/api/image-url';
import { list, optional } from '@/shared/api/promised-answer';
import { defineMutation, defineQuery, type } from '@/shared/api/rest-operation';

/** A publisher whose requests the server accepts without asking. */
export type TrustedPublisher = {
  id: string;
  name: string;
  /** Missing or empty while the publisher's profile is closed. */
  slug?: string | null;
  /**
   * Null when there is no picture; unlike slug, the key itself is required by the type.
   */
  avatarUrl: ImageRef | null;
};

/** Another publisher's wish to show a release of theirs in the user's public profile. */
export type ReleaseRequest = {
  /** A notification about the request carries it as `entityId`. */
  id: string;
  status: 'pending' | 'accepted' | 'declined';
  /** The user's place in the release. */
  role: 'main' | 'additional';
  /** ISO date and time. */
  createdAt: string;
  release: {
    name: string;
    /**
     * A word such as "single", whereas the type field of a full Release is a number.
     */
    type: ReleaseTypeKey;
    /** ISO date. */
    releaseDate?: string | null;
    coverKey: ImageRef | null;
  };
  /**
   * Borrowed for its shape alone: a pending request has a publisher too, and standing here doesn't
   * mean that the user trusts it.
   */
  publisher: TrustedPublisher;
};

/**
 * Any object passes as params, so the compiler doesn't check the name of the search parameter.
 */
export const {
  getUrl: getReleaseProfilesSearchArtistsUrl,
  request: releaseProfilesSearchArtists,
  getQueryKey: getReleaseProfilesSearchArtistsQueryKey,
  getQueryOptions: getReleaseProfilesSearchArtistsQueryOptions,
  useOperation: useReleaseProfilesSearchArtists,
} = defineQuery('/release-profiles/artists', { params: type<object>() });

export const {
  getUrl: getReleaseProfilesGetArtistWarningsUrl,
  request: releaseProfilesGetArtistWarnings,
  getQueryKey: getReleaseProfilesGetArtistWarningsQueryKey,
  getQueryOptions: getReleaseProfilesGetArtistWarningsQueryOptions,
  useOperation: useReleaseProfilesGetArtistWarnings,
} = defineQuery('/releases/{releaseId}/profiles/warnings');

export const {
  getUrl: getReleaseProfilesGetReleaseArtistsUrl,
  request: releaseProfilesGetReleaseArtists,
  getQueryKey: getReleaseProfilesGetReleaseArtistsQueryKey,
  getQueryOptions: getReleaseProfilesGetReleaseArtistsQueryOptions,
  useOperation: useReleaseProfilesGetReleaseArtists,
} = defineQuery('/releases/{releaseId}/profiles');

/**
 * Writes to the same path that releaseProfilesGetReleaseArtists reads. The two have separate keys,
 * one for a query and one for a mutation.
 */
export const {
  getUrl: getReleaseProfilesSetReleaseArtistsUrl,
  request: releaseProfilesSetReleaseArtists,
  getMutationKey: getReleaseProfilesSetReleaseArtistsMutationKey,
  getMutationOptions: getReleaseProfilesSetReleaseArtistsMutationOptions,
  useOperation: useReleaseProfilesSetReleaseArtists,
} = defineMutation('releaseProfilesSetReleaseArtists', 'PUT', '/releases/{releaseId}/profiles', {
  body: type<object>(),
});

/**
 * The list inside the envelope may be undefined, so callers must handle that as well as an empty
 * list. The paths cover the id, the release and the publisher's id and name, but not status, role
 * or createdAt.
 */
export const {
  getUrl: getReleaseProfilesListRequestsUrl,
  request: releaseProfilesListRequests,
  getQueryKey: getReleaseProfilesListRequestsQueryKey,
  getQueryOptions: getReleaseProfilesListRequestsQueryOptions,
  useOperation: useReleaseProfilesListRequests,
} = defineQuery('/me/release-requests', {
  answer: optional<ApiEnvelope<ReleaseRequest[] | undefined>>(
    list<ReleaseRequest>('id', 'release', 'publisher.id', 'publisher.name'),
  ),
  // Not any object: request options must not pass for parameters.
  params: type<Record<string, string | number | boolean>>(),
});

/**
 * The body is {} or { trust: true }. The type rejects { trust: false }: to accept without trust,
 * leave the key out.
 */
export const {
  getUrl: getReleaseProfilesAcceptUrl,
  request: releaseProfilesAccept,
  getMutationKey: getReleaseProfilesAcceptMutationKey,
  getMutationOptions: getReleaseProfilesAcceptMutationOptions,
  useOperation: useReleaseProfilesAccept,
} = defineMutation('releaseProfilesAccept', 'POST', '/me/release-requests/{id}/accept', {
  body: type<{ trust?: true }>(),
});

/**
 * Takes the id of the request, as accepting does, but no body.
 */
export const {
  getUrl: getReleaseProfilesDeclineUrl,
  request: releaseProfilesDecline,
  getMutationKey: getReleaseProfilesDeclineMutationKey,
  getMutationOptions: getReleaseProfilesDeclineMutationOptions,
  useOperation: useReleaseProfilesDecline,
} = defineMutation('releaseProfilesDecline', 'POST', '/me/release-requests/{id}/decline');

/**
 * As with the requests, the list may be undefined. The paths leave out slug and avatarUrl, which
 * the type lets be missing or null.
 */
export const {
  getUrl: getReleaseProfilesListTrustedUrl,
  request: releaseProfilesListTrusted,
  getQueryKey: getReleaseProfilesListTrustedQueryKey,
  getQueryOptions: getReleaseProfilesListTrustedQueryOptions,
  useOperation: useReleaseProfilesListTrusted,
} = defineQuery('/me/trusted-publishers', {
  answer: optional<ApiEnvelope<TrustedPublisher[] | undefined>>(
    list<TrustedPublisher>('id', 'name'),
  ),
});

/**
 * The placeholder is publisherId, not the id of a release request.
 */
export const {
  getUrl: getReleaseProfilesUntrustUrl,
  request: releaseProfilesUntrust,
  getMutationKey: getReleaseProfilesUntrustMutationKey,
  getMutationOptions: getReleaseProfilesUntrustMutationOptions,
  useOperation: useReleaseProfilesUntrust,
} = defineMutation('releaseProfilesUntrust', 'DELETE', '/me/trusted-publishers/{publisherId}');
