/*
 * Declares the calls for releases: listing and reading them, saving them with their tracks,
 * attaching video, checking and submitting them, and the administrative work after that. Each
 * definition joins a path to the types of its params, body and answer, and yields a URL builder, a
 * request function, a key, options and a hook under names of their own. A new release goes through
 * several calls in order, since creating it returns the id that the track, video and submit paths
 * need. Operations without an answer description leave the shape of their result undeclared here.
 */
import type { PaginatedList } from '@/shared/api/envelope';
import type {
  PremoderationDraft,
  PremoderationResults,
} from '@/shared/api/generated/endpoints/release/premoderation';
import type {
  ReleaseCreateBody,
  ReleaseUpdateBody,
  TrackBody,
} from '@/shared/api/generated/endpoints/release/release-bodies';
import type {
  Genre,
  PlatformGroup,
  Release,
  ReleaseStatus,
  ReleaseTypeKey,
  SubmitQuote,
} from '@/shared/api/generated/endpoints/release/release-records';
import { bareRecord, list, page, record } from '@/shared/api/promised-answer';
import { defineMutation, defineQuery, type } from '@/shared/api/rest-operation';

/**
 * The first argument names the key that holds the items, and the answer paths of
 * releaseGetUserReleases start with the same "releases".
 */
export type ReleasesPage = PaginatedList<'releases', Release>;

/**
 * Filters, paging and order of the user's list. Every key is optional, so an empty object is valid
 * too.
 */
export type ReleasesParams = {
  search?: string;
  status?: ReleaseStatus;
  /**
   * A word, although the records in the answer carry a number: filtering by "single" concerns
   * releases whose type is 1.
   */
  type?: ReleaseTypeKey;
  liveOnly?: boolean;
  page?: number;
  limit?: number;
  /**
   * "creationDate" is a name for sorting only; the record's own field is createdAt.
   */
  sortBy?: 'releaseDate' | 'creationDate';
  sortOrder?: 'ASC' | 'DESC';
};

/** "album" is the video of the release, "clip" that of a track. */
export type VideoUploadRequest = { kind: 'album' | 'clip'; fileName: string; sizeBytes: number };

/** Where a video goes: one PUT of the file's bytes with this type, without the bearer token. */
export type VideoUploadTicket = { uploadUrl: string; contentType: string; s3Key: string };

/** A finished upload and the name of its file. */
export type UploadedVideo = { s3Key: string; fileName: string };

/**
 * The tracks path has a question mark here but not in releaseGetRelease, so a listed release may
 * come without tracks even though the Release type requires them. Code that reads tracks from this
 * list should allow for that.
 */
export const {
  getUrl: getReleaseGetUserReleasesUrl,
  request: releaseGetUserReleases,
  getQueryKey: getReleaseGetUserReleasesQueryKey,
  getQueryOptions: getReleaseGetUserReleasesQueryOptions,
  useOperation: useReleaseGetUserReleases,
} = defineQuery('/releases', {
  answer: page<ReleasesPage>('releases[].id', 'releases[].tracks?[].id'),
  params: type<ReleasesParams>(),
});

/**
 * Unlike in the list, tracks are a firm part of this answer, each with an id. The links and
 * deliveries are marked with a question mark, so they may be absent whatever the Release type
 * says.
 */
export const {
  getUrl: getReleaseGetReleaseUrl,
  request: releaseGetRelease,
  getQueryKey: getReleaseGetReleaseQueryKey,
  getQueryOptions: getReleaseGetReleaseQueryOptions,
  useOperation: useReleaseGetRelease,
} = defineQuery('/releases/{id}', {
  answer: record<Release>(
    'id',
    'tracks[].id',
    'platformLinks?[].url',
    'platformDeliveries?[].platform',
  ),
});

/**
 * No answer is described, so the result isn't tied to ReleaseTrack. The typed way to the same
 * release's tracks is the tracks field of releaseGetRelease.
 */
