/*
 * Describes the showcase, its playlists, chart, featured artists and music search, and defines the
 * requests that read and manage them. The page query brings banners, playlists and top tracks in
 * one answer, while separate queries fetch featured artists, the chart or a single playlist. The
 * typed queries pair a TypeScript type with path strings: the type serves the compiler, and the
 * strings are what remains at run time, so both need changing together. The admin requests below
 * declare no answer types, and their bodies accept any object.
 */
import type { ImageRef } from '@/shared/api/image-url';
import { list, record } from '@/shared/api/promised-answer';
import { defineMutation, defineQuery, type } from '@/shared/api/rest-operation';

/** The first one present is the cover. */
export type CoverKeys = { imageThumbKey?: ImageRef | null; imageKey?: ImageRef | null };

/** One track of the service's chart. */
export type ChartTrack = CoverKeys & {
  /**
   * Named in the paths of both queries that return chart tracks, as are `name` and `totalStreams`;
   * a change to these fields touches both places.
   */
  id: string;
  name: string;
  mainArtist?: string | null;
  totalStreams: number;
  /**
   * A second source of cover keys besides the track's own. Either set may lack both keys, so a
   * track can end up with no cover at all.
   */
  release?: CoverKeys | null;
};

export type ShowcaseBanner = {
  id: string;
  title: string;
  /**
   * Null when empty, but the key itself is required, unlike the optional link and target fields
   * below.
   */
  subtitle: string | null;
  imageUrl: ImageRef;
  /** "url", "playlist", "track", "post" or "knowledge"; anything else does nothing. */
  actionType: string;
  /** The address of a "url" banner; the others lead to `actionTargetId`. */
  linkUrl?: string | null;
  /**
   * Optional whatever `actionType` says, so a "playlist" banner without a target passes the type
   * and has to be handled.
   */
  actionTargetId?: string | null;
  /** "profile" for a member's post; other posts are editorial. */
  actionTargetKind?: string | null;
};

export type ShowcasePlaylist = {
  id: string;
  title: string;
  description?: string | null;
  coverUrl?: ImageRef | null;
  /**
   * A count without the tracks themselves; those come with `ShowcasePlaylistWithTracks`, which in
   * turn has no count.
   */
  tracksCount: number;
  isFeatured: boolean;
};

/**
 * Combines three lists in one answer. Featured artists are not among them and need their own
 * query.
 */
export type ShowcasePage = {
  banners: ShowcaseBanner[];
  playlists: ShowcasePlaylist[];
  topTracks: ChartTrack[];
};

export type ShowcaseFeaturedArtist = {
  /**
   * Separate from `userId`: this identifies the featured entry, while `userId` points to the
   * member.
   */
  id: string;
  userId: string;
  /**
   * May be null or absent although `userId` is there, so names, avatar and link all need a
   * fallback.
   */
  user?: {
    id: string;
    pseudonym?: string | null;
    displayName?: string | null;
    avatar?: ImageRef | null;
    /**
     * May be missing, unlike the `slug` of a `FoundArtist`, so a link to the profile cannot be
     * taken for granted.
     */
    publicSlug?: string | null;
  } | null;
};

export type ShowcasePlaylistTrack = {
  /**
   * Present even when `track` is null, which makes it the field to use as a key for the row.
   */
  trackId: string;
  track?:
    | (CoverKeys & {
        /**
         * Optional here, while `ChartTrack` requires its name; code shared by both has to cope
         * with the weaker promise.
         */
        name?: string | null;
        version?: string | null;
        mainArtist?: string | null;
        release?: CoverKeys | null;
      })
    | null;
};

export type ShowcasePlaylistWithTracks = {
  id: string;
  title: string;
  description?: string | null;
  coverUrl?: ImageRef | null;
  /**
   * Entries wrap the track rather than being it: the name is at `tracks[0].track?.name`, not
   * `tracks[0].name`.
   */
  tracks: ShowcasePlaylistTrack[];
};

/**
 * The avatar may be null but its key is required, whereas a featured artist's `avatar` may also be
 * absent.
 */
export type FoundArtist = { id: string; name: string; avatarUrl: ImageRef | null; slug: string };

