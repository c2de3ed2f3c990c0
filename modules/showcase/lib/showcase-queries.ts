/*
 * Holds the showcase's queries and the one way its playlists are started. Query functions pass on
 * the abort signal, and artists and playlist details go through the schema converters, so an
 * answer of the wrong shape ends as a query error. Playback reads the same cached playlist details
 * as the screens, then hands track ids and the title to the player.
 */
import {
  type QueryClient,
  queryOptions,
  useQueries,
  useQuery,
  useQueryClient,
} from '@tanstack/react-query';

import { loadForWish, playTrackIds, togglePlayback } from '@/modules/player/lib/player-controller';
import { tellPlayer } from '@/modules/player/lib/tell-player';
import { selectCurrentTrack, usePlayerStore } from '@/modules/player/lib/use-player-store';
import {
  toShowcaseArtists,
  toShowcasePlaylistDetails,
} from '@/modules/showcase/lib/showcase-schema';
import {
  getShowcaseGetFeaturedArtistsQueryKey,
  getShowcaseGetPlaylistByIdQueryKey,
  getShowcaseGetShowcaseQueryKey,
  showcaseGetFeaturedArtists,
  showcaseGetPlaylistById,
  showcaseGetShowcase,
} from '@/shared/api/generated/endpoints/showcase/showcase';
import { showToast } from '@/shared/lib/show-toast';

/**
 * One minute, in milliseconds. Within it, a newly mounted screen or a press on play uses the
 * cached answer instead of asking again.
 */
const FRESH_MS = 60000;
/**
 * Goes into both the query key and the request; the two must use the same value, or the cache
 * entry would not describe what was fetched.
 */
const ALL_ARTISTS = { limit: 100 };

export const SHOWCASE_QUERY_KEY = getShowcaseGetShowcaseQueryKey();
export const FEATURED_ARTISTS_QUERY_KEY = getShowcaseGetFeaturedArtistsQueryKey(ALL_ARTISTS);

export const useShowcasePage = () =>
  useQuery({
    queryKey: SHOWCASE_QUERY_KEY,
    queryFn: async ({ signal }) => (await showcaseGetShowcase({ signal })).data,
    staleTime: FRESH_MS,
  });

export const useFeaturedArtists = () =>
  useQuery({
    queryKey: FEATURED_ARTISTS_QUERY_KEY,
    queryFn: async ({ signal }) =>
      toShowcaseArtists((await showcaseGetFeaturedArtists(ALL_ARTISTS, { signal })).data),
    staleTime: FRESH_MS,
  });

/**
 * Shared by the hooks and by playback, so a playlist already shown can start without another
 * request while it is fresh.
 */
export const getPlaylistQueryOptions = (id: string) =>
  queryOptions({
    queryKey: getShowcaseGetPlaylistByIdQueryKey(id),
    queryFn: async ({ signal }) =>
      toShowcasePlaylistDetails((await showcaseGetPlaylistById(id, undefined, { signal })).data),
    staleTime: FRESH_MS,
  });

export const usePlaylist = (id: string) => useQuery(getPlaylistQueryOptions(id));

/**
 * Results come back in the order of `ids`, and callers rely on that to match them by index.
 */
export const usePlaylists = (ids: readonly string[]) =>
  useQueries({ queries: ids.map(getPlaylistQueryOptions) });

/** The player knows a playlist by its title, wherever it was started. */
export const useIsPlaylistPlaying = ({ title }: { title: string }): boolean =>
  usePlayerStore(({ queueTitle, isPlaying }) => isPlaying && queueTitle === title);

type PlayablePlaylist = { id: string; title: string };

async function playShowcasePlaylist(
  client: QueryClient,
  { id, title }: PlayablePlaylist,
  startTrackId: string | null,
): Promise<void> {
  const state = usePlayerStore.getState();
  // Without a chosen track, whatever sounds from this playlist counts as current, so the press
  // toggles it. With one, only that very track does; another track of the same playlist goes on to
  // start below.
  const isCurrent = startTrackId === null || startTrackId === selectCurrentTrack(state)?.id;
  // Nothing to load: a press on what sounds pauses it at once, on a dead connection too.
  if (state.queueTitle === title && isCurrent) {
    tellPlayer(togglePlayback());
    return;
  }
  try {
    // `fetchQuery` returns cached details younger than `FRESH_MS` and otherwise loads them. An
    // empty result from `loadForWish` ends the press quietly, while a rejection reaches the catch
    // and its toast.
    const playlist = await loadForWish(() => client.fetchQuery(getPlaylistQueryOptions(id)));
    if (!playlist) return;
    const trackIds = playlist.tracks.map((track) => track.id);
    // Undefined for an empty playlist, which gets its own message instead of an empty queue.
    // Otherwise it is the starting point when no track was chosen.
    const [firstTrackId] = trackIds;
    if (firstTrackId === undefined) showToast('В плейлисте пока нет треков');
    else await playTrackIds({ trackIds, startTrackId: startTrackId ?? firstTrackId, title });
  } catch {
    showToast('Не получилось включить плейлист. Попробуйте ещё раз');
  }
}

/** Plays a playlist from its first track or the given one; pauses and resumes what the player has already. */
export function usePlaylistPlayback() {
  const client = useQueryClient();
  // The promise is dropped on purpose: failures to load or start are already turned into a toast
  // inside, so press handlers need not await anything.
  return (playlist: PlayablePlaylist, startTrackId: string | null = null) =>
    void playShowcasePlaylist(client, playlist, startTrackId);
}