export const {
  getUrl: getReleaseGetReleaseTracksUrl,
  request: releaseGetReleaseTracks,
  getQueryKey: getReleaseGetReleaseTracksQueryKey,
  getQueryOptions: getReleaseGetReleaseTracksQueryOptions,
  useOperation: useReleaseGetReleaseTracks,
} = defineQuery('/releases/{id}/tracks');

/**
 * Described with bareRecord, like the two premoderation previews, while the other single objects
 * here use record. The helper must match the form in which the server sends the answer. Only
 * distribution is named in the path, not byTariff or due inside it.
 */
export const {
  getUrl: getReleaseSubmitQuoteUrl,
  request: releaseSubmitQuote,
  getQueryKey: getReleaseSubmitQuoteQueryKey,
  getQueryOptions: getReleaseSubmitQuoteQueryOptions,
  useOperation: useReleaseSubmitQuote,
} = defineQuery('/releases/{id}/submit-quote', { answer: bareRecord<SubmitQuote>('distribution') });

/**
 * The path reaches into each group and names the platform ids, the same kind of number that the
 * platforms lists of releases and bodies hold.
 */
export const {
  getUrl: getReleaseGetPlatformsUrl,
  request: releaseGetPlatforms,
  getQueryKey: getReleaseGetPlatformsQueryKey,
  getQueryOptions: getReleaseGetPlatformsQueryOptions,
  useOperation: useReleaseGetPlatforms,
} = defineQuery('/releases/platforms', { answer: list<PlatformGroup>('platforms[].id') });

/**
 * The question mark fits Genre, where subgenres may be null. The paths name the names but not the
 * ids, which the type alone promises.
 */
export const {
  getUrl: getReleaseGetNewGenresUrl,
  request: releaseGetNewGenres,
  getQueryKey: getReleaseGetNewGenresQueryKey,
  getQueryOptions: getReleaseGetNewGenresQueryOptions,
  useOperation: useReleaseGetNewGenres,
} = defineQuery('/releases/enums/new-genres', { answer: list<Genre>('name', 'subgenres?[].name') });

/**
 * Answers with no declared shape; the statuses known to the compiler are those of ReleaseStatus,
 * which must be kept up by hand.
 */
export const {
  getUrl: getReleaseGetReleaseStatusesUrl,
  request: releaseGetReleaseStatuses,
  getQueryKey: getReleaseGetReleaseStatusesQueryKey,
  getQueryOptions: getReleaseGetReleaseStatusesQueryOptions,
  useOperation: useReleaseGetReleaseStatuses,
} = defineQuery('/releases/enums/statuses');

/**
 * Has no declared shape either, so ReleaseTypeKey doesn't follow from this answer.
 */
export const {
  getUrl: getReleaseGetReleaseTypesUrl,
  request: releaseGetReleaseTypes,
  getQueryKey: getReleaseGetReleaseTypesQueryKey,
  getQueryOptions: getReleaseGetReleaseTypesQueryOptions,
  useOperation: useReleaseGetReleaseTypes,
} = defineQuery('/releases/enums/types');

/**
 * A different list from releaseGetNewGenres, with a path and a key of its own. Only the new one is
 * typed as Genre.
 */
export const {
  getUrl: getReleaseGetReleaseGenresUrl,
  request: releaseGetReleaseGenres,
  getQueryKey: getReleaseGetReleaseGenresQueryKey,
  getQueryOptions: getReleaseGetReleaseGenresQueryOptions,
  useOperation: useReleaseGetReleaseGenres,
} = defineQuery('/releases/enums/genres');

/**
 * Takes neither an id nor params: the path alone makes the request.
 */
export const {
  getUrl: getReleaseGetUserStatsUrl,
  request: releaseGetUserStats,
  getQueryKey: getReleaseGetUserStatsQueryKey,
  getQueryOptions: getReleaseGetUserStatsQueryOptions,
  useOperation: useReleaseGetUserStats,
} = defineQuery('/releases/stats');