/**
 * Carries the same kind of data as `ChartTrack` under other names: `title` for `name`, `artist`
 * for `mainArtist`, and a single `coverKey` for the pair of keys. The two types cannot stand in
 * for each other without mapping.
 */
export type FoundTrack = {
  id: string;
  title: string;
  version: string | null;
  artist: string | null;
  coverKey: ImageRef | null;
  /**
   * Required, so a found track can lead to its release without another search.
   */
  releaseId: string;
};

export type FoundRelease = {
  id: string;
  title: string;
  artist: string | null;
  /** "single", "ep" or "album" in any letter case. */
  type: string;
  /**
   * May be null, so sorting by year has to decide where such releases go.
   */
  year: number | null;
  coverKey: ImageRef | null;
};

/**
 * Keeps the three kinds apart, each with its own fields, so an id has to be read together with the
 * list it came from.
 */
export type MusicSearchResult = {
  artists: FoundArtist[];
  tracks: FoundTrack[];
  releases: FoundRelease[];
};

/**
 * The paths ask for more of playlists and tracks than of banners, for which just the `id` is
 * named. A banner's `title` therefore rests on the type alone.
 */
export const {
  getUrl: getShowcaseGetShowcaseUrl,
  request: showcaseGetShowcase,
  getQueryKey: getShowcaseGetShowcaseQueryKey,
  getQueryOptions: getShowcaseGetShowcaseQueryOptions,
  useOperation: useShowcaseGetShowcase,
} = defineQuery('/showcase', {
  answer: record<ShowcasePage>(
    'banners?[].id',
    'playlists?[].id',
    'playlists?[].title',
    'topTracks?[].id',
    'topTracks?[].name',
    'topTracks?[].totalStreams',
  ),
});

/**
 * `limit` may be left out. Both ids are named in the paths, but not `user`, in line with its being
 * optional.
 */
export const {
  getUrl: getShowcaseGetFeaturedArtistsUrl,
  request: showcaseGetFeaturedArtists,
  getQueryKey: getShowcaseGetFeaturedArtistsQueryKey,
  getQueryOptions: getShowcaseGetFeaturedArtistsQueryOptions,
  useOperation: useShowcaseGetFeaturedArtists,
} = defineQuery('/showcase/featured-artists', {
  answer: list<ShowcaseFeaturedArtist>('id', 'userId'),
  params: type<{ limit?: number }>(),
});

/**
 * Returns the same `ChartTrack` as the page's `topTracks` and names the same three fields, but
 * lets the caller set how many are wanted.
 */
export const {
  getUrl: getShowcaseGetTopTracksUrl,
  request: showcaseGetTopTracks,
  getQueryKey: getShowcaseGetTopTracksQueryKey,
  getQueryOptions: getShowcaseGetTopTracksQueryOptions,
  useOperation: useShowcaseGetTopTracks,
} = defineQuery('/showcase/top-tracks', {
  answer: list<ChartTrack>('id', 'name', 'totalStreams'),
  params: type<{ limit?: number }>(),
});

/**
 * The playlist's id fills the path, and the parameters form the query string after it, as in
 * `/showcase/playlists/{id}?any=1`.
 */
export const {
  getUrl: getShowcaseGetPlaylistByIdUrl,
  request: showcaseGetPlaylistById,
  getQueryKey: getShowcaseGetPlaylistByIdQueryKey,
  getQueryOptions: getShowcaseGetPlaylistByIdQueryOptions,
  useOperation: useShowcaseGetPlaylistById,
} = defineQuery('/showcase/playlists/{id}', {
  answer: record<ShowcasePlaylistWithTracks>('id', 'title', 'tracks?[].trackId'),
  // Not any object: request options must not pass for parameters.
  params: type<Record<string, string | number | boolean>>(),
});

/**
 * Both parameters are optional here, while the global search requires its `q` and `limit`. The
 * paths name the `id` in the three lists.
 */
export const {
  getUrl: getShowcaseSearchUrl,
  request: showcaseSearch,
  getQueryKey: getShowcaseSearchQueryKey,
  getQueryOptions: getShowcaseSearchQueryOptions,
  useOperation: useShowcaseSearch,
} = defineQuery('/showcase/search', {
  answer: record<MusicSearchResult>('artists?[].id', 'tracks?[].id', 'releases?[].id'),
  params: type<{ q?: string; limit?: number }>(),
});

