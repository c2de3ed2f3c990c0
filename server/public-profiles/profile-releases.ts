/*
 * Picks the releases that a public profile shows: a person's own, those of others that name them,
 * and those behind their pinned tracks. The first two pass through listPublished, which keeps live
 * releases and sorts them; listPinned searches only the list it is given.
 */
import type { State } from '@/server/core/state';
import type { Person } from '@/server/people/person';
import { getCatalogue, listAllReleases } from '@/server/releases/catalogue';
import type { ProfileRelease } from '@/shared/api/generated/endpoints/public-profile/public-profile';
import type { Release } from '@/shared/api/generated/endpoints/release/release-records';

export const toProfileRelease = (release: Release): ProfileRelease => ({
  id: release.id,
  title: release.name,
  artistName: release.mainArtist,
  coverUrl: release.imageKey,
  releaseDate: release.releaseDate,
});

/**
 * A release without a date gets an empty text, which sorts below any date and so comes last.
 */
const getDay = ({ releaseDate }: Release) => releaseDate ?? '';

/** What everybody can hear, the latest first. */
const listPublished = (releases: readonly Release[]): Release[] =>
  releases
    .filter(({ isLive }) => isLive)
    .sort((one, other) => getDay(other).localeCompare(getDay(one)));

export const listPublicReleases = (person: Person): Release[] =>
  listPublished(getCatalogue(person).releases);

/** Releases of others that name them. */
export function listParticipation(state: State, person: Person): Release[] {
  const name = person.profile.pseudonym;
  const own = getCatalogue(person).releases;
  // Compares whole names: "Ann" isn't found in "Anna, Bob". Somebody without a pseudonym is named
  // nowhere.
  const isNamed = (artists: string | null) => !!name && !!artists?.split(', ').includes(name);
  return listPublished(listAllReleases(state)).filter(
    (release) =>
      !own.includes(release) &&
      [release, ...release.tracks].some(
        ({ mainArtist, additionalArtist }) => isNamed(mainArtist) || isNamed(additionalArtist),
      ),
  );
}

/** The releases of the pinned tracks, in the order of the pins. */
export function listPinned({ profile }: Person, releases: readonly Release[]): Release[] {
  // A pin whose track is in none of the given releases is dropped.
  const pinned = profile.featuredTracks.flatMap(
    (trackId) => releases.find(({ tracks }) => tracks.some(({ id }) => id === trackId)) ?? [],
  );
  // Two pins from one release show it once, at the place of the first.
  return [...new Set(pinned)];
}
