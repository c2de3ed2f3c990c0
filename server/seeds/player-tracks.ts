/*
 * Makes the tracks that the player can list: first the artist's own releases, then a single for
 * each chart track that those don't contain. Both kinds go through makeTracks, which fills in the
 * release, the sound's path and the duration. Ids link the two sources, so a track in both must
 * have the same id in each, or it would be listed twice.
 */
import { getSoundPath } from '@/server/endpoints/sounds';
import { seedChart } from '@/server/seeds/chart';
import type { PlayerTrack } from '@/shared/api/generated/endpoints/player/player';

type Release = { id: string; name: string; cover: PlayerTrack['imageUrl'] };

type GivenTrack = Partial<PlayerTrack> & { id: string; name: string; seconds: number };

/**
 * The given track is spread last, so its own artist or audioUrl beats the defaults, even when it
 * is null. The plain seconds are taken out first and survive only in the path and the duration:
 * 187 becomes 3 minutes and 7 seconds.
 */
const makeTracks = (release: Release, tracks: GivenTrack[]): PlayerTrack[] =>
  tracks.map(({ seconds, ...track }) => ({
    artist: 'Лея Норд',
    releaseId: release.id,
    releaseName: release.name,
    imageUrl: release.cover,
    audioUrl: getSoundPath(track.id, seconds),
    duration: { minutes: Math.floor(seconds / 60), seconds: seconds % 60 },
    ...track,
  }));

const seedAlbums = (): PlayerTrack[] => [
  ...makeTracks(
    { id: 'release-night-train', name: 'Ночной поезд', cover: 'covers/night-train.jpg' },
    [{ id: 'track-night-train', name: 'Ночной поезд', seconds: 187 }],
  ),
  ...makeTracks(
    { id: 'release-paper-boats', name: 'Бумажные кораблики', cover: 'covers/paper-boats.jpg' },
    [
      { id: 'track-paper-boats', name: 'Бумажные кораблики', seconds: 204 },
      {
        id: 'track-north-wind',
        name: 'Северный ветер',
        additionalArtist: 'Тим Гроза',
        seconds: 171,
      },
      { id: 'track-first-snow', name: 'Первый снег', version: 'Акустика', seconds: 226 },
      { id: 'track-kitchen-light', name: 'Свет на кухне', seconds: 158 },
      {
        id: 'track-long-way-home',
        name: 'Долгая дорога домой через весь город, когда уже не ходят трамваи',
        seconds: 312,
      },
      // Still being prepared: it can't be played yet.
      { id: 'track-sea-inside', name: 'Море внутри', seconds: 195, audioUrl: null },
    ],
  ),
];

/** The chart's other tracks, each a single. */
const seedSingles = (albums: PlayerTrack[]): PlayerTrack[] =>
  seedChart()
    .filter(({ id }) => !albums.some((track) => track.id === id))
    .flatMap(({ id, name, mainArtist, imageKey }, index) =>
      makeTracks({ id: `release-${id}`, name, cover: imageKey }, [
        { id, name, artist: mainArtist ?? '', seconds: 150 + index * 13 },
      ]),
    );

/** Everything that can be heard, by release. */
export function seedPlayerTracks(): PlayerTrack[] {
  // Made once and passed on, so that the singles can skip what the albums have. Two of the eight
  // chart tracks drop out; the other six are numbered after that, with lengths from 150 to 150 + 5
  // × 13 = 215 seconds.
  const albums = seedAlbums();
  return [...albums, ...seedSingles(albums)];
}
