/*
 * Seeds the outcome of promotion for the given releases: pitchings in a map by release id, and
 * placements in playlists. Pitchings are matched to releases by position, so the order of the
 * releases decides which gets which answer. Placements come from crossing the platforms with the
 * playlists and dealing out the tracks of the first four releases in turn.
 */
import { daysAgo, hoursAgo } from '@/server/seeds/dates';
import type { Promo } from '@/server/state/account';
import type {
  PlaylistPlacement,
  PromoPitching,
  PromoRelease,
} from '@/shared/api/generated/endpoints/promo/promo';

/** In the order of the releases, as far as they reach; the others can still be sent. */
const PITCHINGS: (PromoPitching | null)[] = [
  null,
  null,
  { status: 'pending', submittedAt: daysAgo(2), rejectReason: null },
  { status: 'approved', submittedAt: daysAgo(40), rejectReason: null },
  {
    status: 'rejected',
    submittedAt: daysAgo(75),
    rejectReason:
      'Вокал тонет в сведении, редакторы просят другую версию. Следующий релиз присылайте за две недели до выхода.',
  },
  { status: 'rejected', submittedAt: daysAgo(160), rejectReason: null },
];

type Playlist = Pick<PlaylistPlacement, 'name' | 'followers' | 'position'>;

/**
 * Null and 0 both occur as a position, and both mark a personal playlist below. Null followers are
 * distinct from 0, which is a real count.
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
 * The order matters: all playlists of one platform come before the next platform's, and the
 * running index ends up in addresses and covers.
 */
const PLATFORMS = ['vuduvu', 'yandex', 'spotify'] as const;

/** Every playlist on every platform, each with the next of the tracks. */
const seedPlacements = (tracks: { id: string; name: string }[]): PlaylistPlacement[] =>
  PLATFORMS.flatMap((platform) => PLAYLISTS.map((playlist) => ({ ...playlist, platform }))).map(
    (playlist, index) => {
      // The remainder starts the tracks over when they run out: with 7 tracks, placement 8 gets
      // the second one. At least one track is needed, since with none the remainder is NaN and
      // reading the track's id throws.
      const track = tracks[index % tracks.length]!;
      // Catches null as well as 0. That makes two playlists per platform, 6 of the 45 placements,
      // without an address or a cover.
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

/** What came of these releases: every answer to a pitching, and 45 placements of the first ones. */
export const seedPromo = (releases: Pick<PromoRelease, 'id' | 'tracks'>[]): Promo => ({
  pitchings: new Map(
    releases.flatMap(({ id }, index) => {
      // A null in the list and an index past its end both leave the release out of the map, so a
      // missing key means that nothing was sent. These objects are made once, when the module
      // loads, and shared by later calls.
      const pitching = PITCHINGS[index];
      return pitching ? [[id, pitching] as const] : [];
    }),
  ),
  placements: seedPlacements(releases.slice(0, 4).flatMap(({ tracks }) => tracks)),
  playlistsUpdatedAt: hoursAgo(20),
});