export const {
  getUrl: getReleaseGetUserTariffStatusUrl,
  request: releaseGetUserTariffStatus,
  getQueryKey: getReleaseGetUserTariffStatusQueryKey,
  getQueryOptions: getReleaseGetUserTariffStatusQueryOptions,
  useOperation: useReleaseGetUserTariffStatus,
} = defineQuery('/releases/tariff-status');

/**
 * The body type allows no keys, so callers pass {} and nothing else. That differs from operations
 * such as releaseInspectRelease, which declare no body at all.
 */
export const {
  getUrl: getReleaseSubmitForReviewUrl,
  request: releaseSubmitForReview,
  getMutationKey: getReleaseSubmitForReviewMutationKey,
  getMutationOptions: getReleaseSubmitForReviewMutationOptions,
  useOperation: useReleaseSubmitForReview,
} = defineMutation('releaseSubmitForReview', 'POST', '/releases/{id}/submit', {
  body: type<Record<string, never>>(),
});

/**
 * Deletes by the plain path of the release; releaseAdminDeleteRelease has a separate path ending
 * in "/admin".
 */
export const {
  getUrl: getReleaseDeleteReleaseUrl,
  request: releaseDeleteRelease,
  getMutationKey: getReleaseDeleteReleaseMutationKey,
  getMutationOptions: getReleaseDeleteReleaseMutationOptions,
  useOperation: useReleaseDeleteRelease,
} = defineMutation('releaseDeleteRelease', 'DELETE', '/releases/{id}');

/**
 * Asks for the takedown and must give a reason. The request can be withdrawn through the same path
 * with DELETE; the administrative releaseTakedownRelease uses another path.
 */
export const {
  getUrl: getReleaseRequestTakedownUrl,
  request: releaseRequestTakedown,
  getMutationKey: getReleaseRequestTakedownMutationKey,
  getMutationOptions: getReleaseRequestTakedownMutationOptions,
  useOperation: useReleaseRequestTakedown,
} = defineMutation('releaseRequestTakedown', 'POST', '/releases/{id}/takedown-request', {
  body: type<{ reason: string }>(),
});

/**
 * Needs only the id of the release, not one of the request, because the path of the takedown
 * request hangs on the release.
 */
export const {
  getUrl: getReleaseCancelTakedownRequestUrl,
  request: releaseCancelTakedownRequest,
  getMutationKey: getReleaseCancelTakedownRequestMutationKey,
  getMutationOptions: getReleaseCancelTakedownRequestMutationOptions,
  useOperation: useReleaseCancelTakedownRequest,
} = defineMutation('releaseCancelTakedownRequest', 'DELETE', '/releases/{id}/takedown-request');

/**
 * Comes first when a release is saved for the first time. The body type allows only an empty
 * tracks list, so the tracks follow through releaseUpdateTracks with the id from this answer. The
 * id is the only field described, so anything else about the new release has to be read with
 * releaseGetRelease.
 */
export const {
  getUrl: getReleaseCreateReleaseUrl,
  request: releaseCreateRelease,
  getMutationKey: getReleaseCreateReleaseMutationKey,
  getMutationOptions: getReleaseCreateReleaseMutationOptions,
  useOperation: useReleaseCreateRelease,
} = defineMutation('releaseCreateRelease', 'POST', '/releases', {
  body: type<ReleaseCreateBody>(),
  answer: record<{ id: string }>('id'),
});

/**
 * The body is either the full set of release fields or just an imageKey, so a cover can be set
 * without sending the texts again. An object with only some of the release fields and no imageKey
 * fits neither and doesn't compile. Tracks aren't part of either form.
 */
export const {
  getUrl: getReleaseUpdateReleaseUrl,
  request: releaseUpdateRelease,
  getMutationKey: getReleaseUpdateReleaseMutationKey,
  getMutationOptions: getReleaseUpdateReleaseMutationOptions,
  useOperation: useReleaseUpdateRelease,
} = defineMutation('releaseUpdateRelease', 'PUT', '/releases/{id}', {
  body: type<ReleaseUpdateBody | { imageKey: string }>(),
});

