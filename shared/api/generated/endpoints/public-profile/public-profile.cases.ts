/*
 * Samples for the public profile's operations. Following and unfollowing share one path and differ
 * by method alone, and the search case uses `{ any: 1 }` because its query has no declared fields.
 */
import type { OperationCase } from '@/shared/api/generated/endpoints/operation-case';

export const cases: OperationCase[] = [
  { name: 'publicProfileGetProfileBySlug', sends: 'GET /profiles/{slug}' },
  {
    name: 'publicProfileGetProfileReleases',
    sends: 'GET /profiles/{slug}/releases?page=1&limit=24',
    params: { page: 1, limit: 24 },
  },
  {
    name: 'publicProfileGetProfileParticipation',
    sends: 'GET /profiles/{slug}/participation?page=1&limit=24',
    params: { page: 1, limit: 24 },
  },
  { name: 'publicProfileFollow', sends: 'POST /profiles/{slug}/follow' },
  { name: 'publicProfileUnfollow', sends: 'DELETE /profiles/{slug}/follow' },
  { name: 'publicProfileSearchProfiles', sends: 'GET /profiles?any=1', params: { any: 1 } },
];
