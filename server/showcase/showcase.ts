/*
 * Answers the showcase: its front page, the featured artists, one playlist and the top tracks.
 * Editorial choices come from constants, while track and author details are read from the state at
 * each request.
 */
import { success } from '@/server/core/answers';
import { type EndpointsOf, get } from '@/server/core/endpoint';
import type { Family } from '@/server/core/family';
import { Refusal } from '@/server/core/refusal';
import { describeAuthor } from '@/server/people/community';
import { listChart } from '@/server/showcase/chart';
import { describePlaylist, describeWithTracks } from '@/server/showcase/playlists';
import { BANNERS, FEATURED_ARTISTS, PLAYLISTS } from '@/server/showcase/seed-showcase';
import type * as Showcase from '@/shared/api/generated/endpoints/showcase/showcase';

/**
 * Without a limit the cap is 20, which all 13 featured artists fit within; the front page carries
 * the whole chart, uncut. An artist's id is written after the author's fields, so it is the seeded
 * userId whatever describeAuthor gives.
 */
const endpoints: EndpointsOf<typeof Showcase> = {
  showcaseGetShowcase: get('/showcase', ({ state }) =>
    success({
      banners: [...BANNERS],
      playlists: PLAYLISTS.map(describePlaylist),
      topTracks: listChart(state),
    }),
  ),

  showcaseGetFeaturedArtists: get('/showcase/featured-artists', ({ state, query }) =>
    success(
      FEATURED_ARTISTS.slice(0, Number(query.limit ?? 20)).map((userId) => ({
        id: `featured-${userId}`,
        userId,
        user: { ...describeAuthor(state, userId), id: userId },
      })),
    ),
  ),

  showcaseGetPlaylistById: get('/showcase/playlists/{id}', ({ state, path }) => {
    const playlist = PLAYLISTS.find(({ id }) => id === path.id);
    // Only an unknown id is refused; an empty playlist is answered with no tracks.
    if (!playlist) throw new Refusal(404, 'Плейлист не найден');
    return success(describeWithTracks(state, playlist));
  }),

  showcaseGetTopTracks: get('/showcase/top-tracks', ({ state, query }) =>
    success(listChart(state).slice(0, Number(query.limit ?? 20))),
  ),
};

export const showcase = { endpoints } satisfies Family;