/**
 * The list is wrapped in an object under "tracks", not sent as a bare array. In spite of PATCH,
 * each entry must be a whole TrackBody: only processedAudioFileId and durationSeconds may be left
 * out.
 */
export const {
  getUrl: getReleaseUpdateTracksUrl,
  request: releaseUpdateTracks,
  getMutationKey: getReleaseUpdateTracksMutationKey,
  getMutationOptions: getReleaseUpdateTracksMutationOptions,
  useOperation: useReleaseUpdateTracks,
} = defineMutation('releaseUpdateTracks', 'PATCH', '/releases/{id}/tracks', {
  body: type<{ tracks: TrackBody[] }>(),
});

/**
 * ReleaseCreateBody carries this choice as publishOnVuduvu, but ReleaseUpdateBody has no such
 * field, so a saved release changes it here. The key in this body is "publish".
 */
export const {
  getUrl: getReleaseSetPublishOnVuduvuUrl,
  request: releaseSetPublishOnVuduvu,
  getMutationKey: getReleaseSetPublishOnVuduvuMutationKey,
  getMutationOptions: getReleaseSetPublishOnVuduvuMutationOptions,
  useOperation: useReleaseSetPublishOnVuduvu,
} = defineMutation('releaseSetPublishOnVuduvu', 'PUT', '/releases/{id}/vuduvu', {
  body: type<{ publish: boolean }>(),
});

/**
 * The first step of a video upload. The caller sends the size and name of the file, puts the bytes
 * at the uploadUrl of the answer, and keeps s3Key for the attaching call. All three fields of the
 * ticket are named as paths because the upload can't go on without them. The doubled ending of
 * getReleaseCreateVideoUploadUrlUrl is right: it builds the address of this operation, not the
 * address for the file.
 */
export const {
  getUrl: getReleaseCreateVideoUploadUrlUrl,
  request: releaseCreateVideoUploadUrl,
  getMutationKey: getReleaseCreateVideoUploadUrlMutationKey,
  getMutationOptions: getReleaseCreateVideoUploadUrlMutationOptions,
  useOperation: useReleaseCreateVideoUploadUrl,
} = defineMutation('releaseCreateVideoUploadUrl', 'POST', '/releases/video-upload-url', {
  body: type<VideoUploadRequest>(),
  answer: record<VideoUploadTicket>('uploadUrl', 'contentType', 's3Key'),
});

/**
 * Reads a state, yet is defined as a mutation because it is a POST with the s3Key in its body. It
 * therefore has no query key and can't be handled like the queries here. The answer { alive: false
 * } is a regular one, so test the value and not merely whether the field is there.
 */
export const {
  getUrl: getReleaseGetVideoUploadStatusUrl,
  request: releaseGetVideoUploadStatus,
  getMutationKey: getReleaseGetVideoUploadStatusMutationKey,
  getMutationOptions: getReleaseGetVideoUploadStatusMutationOptions,
  useOperation: useReleaseGetVideoUploadStatus,
} = defineMutation('releaseGetVideoUploadStatus', 'POST', '/releases/video-upload-status', {
  body: type<{ s3Key: string }>(),
  answer: record<{ alive: boolean }>('alive'),
});

/**
 * Links an uploaded file to the release. The upload ticket was requested without a release id, so
 * this call is what connects the two. It takes the s3Key from the ticket together with the file's
 * name.
 */
export const {
  getUrl: getReleaseAttachAlbumVideoUrl,
  request: releaseAttachAlbumVideo,
  getMutationKey: getReleaseAttachAlbumVideoMutationKey,
  getMutationOptions: getReleaseAttachAlbumVideoMutationOptions,
  useOperation: useReleaseAttachAlbumVideo,
} = defineMutation('releaseAttachAlbumVideo', 'PUT', '/releases/{id}/video', {
  body: type<UploadedVideo>(),
});

/**
 * The counterpart of attaching, on the same path; no s3Key is needed, since a release has one
 * video slot.
 */
