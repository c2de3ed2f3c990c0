/*
 * Lists, for every operation of the release endpoints, the method, path and query that a call must
 * produce. A case ties an exported name to its expected request and, where needed, to sample
 * params for the query or sample data for the body. The order runs from the user's reads through
 * submitting, saving, video and premoderation to the administrative calls, with blank lines
 * between some of the groups. A new or renamed operation, or a changed path, needs the same change
 * here, since names and paths are repeated as plain strings.
 */
import type { OperationCase } from '@/shared/api/generated/endpoints/operation-case';

export const cases: OperationCase[] = [
  {
    name: 'releaseGetUserReleases',
    sends: 'GET /releases?status=approved&sortBy=releaseDate&sortOrder=ASC&limit=50',
    params: { status: 'approved', sortBy: 'releaseDate', sortOrder: 'ASC', limit: 50 },
  },
  { name: 'releaseGetRelease', sends: 'GET /releases/{id}' },
  { name: 'releaseGetReleaseTracks', sends: 'GET /releases/{id}/tracks' },
  { name: 'releaseSubmitQuote', sends: 'GET /releases/{id}/submit-quote' },
  { name: 'releaseGetPlatforms', sends: 'GET /releases/platforms' },
  { name: 'releaseGetNewGenres', sends: 'GET /releases/enums/new-genres' },
  { name: 'releaseGetReleaseStatuses', sends: 'GET /releases/enums/statuses' },
  { name: 'releaseGetReleaseTypes', sends: 'GET /releases/enums/types' },
  { name: 'releaseGetReleaseGenres', sends: 'GET /releases/enums/genres' },
  { name: 'releaseGetUserStats', sends: 'GET /releases/stats' },
  { name: 'releaseGetUserTariffStatus', sends: 'GET /releases/tariff-status' },
  { name: 'releaseSubmitForReview', sends: 'POST /releases/{id}/submit', data: {} },
  { name: 'releaseDeleteRelease', sends: 'DELETE /releases/{id}' },
  {
    name: 'releaseRequestTakedown',
    sends: 'POST /releases/{id}/takedown-request',
    data: { reason: 'Ошибка' },
  },
  { name: 'releaseCancelTakedownRequest', sends: 'DELETE /releases/{id}/takedown-request' },

  {
    name: 'releaseCreateRelease',
    sends: 'POST /releases',
    data: { name: 'Дом', subGenreId: null },
  },
  { name: 'releaseUpdateRelease', sends: 'PUT /releases/{id}', data: { imageKey: 'covers/1.jpg' } },
  { name: 'releaseUpdateTracks', sends: 'PATCH /releases/{id}/tracks', data: { tracks: [] } },
  {
    name: 'releaseSetPublishOnVuduvu',
    sends: 'PUT /releases/{id}/vuduvu',
    data: { publish: false },
  },

  {
    name: 'releaseCreateVideoUploadUrl',
    sends: 'POST /releases/video-upload-url',
    data: { kind: 'clip', fileName: 'clip.mov', sizeBytes: 9 },
  },
  {
    name: 'releaseGetVideoUploadStatus',
    sends: 'POST /releases/video-upload-status',
    data: { s3Key: 'videos/1' },
  },
  {
    name: 'releaseAttachAlbumVideo',
    sends: 'PUT /releases/{id}/video',
    data: { s3Key: 'videos/1', fileName: 'clip.mov' },
  },
  { name: 'releaseDetachAlbumVideo', sends: 'DELETE /releases/{id}/video' },
  {
    name: 'releaseAttachTrackClip',
    sends: 'PUT /releases/{id}/tracks/{trackId}/clip',
    data: { s3Key: 'videos/1', fileName: 'clip.mov' },
  },
  { name: 'releaseDetachTrackClip', sends: 'DELETE /releases/{id}/tracks/{trackId}/clip' },
  { name: 'releaseUploadTrackClipCover', sends: 'PUT /releases/{id}/tracks/{trackId}/clip/cover' },
  {
    name: 'releaseRemoveTrackClipCover',
    sends: 'DELETE /releases/{id}/tracks/{trackId}/clip/cover',
  },

  {
    name: 'releasePreviewDraftPremoderation',
    sends: 'POST /releases/premoderation-preview',
    data: { title: ' Дом ', copyright: '' },
  },
  { name: 'releasePreviewPremoderation', sends: 'POST /releases/{id}/premoderation-preview' },

  { name: 'releaseGetReleaseForParser', sends: 'GET /releases/internal/parser/{id}' },
  { name: 'releaseGetAdminStats', sends: 'GET /releases/admin/stats' },
  {
    name: 'releaseGetAllReleasesForAdmin',
    sends: 'GET /releases/admin/all?page=1',
    params: { page: 1 },
  },
  { name: 'releaseModerationCheck', sends: 'GET /releases/{id}/moderation-check' },
  { name: 'releaseGetChangeRequests', sends: 'GET /releases/admin/{id}/change-requests' },
  { name: 'releaseListShippingTasks', sends: 'GET /releases/admin/shipping-tasks' },
  { name: 'releaseGetShippingTask', sends: 'GET /releases/admin/shipping-tasks/{taskId}' },
  {
    name: 'releaseUpdateReleaseMetadataAsAdmin',
    sends: 'PATCH /releases/admin/{id}/metadata',
    data: { any: 1 },
  },
  { name: 'releaseReviewRelease', sends: 'POST /releases/{id}/review', data: { any: 1 } },
  { name: 'releaseInspectRelease', sends: 'POST /releases/{id}/inspect' },
  { name: 'releaseSetReleaseStatus', sends: 'PATCH /releases/{id}/status', data: { any: 1 } },
  { name: 'releaseAdminDeleteRelease', sends: 'DELETE /releases/{id}/admin' },
  { name: 'releaseTransferRelease', sends: 'PATCH /releases/{id}/publisher', data: { any: 1 } },
  { name: 'releaseGenerateDdex', sends: 'POST /releases/{id}/generate-ddex' },
  { name: 'releaseUploadToFtp', sends: 'POST /releases/{id}/upload-ftp' },
  { name: 'releasePrepareForDelivery', sends: 'POST /releases/{id}/prepare-for-delivery' },
  {
    name: 'releaseShipChangeRequest',
    sends: 'POST /releases/admin/{id}/change-request/ship',
    data: { any: 1 },
  },
  {
    name: 'releaseRejectChangeRequest',
    sends: 'POST /releases/admin/{id}/change-request/reject',
    data: { any: 1 },
  },
  {
    name: 'releaseResolveChangeRequest',
    sends: 'POST /releases/admin/{id}/change-request/resolve',
    data: { any: 1 },
  },
  {
    name: 'releaseAppendShippingTaskLog',
    sends: 'POST /releases/admin/shipping-tasks/{taskId}/log',
    data: { any: 1 },
  },
  { name: 'releaseTakedownRelease', sends: 'POST /releases/{id}/takedown', data: { any: 1 } },
  { name: 'releaseShipToFirstTarget', sends: 'POST /releases/{id}/ship-to-first-target' },
  { name: 'releaseShipToSecondTarget', sends: 'POST /releases/{id}/ship-to-second-target' },
];
