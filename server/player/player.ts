/*
 * Gives the player its tracks, either by a list of track ids or for one release. Both ways search
 * the result of listAllReleases, and the two release endpoints share findReleaseTracks, so they
 * answer alike.
 */
import { success } from '@/server/core/answers';
import { type EndpointsOf, get } from '@/server/core/endpoint';
import type { Family } from '@/server/core/family';
import { Refusal } from '@/server/core/refusal';
import type { State } from '@/server/core/state';
import { listAllReleases } from '@/server/releases/catalogue';
import { listPlayerTracks } from '@/server/releases/release-tracks';
import type * as Player from '@/shared/api/generated/endpoints/player/player';

function findReleaseTracks(state: State, releaseId: string) {
  const release = listAllReleases(state).find(({ id }) => id === releaseId);
  if (!release) throw new Refusal(404, 'Релиз не найден');
  return success(listPlayerTracks(release));
}

const endpoints: EndpointsOf<typeof Player> = {
  playerGetTracksBatch: get('/player/tracks/batch', ({ query, state }) => {
    // 'a,b' becomes two ids, and a missing parameter gives an empty list. Unknown ids are left out
    // without an error, and the tracks come in the order of the releases, whatever the order of
    // the ids.
    const ids = query.ids?.split(',') ?? [];
    const tracks = listAllReleases(state).flatMap(listPlayerTracks);
    return success(tracks.filter(({ id }) => ids.includes(id)));
  }),

  playerGetReleaseTracks: get('/player/release/{id}/tracks', ({ path, state }) =>
    findReleaseTracks(state, path.id),
  ),

  playerGetPublicRelease: get('/player/public/release/{id}', ({ path, state }) =>
    findReleaseTracks(state, path.id),
  ),
};

export const player = { endpoints } satisfies Family;