export const {
  getUrl: getReleaseDetachAlbumVideoUrl,
  request: releaseDetachAlbumVideo,
  getMutationKey: getReleaseDetachAlbumVideoMutationKey,
  getMutationOptions: getReleaseDetachAlbumVideoMutationOptions,
  useOperation: useReleaseDetachAlbumVideo,
} = defineMutation('releaseDetachAlbumVideo', 'DELETE', '/releases/{id}/video');

/**
 * Does for one track what releaseAttachAlbumVideo does for the release, with the same body. The
 * path needs both ids: {id} is the release and {trackId} the track in it.
 */
export const {
  getUrl: getReleaseAttachTrackClipUrl,
  request: releaseAttachTrackClip,
  getMutationKey: getReleaseAttachTrackClipMutationKey,
  getMutationOptions: getReleaseAttachTrackClipMutationOptions,
  useOperation: useReleaseAttachTrackClip,
} = defineMutation('releaseAttachTrackClip', 'PUT', '/releases/{id}/tracks/{trackId}/clip', {
  body: type<UploadedVideo>(),
});

/**
 * Needs the release id as well as the track id, like the attaching call on the same path.
 */
export const {
  getUrl: getReleaseDetachTrackClipUrl,
  request: releaseDetachTrackClip,
  getMutationKey: getReleaseDetachTrackClipMutationKey,
  getMutationOptions: getReleaseDetachTrackClipMutationOptions,
  useOperation: useReleaseDetachTrackClip,
} = defineMutation('releaseDetachTrackClip', 'DELETE', '/releases/{id}/tracks/{trackId}/clip');

/**
 * Declares no body type, so the form of the cover isn't described here. The path lies one step
 * below the clip's, which keeps replacing a cover apart from replacing the clip itself.
 */
export const {
  getUrl: getReleaseUploadTrackClipCoverUrl,
  request: releaseUploadTrackClipCover,
  getMutationKey: getReleaseUploadTrackClipCoverMutationKey,
  getMutationOptions: getReleaseUploadTrackClipCoverMutationOptions,
  useOperation: useReleaseUploadTrackClipCover,
} = defineMutation(
  'releaseUploadTrackClipCover',
  'PUT',
  '/releases/{id}/tracks/{trackId}/clip/cover',
);

/**
 * Concerns the cover only; the clip has its own DELETE, one step higher in the path.
 */
export const {
  getUrl: getReleaseRemoveTrackClipCoverUrl,
  request: releaseRemoveTrackClipCover,
  getMutationKey: getReleaseRemoveTrackClipCoverMutationKey,
  getMutationOptions: getReleaseRemoveTrackClipCoverMutationOptions,
  useOperation: useReleaseRemoveTrackClipCover,
} = defineMutation(
  'releaseRemoveTrackClipCover',
  'DELETE',
  '/releases/{id}/tracks/{trackId}/clip/cover',
);

/**
 * Checks what the editor holds now, without a release id, so it also works before the first save.
 * The body uses the snake_case keys of PremoderationDraft, not the names of ReleaseCreateBody, so
 * one can't be passed for the other. In the answer the results list is marked as possibly absent.
 */
export const {
  getUrl: getReleasePreviewDraftPremoderationUrl,
  request: releasePreviewDraftPremoderation,
  getMutationKey: getReleasePreviewDraftPremoderationMutationKey,
  getMutationOptions: getReleasePreviewDraftPremoderationMutationOptions,
  useOperation: useReleasePreviewDraftPremoderation,
} = defineMutation('releasePreviewDraftPremoderation', 'POST', '/releases/premoderation-preview', {
  body: type<PremoderationDraft>(),
  answer: bareRecord<PremoderationResults>('results?[].severity'),
});

/**
 * Checks a saved release by its id and sends no body, so edits that aren't saved yet play no part
 * in the request. The answer has the same shape as that of the draft check, and one piece of code
 * can show both.
 */
export const {
  getUrl: getReleasePreviewPremoderationUrl,
  request: releasePreviewPremoderation,
  getMutationKey: getReleasePreviewPremoderationMutationKey,
  getMutationOptions: getReleasePreviewPremoderationMutationOptions,
  useOperation: useReleasePreviewPremoderation,
} = defineMutation('releasePreviewPremoderation', 'POST', '/releases/{id}/premoderation-preview', {
  answer: bareRecord<PremoderationResults>('results?[].severity'),
});