export const {
  getUrl: getShowcaseGetActiveBannersUrl,
  request: showcaseGetActiveBanners,
  getQueryKey: getShowcaseGetActiveBannersQueryKey,
  getQueryOptions: getShowcaseGetActiveBannersQueryOptions,
  useOperation: useShowcaseGetActiveBanners,
} = defineQuery('/showcase/banners');

/**
 * Shares its beginning with the single-playlist address; without an id it asks for the list.
 */
export const {
  getUrl: getShowcaseGetActivePlaylistsUrl,
  request: showcaseGetActivePlaylists,
  getQueryKey: getShowcaseGetActivePlaylistsQueryKey,
  getQueryOptions: getShowcaseGetActivePlaylistsQueryOptions,
  useOperation: useShowcaseGetActivePlaylists,
} = defineQuery('/showcase/playlists');

/**
 * Declares no body, so the call cannot say whether the like should be on or off. Sending it twice
 * is therefore not the same as sending it once with a wanted state.
 */
export const {
  getUrl: getShowcaseTogglePlaylistLikeUrl,
  request: showcaseTogglePlaylistLike,
  getMutationKey: getShowcaseTogglePlaylistLikeMutationKey,
  getMutationOptions: getShowcaseTogglePlaylistLikeMutationOptions,
  useOperation: useShowcaseTogglePlaylistLike,
} = defineMutation('showcaseTogglePlaylistLike', 'POST', '/showcase/playlists/{id}/like');

export const {
  getUrl: getShowcaseGetNewReleasesUrl,
  request: showcaseGetNewReleases,
  getQueryKey: getShowcaseGetNewReleasesQueryKey,
  getQueryOptions: getShowcaseGetNewReleasesQueryOptions,
  useOperation: useShowcaseGetNewReleases,
} = defineQuery('/showcase/new-releases', { params: type<object>() });

export const {
  getUrl: getShowcaseSearchUsersUrl,
  request: showcaseSearchUsers,
  getQueryKey: getShowcaseSearchUsersQueryKey,
  getQueryOptions: getShowcaseSearchUsersQueryOptions,
  useOperation: useShowcaseSearchUsers,
} = defineQuery('/showcase/users/search', { params: type<object>() });

/**
 * Separate from `showcaseSearch`: this address gives no answer type, so `FoundTrack` is not
 * promised for it.
 */
export const {
  getUrl: getShowcaseSearchTracksUrl,
  request: showcaseSearchTracks,
  getQueryKey: getShowcaseSearchTracksQueryKey,
  getQueryOptions: getShowcaseSearchTracksQueryOptions,
  useOperation: useShowcaseSearchTracks,
} = defineQuery('/showcase/tracks/search', { params: type<object>() });

export const {
  getUrl: getShowcaseSearchBannerTargetsUrl,
  request: showcaseSearchBannerTargets,
  getQueryKey: getShowcaseSearchBannerTargetsQueryKey,
  getQueryOptions: getShowcaseSearchBannerTargetsQueryOptions,
  useOperation: useShowcaseSearchBannerTargets,
} = defineQuery('/showcase/admin/banner-targets', { params: type<object>() });

/**
 * Reads from the admin address; visitors' banners come from `/showcase/banners`, and the two are
 * separate queries.
 */
export const {
  getUrl: getShowcaseGetAllBannersUrl,
  request: showcaseGetAllBanners,
  getQueryKey: getShowcaseGetAllBannersQueryKey,
  getQueryOptions: getShowcaseGetAllBannersQueryOptions,
  useOperation: useShowcaseGetAllBanners,
} = defineQuery('/showcase/admin/banners');

export const {
  getUrl: getShowcaseCreateBannerUrl,
  request: showcaseCreateBanner,
  getMutationKey: getShowcaseCreateBannerMutationKey,
  getMutationOptions: getShowcaseCreateBannerMutationOptions,
  useOperation: useShowcaseCreateBanner,
} = defineMutation('showcaseCreateBanner', 'POST', '/showcase/admin/banners', {
  body: type<object>(),
});

