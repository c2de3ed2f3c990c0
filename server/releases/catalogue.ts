/*
 * Keeps what each person has released, and seeds it differently for each of the seeded people.
 * Everything is built by makeRelease or by the imported seeds when a slice is first made, and is
 * then changed in place. Lookups hand out the kept objects themselves, not copies: edits through
 * requireRelease last, and listAllReleases can be compared by identity with a person's own
 * releases.
 */
import { Refusal } from '@/server/core/refusal';
import { createPersonalSlice } from '@/server/core/slices';
import type { State } from '@/server/core/state';
import type { Person } from '@/server/people/person';
import { makeRelease } from '@/server/releases/make-release';
import { seedLabelReleases } from '@/server/releases/seed-label-releases';
import { seedDistributionFees, seedReleases } from '@/server/releases/seed-releases';
import type { Release } from '@/shared/api/generated/endpoints/release/release-records';
import { toMoscowDay } from '@/shared/lib/moscow-day';

/**
 * Moves a moment by whole days: the indexes 0, 1 and 2 of listReleasesAround, less one, give
 * yesterday, today and tomorrow.
 */
const DAY_MS = 24 * 60 * 60 * 1000;

type Catalogue = {
  /**
   * The array holds every status, drafts and unreleased ones too; whoever shows it to others has
   * to filter it.
   */
  releases: Release[];
  /** What is still to be paid for the releases that the tariff doesn't cover, by their ids. */
  distributionFees: Map<string, number>;
};

/** The one song that the chart knows somebody by. */
const seedSong =
  (key: string, name: string) =>
  ({ profile }: Person) => ({
    releases: [
      makeRelease({
        key,
        name,
        age: 60,
        mainArtist: profile.pseudonym ?? '',
        tracks: [{ id: `track-${key}`, name }],
      }),
    ],
  });

/**
 * Read from the end, as the singles go back in time: index 0 is December, 11 is January and 12 is
 * December again. The ages grow by 30 days along with it, from 90 to 930.
 */
const MONTHS = 'Январь Февраль Март Апрель Май Июнь Июль Август Сентябрь Октябрь Ноябрь Декабрь';

/** One a month for more than two years. */
const seedMonthlySingles = ({ profile }: Person): Release[] =>
  Array.from({ length: 29 }, (_, index) =>
    makeRelease({
      key: `mint-${index + 1}`,
      name: `${MONTHS.split(' ').at(-1 - (index % 12))}, дубль ${index + 1}`,
      age: 90 + index * 30,
      mainArtist: profile.pseudonym ?? '',
    }),
  );

/** Approved ones that come out yesterday, today and tomorrow. */
const listReleasesAround = ({ profile }: Person): Release[] =>
  ['Вчерашний снег', 'Сегодня дома', 'До завтра'].map((name, index) =>
    makeRelease({
      key: `around-${index}`,
      name,
      age: 20,
      status: 'approved',
      mainArtist: profile.pseudonym ?? '',
      releaseDate: toMoscowDay(Date.now() + (index - 1) * DAY_MS),
    }),
  );

/** An album, and a single of its own. */
const seedWinterReleases = (mainArtist: string): Release[] => [
  makeRelease({
    key: 'long-evenings',
    name: 'Долгие вечера',
    age: 90,
    mainArtist,
    tracks: [
      'Иней',
      'Чай с чабрецом',
      'Варежка',
      { name: 'Тише', version: 'Акустика' },
      'До марта',
    ],
  }),
  makeRelease({ key: 'barefoot-winter', name: 'Зима ходит босиком', age: 70, mainArtist }),
];

/** What each person has released, or is about to. */
export const getCatalogue = createPersonalSlice<Catalogue>(
  () => ({ releases: [], distributionFees: new Map() }),
  {
    // Only this person is seeded with fees to pay.
    artist: () => ({ releases: seedReleases(), distributionFees: seedDistributionFees() }),
    polus: () => ({ releases: seedLabelReleases() }),
    tim: seedSong('storm-front', 'Грозовой фронт'),
    // Three approved releases around today stand beside a song, so the edges of a release date can
    // be seen on one person.
    sonya: (person) => {
      const { releases } = seedSong('first-light', 'Первый свет')(person);
      return { releases: [...listReleasesAround(person), ...releases] };
    },
    quartz: seedSong('last-metro', 'Последнее метро'),
    // With the song this makes 30 releases, enough to fill several pages of ten.
    mint: (person) => ({
      releases: [
        ...seedSong('warm-snow', 'Тёплый снег')(person).releases,
        ...seedMonthlySingles(person),
      ],
    }),
    signal: seedSong('no-signal', 'Нет сигнала'),
    asya: seedSong('rooftops', 'Крыши'),
    // The single is a release of its own and not a track of the album.
    irma: ({ profile }) => ({ releases: seedWinterReleases(profile.pseudonym ?? '') }),
  },
);

/**
 * Somebody else's release is refused like one that doesn't exist, so this is also the check of
 * ownership.
 */
export function requireRelease(person: Person, id: string): Release {
  const release = getCatalogue(person).releases.find((other) => other.id === id);
  if (!release) throw new Refusal(404, 'Релиз не найден');
  return release;
}

/** Everybody's releases. */
export const listAllReleases = ({ people }: State): Release[] =>
  people.flatMap((person) => getCatalogue(person).releases);
