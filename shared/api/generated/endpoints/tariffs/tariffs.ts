/*
 * Declares the tariff endpoints of the server as typed operations. Each call of defineQuery or
 * defineMutation is taken apart into five members that are renamed on export: the address builder,
 * the plain request, the query or mutation key, the options and the hook. Reads pass a path
 * without a method, while writes also pass their own name and the HTTP method. An answer type is
 * stated for the user's own tariff and entitlements; the other operations declare none.
 */
import { bareRecord, optional } from '@/shared/api/promised-answer';
import { defineMutation, defineQuery, type } from '@/shared/api/rest-operation';

/** The user's business plan. A limit of -1 means unlimited; 0 or none, not stated. */
export type UserTariff = {
  name: string;
  description: string | null;
  /** The user's share in percent; the server may send it as decimal text. */
  revenuePercentage: number | string;
  /**
   * Null is not the same as 0 days, so test for it before formatting: Number(null) is 0.
   */
  moderationSpeedDays: number | null;
  /**
   * This limit and the next two may be missing, so a plain comparison does not do. With -1 for
   * unlimited, count < maxArtists is false even for a count of 0, and with undefined it is false
   * as well.
   */
  maxArtists?: number;
  maxReleasesPerMonth?: number;
  maxTracksPerRelease?: number;
  /**
   * The five flags are required booleans, unlike the limits above, so reading them needs no
   * default.
   */
  canAccessAnalytics: boolean;
  canAccessTrackAnalytics: boolean;
  canUseCustomCopyright: boolean;
  canUseAdvancedFeatures: boolean;
  canPrioritizeModeration: boolean;
};

/** The sections of the cabinet that the tariff opens. */
export type TariffEntitlements = {
  canAccessFullAnalytics: boolean;
  /** The per-track analytics are also open whenever the full ones are. */
  canAccessTrackAnalytics: boolean;
  canAccessPromo: boolean;
};

/**
 * The type argument makes the compiler ask for an object as the body but names no fields, so a
 * misspelt field passes unnoticed.
 */
export const {
  getUrl: getTariffsCreateUrl,
  request: tariffsCreate,
  getMutationKey: getTariffsCreateMutationKey,
  getMutationOptions: getTariffsCreateMutationOptions,
  useOperation: useTariffsCreate,
} = defineMutation('tariffsCreate', 'POST', '/tariffs', { body: type<object>() });

/**
 * Shares its path with tariffsCreate and differs in the method. The params go into the query
 * string, as in /tariffs?page=2.
 */
export const {
  getUrl: getTariffsFindAllUrl,
  request: tariffsFindAll,
  getQueryKey: getTariffsFindAllQueryKey,
  getQueryOptions: getTariffsFindAllQueryOptions,
  useOperation: useTariffsFindAll,
} = defineQuery('/tariffs', { params: type<object>() });

export const {
  getUrl: getTariffsGetPublicPricingUrl,
  request: tariffsGetPublicPricing,
  getQueryKey: getTariffsGetPublicPricingQueryKey,
  getQueryOptions: getTariffsGetPublicPricingQueryOptions,
  useOperation: useTariffsGetPublicPricing,
} = defineQuery('/tariffs/public/pricing');

export const {
  getUrl: getTariffsGetStatsUrl,
  request: tariffsGetStats,
  getQueryKey: getTariffsGetStatsQueryKey,
  getQueryOptions: getTariffsGetStatsQueryOptions,
  useOperation: useTariffsGetStats,
} = defineQuery('/tariffs/stats');

export const {
  getUrl: getTariffsGetDefaultUrl,
  request: tariffsGetDefault,
  getQueryKey: getTariffsGetDefaultQueryKey,
  getQueryOptions: getTariffsGetDefaultQueryOptions,
  useOperation: useTariffsGetDefault,
} = defineQuery('/tariffs/default');

/**
 * The type allows null beside a UserTariff, so callers must handle a user without a tariff before
 * they read a limit or a flag.
 */
export const {
  getUrl: getTariffsGetMyTariffUrl,
  request: tariffsGetMyTariff,
  getQueryKey: getTariffsGetMyTariffQueryKey,
  getQueryOptions: getTariffsGetMyTariffQueryOptions,
  useOperation: useTariffsGetMyTariff,
} = defineQuery('/tariffs/my-tariff', { answer: optional<UserTariff | null>(bareRecord()) });

/**
 * Unlike my-tariff, this answer is not wrapped in optional: its type has no null, and the flags
 * can be read directly once there is data.
 */
export const {
  getUrl: getTariffsGetMyEntitlementsUrl,
  request: tariffsGetMyEntitlements,
  getQueryKey: getTariffsGetMyEntitlementsQueryKey,
  getQueryOptions: getTariffsGetMyEntitlementsQueryOptions,
  useOperation: useTariffsGetMyEntitlements,
} = defineQuery('/tariffs/my-entitlements', { answer: bareRecord<TariffEntitlements>() });

/**
 * One letter apart from tariffsGetMyTariff in name and path, yet a different address, and without
 * a declared answer type.
 */
export const {
  getUrl: getTariffsGetMyTariffsUrl,
  request: tariffsGetMyTariffs,
  getQueryKey: getTariffsGetMyTariffsQueryKey,
  getQueryOptions: getTariffsGetMyTariffsQueryOptions,
  useOperation: useTariffsGetMyTariffs,
} = defineQuery('/tariffs/my-tariffs');

