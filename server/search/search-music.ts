/*
 * Searches people and live releases for one text and answers with three lists: artists, tracks and
 * releases. Each list is filtered first and cut to the limit by itself, so the answer may hold up
 * to three times the limit in all. Cutting before filtering would lose matches further down.
 */
import { includesText } from '@/server/core/includes-text';
import type { State } from '@/server/core/state';
import { getPublicSlug } from '@/server/people/person';
import { listAllReleases } from '@/server/releases/catalogue';
import type { MusicSearchResult } from '@/shared/api/generated/endpoints/showcase/showcase';

/** By the numbers that releases have for them. */
const TYPES = ['album', 'single', 'ep'];

/** Artists with a public page, and what listeners can hear: by their names and by who made them. */
export function searchMusic(
  state: State,
  text: string | undefined,
  limit: number,
): MusicSearchResult {
  // Tracks are drawn from this list too, so a release that isn't live hides its tracks along with
  // itself.
  const live = listAllReleases(state).filter(({ isLive }) => isLive);

  return {
    artists: state.people
      .flatMap((person) => {
        const { id, pseudonym, displayName, avatar } = person.profile;
        const slug = getPublicSlug(person);
        // An empty display name also falls back to the pseudonym. Only the resulting name is
        // searched: once a display name is set, the pseudonym no longer matches.
        const name = displayName || pseudonym;
        return slug && name && includesText(text, name)
          ? [{ id, name, avatarUrl: avatar, slug }]
          : [];
      })
      .slice(0, limit),
    tracks: live
      .flatMap(({ tracks, ...release }) =>
        tracks.map((track) => ({
          id: track.id,
          title: track.name,
          version: track.version,
          artist: track.mainArtist ?? release.mainArtist,
          coverKey: release.imageKey,
          releaseId: release.id,
        })),
      )
      .filter(({ title, artist }) => includesText(text, title, artist))
      .slice(0, limit),
    releases: live
      .filter(({ name, mainArtist }) => includesText(text, name, mainArtist))
      .map(({ id, name, mainArtist, type, releaseDate, imageKey }) => ({
        id,
        title: name ?? '',
        artist: mainArtist,
        type: TYPES[type ?? 1]!,
        year: releaseDate ? Number(releaseDate.slice(0, 4)) : null,
        coverKey: imageKey,
      }))
      .slice(0, limit),
  };
}