export const {
  getUrl: getShowcaseUpdateBannerUrl,
  request: showcaseUpdateBanner,
  getMutationKey: getShowcaseUpdateBannerMutationKey,
  getMutationOptions: getShowcaseUpdateBannerMutationOptions,
  useOperation: useShowcaseUpdateBanner,
} = defineMutation('showcaseUpdateBanner', 'PUT', '/showcase/admin/banners/{id}', {
  body: type<object>(),
});

export const {
  getUrl: getShowcaseDeleteBannerUrl,
  request: showcaseDeleteBanner,
  getMutationKey: getShowcaseDeleteBannerMutationKey,
  getMutationOptions: getShowcaseDeleteBannerMutationOptions,
  useOperation: useShowcaseDeleteBanner,
} = defineMutation('showcaseDeleteBanner', 'DELETE', '/showcase/admin/banners/{id}');

/**
 * Changes the place of one banner, named by the id in the path, through an address apart from the
 * general update.
 */
export const {
  getUrl: getShowcaseUpdateBannerOrderUrl,
  request: showcaseUpdateBannerOrder,
  getMutationKey: getShowcaseUpdateBannerOrderMutationKey,
  getMutationOptions: getShowcaseUpdateBannerOrderMutationOptions,
  useOperation: useShowcaseUpdateBannerOrder,
} = defineMutation('showcaseUpdateBannerOrder', 'PATCH', '/showcase/admin/banners/{id}/order', {
  body: type<object>(),
});

export const {
  getUrl: getShowcaseGetAllFeaturedArtistsUrl,
  request: showcaseGetAllFeaturedArtists,
  getQueryKey: getShowcaseGetAllFeaturedArtistsQueryKey,
  getQueryOptions: getShowcaseGetAllFeaturedArtistsQueryOptions,
  useOperation: useShowcaseGetAllFeaturedArtists,
} = defineQuery('/showcase/admin/featured-artists');

export const {
  getUrl: getShowcaseAddFeaturedArtistUrl,
  request: showcaseAddFeaturedArtist,
  getMutationKey: getShowcaseAddFeaturedArtistMutationKey,
  getMutationOptions: getShowcaseAddFeaturedArtistMutationOptions,
  useOperation: useShowcaseAddFeaturedArtist,
} = defineMutation('showcaseAddFeaturedArtist', 'POST', '/showcase/admin/featured-artists', {
  body: type<object>(),
});

/**
 * The path takes a single `{id}`. A featured artist has both `id` and `userId`, two strings the
 * compiler cannot tell apart.
 */
export const {
  getUrl: getShowcaseRemoveFeaturedArtistUrl,
  request: showcaseRemoveFeaturedArtist,
  getMutationKey: getShowcaseRemoveFeaturedArtistMutationKey,
  getMutationOptions: getShowcaseRemoveFeaturedArtistMutationOptions,
  useOperation: useShowcaseRemoveFeaturedArtist,
} = defineMutation(
  'showcaseRemoveFeaturedArtist',
  'DELETE',
  '/showcase/admin/featured-artists/{id}',
);

/**
 * Has no id in the path, so the body has to say which artists are meant and in what order.
 */
export const {
  getUrl: getShowcaseReorderFeaturedArtistsUrl,
  request: showcaseReorderFeaturedArtists,
  getMutationKey: getShowcaseReorderFeaturedArtistsMutationKey,
  getMutationOptions: getShowcaseReorderFeaturedArtistsMutationOptions,
  useOperation: useShowcaseReorderFeaturedArtists,
} = defineMutation(
  'showcaseReorderFeaturedArtists',
  'PATCH',
  '/showcase/admin/featured-artists/order',
  { body: type<object>() },
);

/**
 * The counterpart for a single entry: the extra `{id}` segment is what separates this address from
 * the reorder request above.
 */