export const {
  getUrl: getTariffsGetMyPrimaryArtistsUrl,
  request: tariffsGetMyPrimaryArtists,
  getQueryKey: getTariffsGetMyPrimaryArtistsQueryKey,
  getQueryOptions: getTariffsGetMyPrimaryArtistsQueryOptions,
  useOperation: useTariffsGetMyPrimaryArtists,
} = defineQuery('/tariffs/my-primary-artists');

/**
 * The part in braces varies with the call: for user 7 the address is /tariffs/user/7/active.
 */
export const {
  getUrl: getTariffsGetUserActiveTariffUrl,
  request: tariffsGetUserActiveTariff,
  getQueryKey: getTariffsGetUserActiveTariffQueryKey,
  getQueryOptions: getTariffsGetUserActiveTariffQueryOptions,
  useOperation: useTariffsGetUserActiveTariff,
} = defineQuery('/tariffs/user/{userId}/active');

export const {
  getUrl: getTariffsGetPrimaryArtistsUrl,
  request: tariffsGetPrimaryArtists,
  getQueryKey: getTariffsGetPrimaryArtistsQueryKey,
  getQueryOptions: getTariffsGetPrimaryArtistsQueryOptions,
  useOperation: useTariffsGetPrimaryArtists,
} = defineQuery('/tariffs/user/{userId}/primary-artists');

/**
 * Writes to the path that tariffsGetPrimaryArtists reads. Nothing in this declaration ties the
 * write to the cached read.
 */
export const {
  getUrl: getTariffsSetPrimaryArtistsUrl,
  request: tariffsSetPrimaryArtists,
  getMutationKey: getTariffsSetPrimaryArtistsMutationKey,
  getMutationOptions: getTariffsSetPrimaryArtistsMutationOptions,
  useOperation: useTariffsSetPrimaryArtists,
} = defineMutation('tariffsSetPrimaryArtists', 'PUT', '/tariffs/user/{userId}/primary-artists', {
  body: type<object>(),
});

/**
 * Fixed paths such as /tariffs/stats have the same form as this one: an id of "stats" would give
 * the address of tariffsGetStats.
 */
export const {
  getUrl: getTariffsFindOneUrl,
  request: tariffsFindOne,
  getQueryKey: getTariffsFindOneQueryKey,
  getQueryOptions: getTariffsFindOneQueryOptions,
  useOperation: useTariffsFindOne,
} = defineQuery('/tariffs/{id}');

/**
 * Shares its path with tariffsFindOne and tariffsRemove; GET, PATCH and DELETE tell the three
 * apart, which the path alone could not.
 */
export const {
  getUrl: getTariffsUpdateUrl,
  request: tariffsUpdate,
  getMutationKey: getTariffsUpdateMutationKey,
  getMutationOptions: getTariffsUpdateMutationOptions,
  useOperation: useTariffsUpdate,
} = defineMutation('tariffsUpdate', 'PATCH', '/tariffs/{id}', { body: type<object>() });

export const {
  getUrl: getTariffsRemoveUrl,
  request: tariffsRemove,
  getMutationKey: getTariffsRemoveMutationKey,
  getMutationOptions: getTariffsRemoveMutationOptions,
  useOperation: useTariffsRemove,
} = defineMutation('tariffsRemove', 'DELETE', '/tariffs/{id}');

export const {
  getUrl: getTariffsAssignToUserUrl,
  request: tariffsAssignToUser,
  getMutationKey: getTariffsAssignToUserMutationKey,
  getMutationOptions: getTariffsAssignToUserMutationOptions,
  useOperation: useTariffsAssignToUser,
} = defineMutation('tariffsAssignToUser', 'POST', '/tariffs/assign/{userId}', {
  body: type<object>(),
});

/**
 * Goes by the user's id, whereas tariffsUpdateUserTariff goes by a {userTariffId}. The two ids are
 * not interchangeable.
 */
export const {
  getUrl: getTariffsCancelUserTariffUrl,
  request: tariffsCancelUserTariff,
  getMutationKey: getTariffsCancelUserTariffMutationKey,
  getMutationOptions: getTariffsCancelUserTariffMutationOptions,
  useOperation: useTariffsCancelUserTariff,
} = defineMutation('tariffsCancelUserTariff', 'POST', '/tariffs/cancel/{userId}');

export const {
  getUrl: getTariffsUpdateUserTariffUrl,
  request: tariffsUpdateUserTariff,
  getMutationKey: getTariffsUpdateUserTariffMutationKey,
  getMutationOptions: getTariffsUpdateUserTariffMutationOptions,
  useOperation: useTariffsUpdateUserTariff,
} = defineMutation('tariffsUpdateUserTariff', 'PATCH', '/tariffs/user-tariff/{userTariffId}', {
  body: type<object>(),
});

/**
 * The limit is part of the path, so asking about two limits takes two requests to two addresses.
 */
export const {
  getUrl: getTariffsCheckLimitUrl,
  request: tariffsCheckLimit,
  getQueryKey: getTariffsCheckLimitQueryKey,
  getQueryOptions: getTariffsCheckLimitQueryOptions,
  useOperation: useTariffsCheckLimit,
} = defineQuery('/tariffs/check-limit/{limit}');

/**
 * Works like tariffsCheckLimit, with a permission in the path. No answer type is declared, so do
 * not count on a bare boolean.
 */
export const {
  getUrl: getTariffsCheckPermissionUrl,
  request: tariffsCheckPermission,
  getQueryKey: getTariffsCheckPermissionQueryKey,
  getQueryOptions: getTariffsCheckPermissionQueryOptions,
  useOperation: useTariffsCheckPermission,
} = defineQuery('/tariffs/check-permission/{permission}');
