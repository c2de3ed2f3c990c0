/**
 * Builds the typed route to a playlist's screen from its id.
 */
export const getPlaylistHref = (playlistId: string) =>
  ({ pathname: '/showcase/playlists/[playlistId]', params: { playlistId } }) as const;
