/*
 * Suggests names for the artist of a release. The names found most often in the newest releases
 * come first; the profile's pseudonym is used only when those give none, which includes the time
 * before they have loaded.
 */
import { splitNames } from '@/modules/release-editor/lib/artist-names';
import {
  type ReleasesParams,
  useReleaseGetUserReleases,
} from '@/shared/api/generated/endpoints/release/release';
import type { Release } from '@/shared/api/generated/endpoints/release/release-records';
import { useUserGetProfile } from '@/shared/api/generated/endpoints/user/user';

export type ArtistSuggestion = {
  /** Where the name comes from. */
  source: string;
  name: string;
};

/** The list that every new release begins with. */
export const NEWEST_RELEASES: ReleasesParams = {
  page: 1,
  limit: 20,
  sortBy: 'creationDate',
  sortOrder: 'DESC',
};

const MAX_COUNT = 2;
/**
 * Five minutes in milliseconds, during which the fetched list is reused without a new request.
 */
const FRESH_MS = 300000;

/** Who stands first in most releases; drafts may still be wrong. */
export function findUsualArtists(
  releases: readonly Pick<Release, 'status' | 'mainArtist'>[],
): string[] {
  const counts = new Map<string, number>();
  for (const { status, mainArtist } of releases) {
    if (status === 'draft') continue;
    for (const name of splitNames(mainArtist)) counts.set(name, (counts.get(name) ?? 0) + 1);
  }
  // The sort is stable and a Map keeps the order of insertion, so among equal counts the name met
  // first wins.
  return [...counts]
    .sort(([, one], [, other]) => other - one)
    .slice(0, MAX_COUNT)
    .map(([name]) => name);
}

export function useArtistSuggestions(): ArtistSuggestion[] {
  const { data: names = [] } = useReleaseGetUserReleases(NEWEST_RELEASES, {
    query: { select: ({ data }) => findUsualArtists(data.releases), staleTime: FRESH_MS },
  });
  // A missing or blank pseudonym becomes an empty string, which yields no suggestion below.
  const { data: pseudonym } = useUserGetProfile({
    query: { select: ({ data }) => data.pseudonym?.trim() ?? '' },
  });

  if (names.length > 0) return names.map((name) => ({ source: 'Как в прошлых релизах', name }));
  return pseudonym ? [{ source: 'Как в профиле', name: pseudonym }] : [];
}
