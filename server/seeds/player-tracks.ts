import { getSoundPath } from '@/server/endpoints/sounds';
import type { PlayerTrack } from '@/shared/api/generated/endpoints/player/player';

type Release = { id: string; name: string; cover: string };

type GivenTrack = Partial<PlayerTrack> & { id: string; name: string; seconds: number };

const makeTracks = (release: Release, tracks: GivenTrack[]): PlayerTrack[] =>
  tracks.map(({ seconds, ...track }) => ({
    artist: 'Лея Норд',
    releaseId: release.id,
    releaseName: release.name,
    imageUrl: `covers/${release.cover}.jpg`,
    audioUrl: getSoundPath(track.id, seconds),
    duration: { minutes: Math.floor(seconds / 60), seconds: seconds % 60 },
    ...track,
  }));

/** Everything that can be heard, by release. */
export const seedPlayerTracks = (): PlayerTrack[] => [
  ...makeTracks({ id: 'release-night-train', name: 'Ночной поезд', cover: 'night-train' }, [
    { id: 'track-night-train', name: 'Ночной поезд', seconds: 187 },
  ]),
  ...makeTracks({ id: 'release-paper-boats', name: 'Бумажные кораблики', cover: 'paper-boats' }, [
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
  ]),
];