export const {
  getUrl: getShowcaseUpdateFeaturedArtistOrderUrl,
  request: showcaseUpdateFeaturedArtistOrder,
  getMutationKey: getShowcaseUpdateFeaturedArtistOrderMutationKey,
  getMutationOptions: getShowcaseUpdateFeaturedArtistOrderMutationOptions,
  useOperation: useShowcaseUpdateFeaturedArtistOrder,
} = defineMutation(
  'showcaseUpdateFeaturedArtistOrder',
  'PATCH',
  '/showcase/admin/featured-artists/{id}/order',
  { body: type<object>() },
);

export const {
  getUrl: getShowcaseGetAllPlaylistsUrl,
  request: showcaseGetAllPlaylists,
  getQueryKey: getShowcaseGetAllPlaylistsQueryKey,
  getQueryOptions: getShowcaseGetAllPlaylistsQueryOptions,
  useOperation: useShowcaseGetAllPlaylists,
} = defineQuery('/showcase/admin/playlists');

export const {
  getUrl: getShowcaseCreatePlaylistUrl,
  request: showcaseCreatePlaylist,
  getMutationKey: getShowcaseCreatePlaylistMutationKey,
  getMutationOptions: getShowcaseCreatePlaylistMutationOptions,
  useOperation: useShowcaseCreatePlaylist,
} = defineMutation('showcaseCreatePlaylist', 'POST', '/showcase/admin/playlists', {
  body: type<object>(),
});

export const {
  getUrl: getShowcaseUpdatePlaylistUrl,
  request: showcaseUpdatePlaylist,
  getMutationKey: getShowcaseUpdatePlaylistMutationKey,
  getMutationOptions: getShowcaseUpdatePlaylistMutationOptions,
  useOperation: useShowcaseUpdatePlaylist,
} = defineMutation('showcaseUpdatePlaylist', 'PUT', '/showcase/admin/playlists/{id}', {
  body: type<object>(),
});

export const {
  getUrl: getShowcaseDeletePlaylistUrl,
  request: showcaseDeletePlaylist,
  getMutationKey: getShowcaseDeletePlaylistMutationKey,
  getMutationOptions: getShowcaseDeletePlaylistMutationOptions,
  useOperation: useShowcaseDeletePlaylist,
} = defineMutation('showcaseDeletePlaylist', 'DELETE', '/showcase/admin/playlists/{id}');

/**
 * The playlist is given by the path, so the track to add has to come in the body.
 */
export const {
  getUrl: getShowcaseAddTrackToPlaylistUrl,
  request: showcaseAddTrackToPlaylist,
  getMutationKey: getShowcaseAddTrackToPlaylistMutationKey,
  getMutationOptions: getShowcaseAddTrackToPlaylistMutationOptions,
  useOperation: useShowcaseAddTrackToPlaylist,
} = defineMutation('showcaseAddTrackToPlaylist', 'POST', '/showcase/admin/playlists/{id}/tracks', {
  body: type<object>(),
});

/**
 * Needs two ids, named `playlistId` and `trackId` instead of the usual `id`. Both are plain text
 * in the address, so swapping them would still give a well-formed request.
 */
export const {
  getUrl: getShowcaseRemoveTrackFromPlaylistUrl,
  request: showcaseRemoveTrackFromPlaylist,
  getMutationKey: getShowcaseRemoveTrackFromPlaylistMutationKey,
  getMutationOptions: getShowcaseRemoveTrackFromPlaylistMutationOptions,
  useOperation: useShowcaseRemoveTrackFromPlaylist,
} = defineMutation(
  'showcaseRemoveTrackFromPlaylist',
  'DELETE',
  '/showcase/admin/playlists/{playlistId}/tracks/{trackId}',
);

/**
 * `reorder` stands where the delete address has `{trackId}`, so the method, PATCH against DELETE,
 * keeps the two apart.
 */
export const {
  getUrl: getShowcaseReorderPlaylistTracksUrl,
  request: showcaseReorderPlaylistTracks,
  getMutationKey: getShowcaseReorderPlaylistTracksMutationKey,
  getMutationOptions: getShowcaseReorderPlaylistTracksMutationOptions,
  useOperation: useShowcaseReorderPlaylistTracks,
} = defineMutation(
  'showcaseReorderPlaylistTracks',
  'PATCH',
  '/showcase/admin/playlists/{id}/tracks/reorder',
  { body: type<object>() },
);