/**
 * A read by release id on a path of its own; its answer isn't typed as Release.
 */
export const {
  getUrl: getReleaseGetReleaseForParserUrl,
  request: releaseGetReleaseForParser,
  getQueryKey: getReleaseGetReleaseForParserQueryKey,
  getQueryOptions: getReleaseGetReleaseForParserQueryOptions,
  useOperation: useReleaseGetReleaseForParser,
} = defineQuery('/releases/internal/parser/{id}');

export const {
  getUrl: getReleaseGetAdminStatsUrl,
  request: releaseGetAdminStats,
  getQueryKey: getReleaseGetAdminStatsQueryKey,
  getQueryOptions: getReleaseGetAdminStatsQueryOptions,
  useOperation: useReleaseGetAdminStats,
} = defineQuery('/releases/admin/stats');

/**
 * Params may be any object, unlike the user's list with its ReleasesParams, so the compiler
 * doesn't check the names of filters here. The answer isn't described as a page either.
 */
export const {
  getUrl: getReleaseGetAllReleasesForAdminUrl,
  request: releaseGetAllReleasesForAdmin,
  getQueryKey: getReleaseGetAllReleasesForAdminQueryKey,
  getQueryOptions: getReleaseGetAllReleasesForAdminQueryOptions,
  useOperation: useReleaseGetAllReleasesForAdmin,
} = defineQuery('/releases/admin/all', { params: type<object>() });

/**
 * Only reads, by GET, and so has a query key; the premoderation previews are POST mutations.
 */
export const {
  getUrl: getReleaseModerationCheckUrl,
  request: releaseModerationCheck,
  getQueryKey: getReleaseModerationCheckQueryKey,
  getQueryOptions: getReleaseModerationCheckQueryOptions,
  useOperation: useReleaseModerationCheck,
} = defineQuery('/releases/{id}/moderation-check');

/**
 * In this path the release id stands after "admin". A Release carries at most one changeRequest,
 * the pending one, while this path is in the plural.
 */
export const {
  getUrl: getReleaseGetChangeRequestsUrl,
  request: releaseGetChangeRequests,
  getQueryKey: getReleaseGetChangeRequestsQueryKey,
  getQueryOptions: getReleaseGetChangeRequestsQueryOptions,
  useOperation: useReleaseGetChangeRequests,
} = defineQuery('/releases/admin/{id}/change-requests');

export const {
  getUrl: getReleaseListShippingTasksUrl,
  request: releaseListShippingTasks,
  getQueryKey: getReleaseListShippingTasksQueryKey,
  getQueryOptions: getReleaseListShippingTasksQueryOptions,
  useOperation: useReleaseListShippingTasks,
} = defineQuery('/releases/admin/shipping-tasks');

/**
 * Takes a taskId, not the id of a release. The same id serves releaseAppendShippingTaskLog.
 */
export const {
  getUrl: getReleaseGetShippingTaskUrl,
  request: releaseGetShippingTask,
  getQueryKey: getReleaseGetShippingTaskQueryKey,
  getQueryOptions: getReleaseGetShippingTaskQueryOptions,
  useOperation: useReleaseGetShippingTask,
} = defineQuery('/releases/admin/shipping-tasks/{taskId}');

/**
 * Separate from releaseUpdateRelease in method, path and body type: this one is a PATCH and
 * accepts any object, so ReleaseUpdateBody isn't enforced.
 */
export const {
  getUrl: getReleaseUpdateReleaseMetadataAsAdminUrl,
  request: releaseUpdateReleaseMetadataAsAdmin,
  getMutationKey: getReleaseUpdateReleaseMetadataAsAdminMutationKey,
  getMutationOptions: getReleaseUpdateReleaseMetadataAsAdminMutationOptions,
  useOperation: useReleaseUpdateReleaseMetadataAsAdmin,
} = defineMutation(
  'releaseUpdateReleaseMetadataAsAdmin',
  'PATCH',
  '/releases/admin/{id}/metadata',
  { body: type<object>() },
);

