/*
 * Samples for the player's operations; the two ids in the batch case must travel as one `ids`
 * value, joined by an encoded comma.
 */
import type { OperationCase } from '@/shared/api/generated/endpoints/operation-case';

export const cases: OperationCase[] = [
  {
    name: 'playerGetTracksBatch',
    sends: 'GET /player/tracks/batch?ids=t1%2Ct2',
    params: { ids: ['t1', 't2'] },
  },
  { name: 'playerGetReleaseTracks', sends: 'GET /player/release/{id}/tracks' },
  { name: 'playerGetPublicRelease', sends: 'GET /player/public/release/{id}' },
  { name: 'playerGetTrack', sends: 'GET /player/track/{id}' },
];
