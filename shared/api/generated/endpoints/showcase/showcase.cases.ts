/*
 * Lists what the showcase requests should send, covering the public addresses first and the admin
 * ones after them. A case gives the request's name and its method with the path, plus `params`
 * where a query string is expected and `data` where a body goes out. Path parameters stay in
 * braces in `sends`, so the expected text does not depend on a particular id.
 */
import type { OperationCase } from '@/shared/api/generated/endpoints/operation-case';

/**
 * Query strings follow form encoding and keep the order of the keys: `{ q: 'mix master', limit: 20
 * }` becomes `?q=mix+master&limit=20`, with the space as a plus sign. Requests that differ in one
 * segment or in the method deserve a close look here. `featured-artists/order` reorders without an
 * id while `featured-artists/{id}/order` needs one, and `/showcase/banners` is not
 * `/showcase/admin/banners`. Removing a track from a playlist is the one case with two path
 * parameters.
 */
export const cases: OperationCase[] = [
  { name: 'showcaseGetShowcase', sends: 'GET /showcase' },
  {
    name: 'showcaseGetFeaturedArtists',
    sends: 'GET /showcase/featured-artists?limit=100',
    params: { limit: 100 },
  },
  {
    name: 'showcaseGetTopTracks',
    sends: 'GET /showcase/top-tracks?limit=12',
    params: { limit: 12 },
  },
  {
    name: 'showcaseGetPlaylistById',
    sends: 'GET /showcase/playlists/{id}?any=1',
    params: { any: 1 },
  },
  {
    name: 'showcaseSearch',
    sends: 'GET /showcase/search?q=mix+master&limit=20',
    params: { q: 'mix master', limit: 20 },
  },
  { name: 'showcaseGetActiveBanners', sends: 'GET /showcase/banners' },
  { name: 'showcaseGetActivePlaylists', sends: 'GET /showcase/playlists' },
  { name: 'showcaseTogglePlaylistLike', sends: 'POST /showcase/playlists/{id}/like' },
  { name: 'showcaseGetNewReleases', sends: 'GET /showcase/new-releases?any=1', params: { any: 1 } },
  { name: 'showcaseSearchUsers', sends: 'GET /showcase/users/search?any=1', params: { any: 1 } },
  { name: 'showcaseSearchTracks', sends: 'GET /showcase/tracks/search?any=1', params: { any: 1 } },
  {
    name: 'showcaseSearchBannerTargets',
    sends: 'GET /showcase/admin/banner-targets?any=1',
    params: { any: 1 },
  },
  { name: 'showcaseGetAllBanners', sends: 'GET /showcase/admin/banners' },
  { name: 'showcaseCreateBanner', sends: 'POST /showcase/admin/banners', data: { any: 1 } },
  { name: 'showcaseUpdateBanner', sends: 'PUT /showcase/admin/banners/{id}', data: { any: 1 } },
  { name: 'showcaseDeleteBanner', sends: 'DELETE /showcase/admin/banners/{id}' },
  {
    name: 'showcaseUpdateBannerOrder',
    sends: 'PATCH /showcase/admin/banners/{id}/order',
    data: { any: 1 },
  },
  { name: 'showcaseGetAllFeaturedArtists', sends: 'GET /showcase/admin/featured-artists' },
  {
    name: 'showcaseAddFeaturedArtist',
    sends: 'POST /showcase/admin/featured-artists',
    data: { any: 1 },
  },
  { name: 'showcaseRemoveFeaturedArtist', sends: 'DELETE /showcase/admin/featured-artists/{id}' },
  {
    name: 'showcaseReorderFeaturedArtists',
    sends: 'PATCH /showcase/admin/featured-artists/order',
    data: { any: 1 },
  },
  {
    name: 'showcaseUpdateFeaturedArtistOrder',
    sends: 'PATCH /showcase/admin/featured-artists/{id}/order',
    data: { any: 1 },
  },
  { name: 'showcaseGetAllPlaylists', sends: 'GET /showcase/admin/playlists' },
  { name: 'showcaseCreatePlaylist', sends: 'POST /showcase/admin/playlists', data: { any: 1 } },
  { name: 'showcaseUpdatePlaylist', sends: 'PUT /showcase/admin/playlists/{id}', data: { any: 1 } },
  { name: 'showcaseDeletePlaylist', sends: 'DELETE /showcase/admin/playlists/{id}' },
  {
    name: 'showcaseAddTrackToPlaylist',
    sends: 'POST /showcase/admin/playlists/{id}/tracks',
    data: { any: 1 },
  },
  {
    name: 'showcaseRemoveTrackFromPlaylist',
    sends: 'DELETE /showcase/admin/playlists/{playlistId}/tracks/{trackId}',
  },
  {
    name: 'showcaseReorderPlaylistTracks',
    sends: 'PATCH /showcase/admin/playlists/{id}/tracks/reorder',
    data: { any: 1 },
  },
];
