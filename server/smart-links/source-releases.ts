/*
 * Turns a release record into the two shapes that smart links work with: a source release with the
 * addresses it already has, and a lookup answer with addresses built from the release's id. Both
 * get the artwork through the same helper, so a stored image key becomes a full address in one
 * place, and a release without a picture gives null.
 */
import type { SourceRelease, UpcLookupResult } from '@/modules/smart-links/lib/smart-links-api';
import type { Release } from '@/shared/api/generated/endpoints/release/release-records';
import { ENV } from '@/shared/config/env';
import { getPlatformGlyphKey } from '@/shared/lib/platform-aliases';

export const toStorageAddress = (key: string): string =>
  `https://storage.example/${ENV.storageBucket}/${key}`;

/** The addresses of a release that the service knows from its distributor. */
export const listPlatformAddresses = ({ platformLinks }: Release): Record<string, string> =>
  Object.fromEntries(
    (platformLinks ?? []).map(({ platform, url }) => [getPlatformGlyphKey(platform)!, url]),
  );

const getArtwork = ({ imageKey }: Release) => (imageKey ? toStorageAddress(imageKey) : null);

/**
 * A missing name becomes an empty string here, while `describeFound` passes the name on as it is.
 */
export const describeRelease = (release: Release): SourceRelease => ({
  title: release.name ?? '',
  artistName: release.mainArtist,
  artworkUrl: getArtwork(release),
  releaseDate: release.releaseDate,
  upc: release.upc,
  links: listPlatformAddresses(release),
});

/** What the platforms that can be searched say about a release that is out. */
export const describeFound = (release: Release): UpcLookupResult => ({
  found: true,
  title: release.name,
  artistName: release.mainArtist,
  artworkUrl: getArtwork(release),
  links: {
    spotify: `https://spotify.example.com/${release.id}`,
    deezer: `https://deezer.example.com/${release.id}`,
  },
});
