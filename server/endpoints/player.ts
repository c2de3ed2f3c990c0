/*
 * Finds player tracks in the shared state, either by a list of ids or by their release.
 */
import { success } from '@/server/core/answers';
import { type EndpointsOf, get } from '@/server/core/endpoint';
import { Refusal } from '@/server/core/refusal';
import type { State } from '@/server/state/state';
import type * as Player from '@/shared/api/generated/endpoints/player/player';

/**
 * A release without player tracks counts as unknown and gets 404 rather than an empty list.
 */
function findReleaseTracks({ playerTracks }: State, releaseId: string) {
  const tracks = playerTracks.filter((track) => track.releaseId === releaseId);
  if (tracks.length === 0) throw new Refusal(404, 'Релиз не найден');
  return success(tracks);
}

export const player: EndpointsOf<typeof Player> = {
  playerGetTracksBatch: get('/player/tracks/batch', ({ query, state }) => {
    const ids = query.ids?.split(',') ?? [];
    // Tracks keep the order of the stored list, and unknown ids are skipped: with a and b stored,
    // 'b,x,a' gives a, then b. Without ids the answer is an empty list.
    return success(state.playerTracks.filter(({ id }) => ids.includes(id)));
  }),

  playerGetReleaseTracks: get('/player/release/{id}/tracks', ({ path, state }) =>
    findReleaseTracks(state, path.id),
  ),

  playerGetPublicRelease: get('/player/public/release/{id}', ({ path, state }) =>
    findReleaseTracks(state, path.id),
  ),
};
