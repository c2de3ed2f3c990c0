/*
 * Gathers the showcase page and the featured artists into one state for the screen. Missing data
 * becomes empty lists, so the screen can draw whichever part came first. `isLoading` holds while
 * both queries are pending and `isComplete` once neither is; with one answered and one pending,
 * both are false. For a blocked user the artists are emptied and left out of the loading and error
 * states.
 */
import { useQueryClient } from '@tanstack/react-query';

import { useCommunityAccess } from '@/modules/account/lib/use-community-access';
import {
  FEATURED_ARTISTS_QUERY_KEY,
  getPlaylistQueryOptions,
  SHOWCASE_QUERY_KEY,
  useFeaturedArtists,
  useShowcasePage,
} from '@/modules/showcase/lib/showcase-queries';

/**
 * With three featured playlists, the first two in the page's order are taken.
 */
const FEATURED_COUNT = 2;

/** All that the showcase shows, and how far it has loaded. */
export function useShowcase() {
  const client = useQueryClient();
  const { isBlocked } = useCommunityAccess();
  const page = useShowcasePage();
  const featuredArtists = useFeaturedArtists();
  // Whoever is kept out of the community sees none of its members, and misses none.
  const queries = isBlocked ? [page] : [page, featuredArtists];

  const banners = page.data?.banners ?? [];
  const playlists = page.data?.playlists ?? [];
  const chart = page.data?.topTracks ?? [];
  const artists = (isBlocked ? null : featuredArtists.data) ?? [];
  const featured = playlists.filter(({ isFeatured }) => isFeatured).slice(0, FEATURED_COUNT);

  return {
    banners,
    playlists,
    chart,
    artists,
    featured,
    hasContent: [banners, playlists, chart, artists].some(({ length }) => length > 0),
    /** Nothing has come yet, good or bad. */
    isLoading: queries.every(({ isPending }) => isPending),
    isComplete: queries.every(({ isPending }) => !isPending),
    error: queries.find(({ error }) => error)?.error ?? null,
    // Marks the data stale whatever its age and refetches what is on screen; the promise settles
    // when those refetches do. Details of the featured playlists are included, as they live under
    // their own keys.
    refresh: () =>
      Promise.all(
        [
          SHOWCASE_QUERY_KEY,
          FEATURED_ARTISTS_QUERY_KEY,
          ...featured.map(({ id }) => getPlaylistQueryOptions(id).queryKey),
        ].map((queryKey) => client.invalidateQueries({ queryKey })),
      ),
    // Gentler than `refresh`: data still within its fresh time is left alone.
    refreshStale: () => {
      for (const { isStale, refetch } of [page, featuredArtists]) if (isStale) void refetch();
    },
  };
}
