/*
 * Turns editorial playlists, which know their tracks only by id, into the two shapes of the API: a
 * summary with a count and a full one with tracks. Names and pictures are read from the state's
 * releases at each call.
 */
import type { State } from '@/server/core/state';
import { listAllReleases } from '@/server/releases/catalogue';
import type { EditorialPlaylist } from '@/server/showcase/seed-showcase';
import type {
  ShowcasePlaylist,
  ShowcasePlaylistTrack,
  ShowcasePlaylistWithTracks,
} from '@/shared/api/generated/endpoints/showcase/showcase';

export const describePlaylist = ({
  trackIds,
  ...playlist
}: EditorialPlaylist): ShowcasePlaylist => ({ ...playlist, tracksCount: trackIds.length });

const listTracks = (state: State): ShowcasePlaylistTrack[] =>
  listAllReleases(state).flatMap(({ tracks, imageKey }) =>
    tracks.map(({ id, name, version, mainArtist }) => ({
      trackId: id,
      track: { name, version, mainArtist, release: { imageKey } },
    })),
  );

export function describeWithTracks(
  state: State,
  { id, title, description, coverUrl, trackIds }: EditorialPlaylist,
): ShowcasePlaylistWithTracks {
  // The map lets the playlist's own order decide, not the catalogue's. An id that no release has
  // stays as a bare trackId, so the number of tracks still equals tracksCount.
  const tracks = new Map(listTracks(state).map((track) => [track.trackId, track]));
  return {
    id,
    title,
    description,
    coverUrl,
    tracks: trackIds.map((trackId) => tracks.get(trackId) ?? { trackId }),
  };
}
