/*
 * Pairs each operation of the release profiles endpoints with the request it sends: method, path
 * and query in one string. Placeholders such as {releaseId} stay unfilled in that string, and
 * params or data appear only where the operation is given some.
 */
import type { OperationCase } from '@/shared/api/generated/endpoints/operation-case';

/**
 * Each name equals an exported request function, so the two must be renamed together. The space in
 * "anna b" is expected as a plus sign in the query.
 */
export const cases: OperationCase[] = [
  {
    name: 'releaseProfilesSearchArtists',
    sends: 'GET /release-profiles/artists?search=anna+b',
    params: { search: 'anna b' },
  },
  {
    name: 'releaseProfilesGetArtistWarnings',
    sends: 'GET /releases/{releaseId}/profiles/warnings',
  },
  { name: 'releaseProfilesGetReleaseArtists', sends: 'GET /releases/{releaseId}/profiles' },
  {
    name: 'releaseProfilesSetReleaseArtists',
    sends: 'PUT /releases/{releaseId}/profiles',
    data: { any: 1 },
  },
  {
    name: 'releaseProfilesListRequests',
    sends: 'GET /me/release-requests?page=1',
    params: { page: 1 },
  },
  { name: 'releaseProfilesAccept', sends: 'POST /me/release-requests/{id}/accept', data: {} },
  { name: 'releaseProfilesDecline', sends: 'POST /me/release-requests/{id}/decline' },
  { name: 'releaseProfilesListTrusted', sends: 'GET /me/trusted-publishers' },
  { name: 'releaseProfilesUntrust', sends: 'DELETE /me/trusted-publishers/{publisherId}' },
];
