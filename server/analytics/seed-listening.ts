import { daysAgo } from '@/server/core/dates';
import { randomFrom } from '@/server/core/random';
import type { Person } from '@/server/people/person';
import { getCatalogue } from '@/server/releases/catalogue';
import type {
  ListeningSources,
  TopTrackStat,
} from '@/shared/api/generated/endpoints/advanced-analytics/advanced-analytics';

/** One track heard once. Every figure of the reports is a count of these, so all of them agree. */
export type Stream = {
  platform: string;
  country: string;
  source: ListeningSources['groups'][number]['key'];
  /** Heard for more than 30 seconds. */
  isLong: boolean;
  track: TopTrackStat;
};

/** A day that the platforms have reported. */
export type ListeningDay = { date: string; streams: Stream[] };

export type Listening = {
  /** How far back the whole history reaches; its first days may be silent. */
  historyDays: number;
  /** The latest first, from yesterday on: of today nothing is known yet. */
  days: ListeningDay[];
};

/** Each key as often as its number says. */
const weigh = <Key extends string>(weights: Record<Key, number>): Key[] =>
  (Object.keys(weights) as Key[]).flatMap((key) => Array<Key>(weights[key]).fill(key));

/** Nobody has listened there lately: short periods lack it. */
const QUIET_PLATFORM = 'zvuk';
const QUIET_DAYS = 10;

const PLATFORMS = weigh({ yandex: 9, vk: 6, spotify: 4, [QUIET_PLATFORM]: 2, 'A/B City': 1 });
const COUNTRIES = weigh({ UNKNOWN: 9, RU: 6, KZ: 4, 'РЕСПУБЛИКА МОЛДОВА': 3, BY: 2, GE: 1 });
const SOURCES = weigh({ algorithm: 9, own: 7, curated: 5, other: 1 });
const LONG_SHARE = [true, true, true, false];

/** The first tracks that are out, the most popular one first, and one that the catalogue has lost. */
function listTracks(person: Person, trackIds: readonly string[]): TopTrackStat[] {
  const known = getCatalogue(person).releases.flatMap((release) =>
    release.tracks
      .filter(({ id }) => trackIds.includes(id))
      .map((track) => ({
        isrc: track.isrc ?? undefined,
        trackName: track.name,
        artist: release.mainArtist ?? undefined,
        releaseName: release.name ?? undefined,
        imageKey: release.imageKey,
        releaseId: release.id,
      })),
  );
  return [...known, { trackName: 'Черновик без названия', artist: person.profile.pseudonym ?? '' }];
}

type ListeningSeed = {
  historyDays: number;
  /** How many streams there were that many days ago, from 1 for yesterday. */
  countStreams: (age: number) => number;
  heardDays: number;
  trackIds: string[];
};

export function seedListening(
  person: Person,
  { historyDays, heardDays, countStreams, trackIds }: ListeningSeed,
): Listening {
  const random = randomFrom(`listening of ${person.profile.id}`);
  const tracks = listTracks(person, trackIds).flatMap((track, index, all) =>
    Array<TopTrackStat>((all.length - index) ** 2).fill(track),
  );
  const pickPlatform = (age: number): string => {
    const platform = random.pick(PLATFORMS);
    return platform === QUIET_PLATFORM && age <= QUIET_DAYS ? 'yandex' : platform;
  };
  const makeDay = (age: number): ListeningDay => ({
    date: daysAgo(age).slice(0, 10),
    streams: Array.from({ length: countStreams(age) }, () => ({
      platform: pickPlatform(age),
      country: random.pick(COUNTRIES),
      source: random.pick(SOURCES),
      isLong: random.pick(LONG_SHARE),
      track: random.pick(tracks),
    })),
  });
  return { historyDays, days: Array.from({ length: heardDays }, (_, index) => makeDay(index + 1)) };
}

/** Yesterday first: 150 in the last week, 100 in the one before, 1,500 in the 30 days after a release. */
const LAST_MONTH = [
  ...[21, 25, 21, 24, 18, 22, 19],
  ...[17, 15, 14, 13, 14, 13, 14],
  ...[20, 24, 28, 34, 40, 48, 58, 70, 84, 102, 124, 150, 176, 212, 48, 32],
];

const wave = (age: number) => Math.round(27 + 12 * Math.sin(age / 9) + 4 * Math.sin(age * 2.1));

export const ARTIST_LISTENING: ListeningSeed = {
  historyDays: 800,
  heardDays: 300,
  countStreams: (age) => LAST_MONTH[age - 1] ?? wave(age),
  trackIds: ['track-night-train', 'track-paper-boats', 'track-north-wind'],
};

export const LABEL_LISTENING: ListeningSeed = {
  historyDays: 3000,
  heardDays: 3000,
  countStreams: wave,
  trackIds: ['track-label-1-1', 'track-label-2-1', 'track-label-3-1'],
};

export const SINGLE_LISTENING: ListeningSeed = {
  historyDays: 60,
  heardDays: 60,
  countStreams: wave,
  trackIds: ['track-first-light', 'track-storm-front'],
};