/**
 * Carries a body, unlike releaseInspectRelease just below, but its fields aren't spelled out in
 * the type.
 */
export const {
  getUrl: getReleaseReviewReleaseUrl,
  request: releaseReviewRelease,
  getMutationKey: getReleaseReviewReleaseMutationKey,
  getMutationOptions: getReleaseReviewReleaseMutationOptions,
  useOperation: useReleaseReviewRelease,
} = defineMutation('releaseReviewRelease', 'POST', '/releases/{id}/review', {
  body: type<object>(),
});

export const {
  getUrl: getReleaseInspectReleaseUrl,
  request: releaseInspectRelease,
  getMutationKey: getReleaseInspectReleaseMutationKey,
  getMutationOptions: getReleaseInspectReleaseMutationOptions,
  useOperation: useReleaseInspectRelease,
} = defineMutation('releaseInspectRelease', 'POST', '/releases/{id}/inspect');

/**
 * The body isn't bound to ReleaseStatus, so the compiler accepts an object with any status in it.
 */
export const {
  getUrl: getReleaseSetReleaseStatusUrl,
  request: releaseSetReleaseStatus,
  getMutationKey: getReleaseSetReleaseStatusMutationKey,
  getMutationOptions: getReleaseSetReleaseStatusMutationOptions,
  useOperation: useReleaseSetReleaseStatus,
} = defineMutation('releaseSetReleaseStatus', 'PATCH', '/releases/{id}/status', {
  body: type<object>(),
});

/**
 * The "/admin" ending is what sets this request apart from releaseDeleteRelease; the method and
 * the id are the same.
 */
export const {
  getUrl: getReleaseAdminDeleteReleaseUrl,
  request: releaseAdminDeleteRelease,
  getMutationKey: getReleaseAdminDeleteReleaseMutationKey,
  getMutationOptions: getReleaseAdminDeleteReleaseMutationOptions,
  useOperation: useReleaseAdminDeleteRelease,
} = defineMutation('releaseAdminDeleteRelease', 'DELETE', '/releases/{id}/admin');

/**
 * Changes the publisher part of the release through a path of its own; neither ReleaseUpdateBody
 * nor TrackBody has a field for it.
 */
export const {
  getUrl: getReleaseTransferReleaseUrl,
  request: releaseTransferRelease,
  getMutationKey: getReleaseTransferReleaseMutationKey,
  getMutationOptions: getReleaseTransferReleaseMutationOptions,
  useOperation: useReleaseTransferRelease,
} = defineMutation('releaseTransferRelease', 'PATCH', '/releases/{id}/publisher', {
  body: type<object>(),
});

/**
 * This call and the four after it take the release id alone. They declare neither body nor answer,
 * so any result has to be read with another query.
 */
export const {
  getUrl: getReleaseGenerateDdexUrl,
  request: releaseGenerateDdex,
  getMutationKey: getReleaseGenerateDdexMutationKey,
  getMutationOptions: getReleaseGenerateDdexMutationOptions,
  useOperation: useReleaseGenerateDdex,
} = defineMutation('releaseGenerateDdex', 'POST', '/releases/{id}/generate-ddex');

export const {
  getUrl: getReleaseUploadToFtpUrl,
  request: releaseUploadToFtp,
  getMutationKey: getReleaseUploadToFtpMutationKey,
  getMutationOptions: getReleaseUploadToFtpMutationOptions,
  useOperation: useReleaseUploadToFtp,
} = defineMutation('releaseUploadToFtp', 'POST', '/releases/{id}/upload-ftp');

export const {
  getUrl: getReleasePrepareForDeliveryUrl,
  request: releasePrepareForDelivery,
  getMutationKey: getReleasePrepareForDeliveryMutationKey,
  getMutationOptions: getReleasePrepareForDeliveryMutationOptions,
  useOperation: useReleasePrepareForDelivery,
} = defineMutation('releasePrepareForDelivery', 'POST', '/releases/{id}/prepare-for-delivery');

