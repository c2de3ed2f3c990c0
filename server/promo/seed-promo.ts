/*
 * Seeds the promo of a person from their releases: pitchings in every outcome, and playlist
 * placements spread over the tracks of a few releases. Placements are the product of platforms and
 * playlists, dealt out to the tracks in turn. The times of the pitchings are worked out once, when
 * the module loads, while playlistsUpdatedAt is worked out at each call.
 */
import { daysAgo, hoursAgo } from '@/server/core/dates';
import type { Promo } from '@/server/promo/promo';
import type {
  PlaylistPlacement,
  PromoPitching,
} from '@/shared/api/generated/endpoints/promo/promo';
import type {
  Release,
  ReleaseTrack,
} from '@/shared/api/generated/endpoints/release/release-records';

/** The other approved releases can still be sent. */
const PITCHINGS: [release: string, PromoPitching][] = [
  ['release-midnight-radio', { status: 'pending', submittedAt: daysAgo(2), rejectReason: null }],
  ['release-lanterns', { status: 'approved', submittedAt: daysAgo(40), rejectReason: null }],
  [
    'release-july',
    {
      status: 'rejected',
      submittedAt: daysAgo(45),
      rejectReason:
        'Вокал тонет в сведении, редакторы просят другую версию. Следующий релиз присылайте за две недели до выхода.',
    },
  ],
  ['release-quiet', { status: 'rejected', submittedAt: daysAgo(50), rejectReason: null }],
];

/**
 * At least one of these must be among the given releases and have a track, or there is nothing to
 * deal the placements to and seeding throws.
 */
const PLACED_RELEASES = ['release-lanterns', 'release-night-train', 'release-paper-boats'];

type Playlist = Pick<PlaylistPlacement, 'name' | 'followers' | 'position'>;

/**
 * Covers the edge cases of a row: unknown followers, zero followers, a very long name, no position
 * and position 0.
 */
const PLAYLISTS: Playlist[] = [
  { name: 'Плейлист дня', followers: null, position: null },
  { name: 'Новая русская сцена', followers: 128_400, position: 3 },
  { name: 'Вечер на кухне', followers: 54_210, position: 12 },
  { name: 'Тихий инди', followers: 31_007, position: 7 },
  {
    name: 'Песни для долгой дороги домой через весь город, когда уже не ходят трамваи',
    followers: 18_950,
    position: 41,
  },
  { name: 'Первый снег', followers: 12_400, position: 1 },
  { name: 'Дождь за окном', followers: 9_871, position: 22 },
  { name: 'Ночной эфир', followers: 6_540, position: 18 },
  { name: 'Гитара и голос', followers: 4_321, position: 5 },
  { name: 'Свежие имена', followers: 2_102, position: 33 },
  { name: 'Работать и не отвлекаться', followers: 981, position: 64 },
  { name: 'Утро без спешки', followers: 421, position: 9 },
  { name: 'Для своих', followers: 21, position: 2 },
  { name: 'Только что собран', followers: 0, position: 15 },
  { name: 'Похоже на вас', followers: null, position: 0 },
];

/**
 * The outer loop of the product: with 15 playlists, indexes 0–14 are vuduvu, 15–29 yandex and
 * 30–44 spotify.
 */
const PLATFORMS = ['vuduvu', 'yandex', 'spotify'] as const;

/** Every playlist on every platform, each with the next of the tracks. */
const seedPlacements = (tracks: ReleaseTrack[]): PlaylistPlacement[] =>
  PLATFORMS.flatMap((platform) => PLAYLISTS.map((playlist) => ({ ...playlist, platform }))).map(
    (playlist, index) => {
      // Starts over when the tracks run out: with 7 tracks, placement 16 goes to the track at
      // index 2, as 16 % 7 = 2.
      const track = tracks[index % tracks.length]!;
      // Both null and 0 count as no position, so the first and the last playlist get neither an
      // address nor a cover.
      const isPersonal = !playlist.position;
      return {
        ...playlist,
        url: isPersonal ? null : `https://${playlist.platform}.example.com/playlists/${index}`,
        coverUrl: isPersonal ? null : `playlists/${index}.jpg`,
        trackId: track.id,
        trackName: track.name,
      };
    },
  );

/** Every answer to a pitching, and 45 placements. */
export const seedPromo = (releases: Release[]): Promo => ({
  pitchings: new Map(PITCHINGS),
  placements: seedPlacements(
    releases.filter(({ id }) => PLACED_RELEASES.includes(id)).flatMap(({ tracks }) => tracks),
  ),
  playlistsUpdatedAt: hoursAgo(20),
});
