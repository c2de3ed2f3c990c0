import type { PlayerTrack } from '@/shared/api/generated/endpoints/player/player';
import type { Release } from '@/shared/api/generated/endpoints/release/release-records';
import type { UserTrack } from '@/shared/api/generated/endpoints/user/user';

/** The tracks of a release as the player gets them. Those without sound are among them. */
export const listPlayerTracks = (release: Release): PlayerTrack[] =>
  release.tracks.map(({ durationSeconds, ...track }) => ({
    id: track.id,
    name: track.name,
    version: track.version,
    artist: track.mainArtist ?? release.mainArtist,
    additionalArtist: track.additionalArtist,
    releaseId: release.id,
    releaseName: release.name,
    imageUrl: release.imageKey,
    audioUrl: track.audioKey,
    duration:
      durationSeconds === null
        ? null
        : {
            minutes: Math.floor(durationSeconds / 60),
            seconds: durationSeconds % 60,
          },
  }));

/** The same tracks as their artist picks from them for the public page. */
export const listUserTracks = (release: Release): UserTrack[] =>
  release.tracks.map(({ id, name, mainArtist }) => ({
    id,
    title: name,
    artistName: mainArtist ?? release.mainArtist,
    coverKey: release.imageKey,
    coverUrl: `/api/files/image/${release.imageKey}`,
  }));