export const {
  getUrl: getReleaseShipToFirstTargetUrl,
  request: releaseShipToFirstTarget,
  getMutationKey: getReleaseShipToFirstTargetMutationKey,
  getMutationOptions: getReleaseShipToFirstTargetMutationOptions,
  useOperation: useReleaseShipToFirstTarget,
} = defineMutation('releaseShipToFirstTarget', 'POST', '/releases/{id}/ship-to-first-target');

export const {
  getUrl: getReleaseShipToSecondTargetUrl,
  request: releaseShipToSecondTarget,
  getMutationKey: getReleaseShipToSecondTargetMutationKey,
  getMutationOptions: getReleaseShipToSecondTargetMutationOptions,
  useOperation: useReleaseShipToSecondTarget,
} = defineMutation('releaseShipToSecondTarget', 'POST', '/releases/{id}/ship-to-second-target');

/**
 * The id comes from the same place in the path as in releaseGetChangeRequests. None of the three
 * change request actions has a placeholder for the request itself, so they can't single one out by
 * path.
 */
export const {
  getUrl: getReleaseShipChangeRequestUrl,
  request: releaseShipChangeRequest,
  getMutationKey: getReleaseShipChangeRequestMutationKey,
  getMutationOptions: getReleaseShipChangeRequestMutationOptions,
  useOperation: useReleaseShipChangeRequest,
} = defineMutation('releaseShipChangeRequest', 'POST', '/releases/admin/{id}/change-request/ship', {
  body: type<object>(),
});

/**
 * Differs from shipping and resolving only in the last part of the path; the body is again any
 * object.
 */
export const {
  getUrl: getReleaseRejectChangeRequestUrl,
  request: releaseRejectChangeRequest,
  getMutationKey: getReleaseRejectChangeRequestMutationKey,
  getMutationOptions: getReleaseRejectChangeRequestMutationOptions,
  useOperation: useReleaseRejectChangeRequest,
} = defineMutation(
  'releaseRejectChangeRequest',
  'POST',
  '/releases/admin/{id}/change-request/reject',
  { body: type<object>() },
);

/**
 * Has its own mutation name and key, so its state can be told from that of shipping or rejecting.
 */
export const {
  getUrl: getReleaseResolveChangeRequestUrl,
  request: releaseResolveChangeRequest,
  getMutationKey: getReleaseResolveChangeRequestMutationKey,
  getMutationOptions: getReleaseResolveChangeRequestMutationOptions,
  useOperation: useReleaseResolveChangeRequest,
} = defineMutation(
  'releaseResolveChangeRequest',
  'POST',
  '/releases/admin/{id}/change-request/resolve',
  { body: type<object>() },
);

/**
 * Adds to the log of one shipping task, found by taskId; a release id doesn't belong in this path.
 */
export const {
  getUrl: getReleaseAppendShippingTaskLogUrl,
  request: releaseAppendShippingTaskLog,
  getMutationKey: getReleaseAppendShippingTaskLogMutationKey,
  getMutationOptions: getReleaseAppendShippingTaskLogMutationOptions,
  useOperation: useReleaseAppendShippingTaskLog,
} = defineMutation(
  'releaseAppendShippingTaskLog',
  'POST',
  '/releases/admin/shipping-tasks/{taskId}/log',
  { body: type<object>() },
);

/**
 * Acts on "/takedown", not on "/takedown-request", where users ask for a takedown or withdraw it.
 * The required reason of that request isn't part of this body type.
 */
export const {
  getUrl: getReleaseTakedownReleaseUrl,
  request: releaseTakedownRelease,
  getMutationKey: getReleaseTakedownReleaseMutationKey,
  getMutationOptions: getReleaseTakedownReleaseMutationOptions,
  useOperation: useReleaseTakedownRelease,
} = defineMutation('releaseTakedownRelease', 'POST', '/releases/{id}/takedown', {
  body: type<object>(),
});
