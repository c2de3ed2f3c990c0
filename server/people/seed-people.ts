/*
 * Describes the people the service starts with and turns them into full Person records. PEOPLE is
 * the only source: its keys become the ids, SEEDS lists its entries, seedPeople builds the records
 * through createPerson, and describeAccounts prints those who can sign in. An entry states only
 * what differs from the defaults. The seeds of other slices, such as tariffs and wallets, use the
 * same keys, so a renamed key has to be renamed there too.
 */
import { daysAgo } from '@/server/core/dates';
import { createPerson, type GivenPerson, type Person } from '@/server/people/person';

/** Whoever can sign in does it with this one. */
export const SEED_PASSWORD = 'Password1';

/**
 * The note does two jobs: it gives the person SEED_PASSWORD in seedPeople and puts them on the
 * list of describeAccounts. An entry with a note needs an e-mail too, or its line on that list
 * would begin with the word undefined. The note is taken out before createPerson, so it does not
 * end up in a Person.
 */
type SeededPerson = GivenPerson & {
  /** What the account is good for. Those without one have no sign-in. */
  note?: string;
};

/** Everybody in the world of the service, by their ids. */
const PEOPLE = {
  artist: {
    note: 'an artist with a public page and something in every section',
    profile: {
      email: 'artist@example.com',
      pseudonym: 'Лея Норд',
      displayName: 'Лея Норд',
      avatar: 'avatars/leya-nord.jpg',
      banner: 'banners/leya-nord.jpg',
      badge: 'verified_artist',
      isPublicProfile: true,
      publicSlug: 'leya-nord',
      publicProfileViewCount: 1284,
      bio: 'Пишу песни на кухне и записываю их по ночам. Второй альбом выходит этой зимой.',
      socialLinks: [
        { title: 'Telegram', url: 'https://t.me/leya_nord' },
        { title: 'Сайт', url: 'https://leya-nord.example.com' },
      ],
      featuredTracks: ['track-night-train', 'track-paper-boats'],
    },
  },
  sonya: {
    note: 'a friend of the artist, to write with from a second browser',
    profile: {
      email: 'friend@example.com',
      pseudonym: 'Соня Рассвет',
      avatar: 'avatars/sonya-rassvet.jpg',
      isPublicProfile: true,
      publicSlug: 'sonya-rassvet',
      publicProfileViewCount: 311,
    },
  },
  polus: {
    note: 'a label with 1,000 releases, 150 unread notifications and an empty public page',
    // Nothing to see on their public page.
    profile: {
      email: 'label@example.com',
      pseudonym: 'Полюс',
      avatar: 'avatars/polus.jpg',
      accountType: 'Label',
      isPublicProfile: true,
      publicSlug: 'polus',
      hiddenTabs: ['Profile.Releases', 'participation'],
    },
  },
  tim: {
    note: 'kept out of the community',
    profile: {
      email: 'blocked@example.com',
      pseudonym: 'Тим Гроза',
      avatar: 'avatars/tim-groza.jpg',
      isPublicProfile: true,
      publicSlug: 'tim-groza',
      hiddenTabs: ['releases', 'participation'],
      allowDirectMessages: false,
      showAccountType: false,
      blockedFeatures: ['community'],
    },
  },
  newcomer: {
    note: 'no tariff yet, and no Telegram',
    profile: { email: 'newcomer@example.com', pseudonym: 'Вера Искра' },
  },
  unconfirmed: {
    note: 'e-mail not confirmed',
    isEmailConfirmed: false,
    profile: { email: 'unconfirmed@example.com', pseudonym: 'Новый Голос' },
  },
  nameless: {
    note: 'the same, but the refusal does not name the address',
    isEmailConfirmed: false,
    isEmailNamed: false,
    profile: { email: 'nameless@example.com', pseudonym: 'Тихий Голос' },
  },
  banned: {
    note: 'banned',
    isBanned: true,
    profile: { email: 'banned@example.com', pseudonym: 'Накрутка' },
  },
  mint: {
    profile: {
      pseudonym: 'Мята и Дым',
      avatar: 'avatars/mint-and-smoke.jpg',
      banner: 'banners/mint-and-smoke.jpg',
      badge: 'emoji:1f33f',
      isPublicProfile: true,
      publicSlug: 'mint-and-smoke',
      publicProfileViewCount: 48213,
      bio: 'Дуэт из Петрозаводска. Поём про снег, который всё никак не растает.\n\n\n\nКонцерты и коллаборации: пишите в личку.',
      socialLinks: [
        { title: 'Яндекс Музыка', url: 'https://music.yandex.ru/artist/1234567' },
        { title: 'VK', url: 'vk.com/mint_and_smoke' },
        { title: 'Все площадки', url: 'https://dorudi.example/warm-snow' },
        { title: 'YouTube', url: 'https://www.youtube.com/@mint-and-smoke/videos?view=0' },
        { title: 'Telegram', url: 'https://t.me/mint_and_smoke' },
        { title: 'SoundCloud', url: 'https://soundcloud.com/mint-and-smoke' },
        { title: 'Наш сайт', url: 'https://mint-and-smoke.example.com/' },
      ],
      featuredTracks: ['track-warm-snow', 'track-mint-5-1', 'track-mint-12-1'],
    },
  },
  quartz: { profile: { pseudonym: 'Кварц' } },
  asya: {
    profile: {
      pseudonym: 'Ася Лис',
      avatar: 'avatars/asya-lis.jpg',
      isPublicProfile: true,
      publicSlug: 'asya-lis',
      socialLinks: { vk: 'https://vk.com/asya_lis', telegram: 't.me/asya_lis', Bandcamp: 'none' },
    },
  },
  signal: { profile: { pseudonym: 'Полюс 7', avatar: 'avatars/polus-7.jpg' } },
  mark: { profile: { pseudonym: 'Марк Ветер', avatar: 'avatars/mark-veter.jpg' } },
  zhenya: { profile: { pseudonym: 'Женя Полдень', avatar: 'avatars/zhenya-polden.jpg' } },
  tundra: { profile: { pseudonym: 'Тундра' } },
  olya: { profile: { pseudonym: 'Оля Снегирь', avatar: 'avatars/olya-snegir.jpg' } },
  irma: {
    profile: {
      pseudonym: 'Ирма Зима',
      avatar: 'avatars/irma-zima.jpg',
      isPublicProfile: true,
      publicSlug: 'irma-zima',
    },
  },
  platform: { profile: { pseudonym: 'Платформа 9' } },
  ignat: { profile: { pseudonym: 'Игнат Сомов', avatar: 'avatars/ignat-somov.jpg' } },
  liza: { profile: { pseudonym: 'Лиза и Провода', avatar: 'avatars/liza.jpg' } },
  amber: { profile: { pseudonym: 'Янтарь', isPublicProfile: true, publicSlug: 'yantar' } },
  rodion: { profile: { pseudonym: 'Родион Кедр', avatar: 'avatars/rodion-kedr.jpg' } },
  veranda: { profile: { pseudonym: 'Веранда', avatar: 'avatars/veranda.jpg' } },
  nina: { profile: { pseudonym: 'Нина Пар', avatar: 'avatars/nina-par.jpg' } },
  echo: { profile: { pseudonym: 'Эхо Двора' } },
  gleb: { profile: { pseudonym: 'Глеб Мост', avatar: 'avatars/gleb-most.jpg' } },
  saturday: { profile: { pseudonym: 'Вечная Суббота', avatar: 'avatars/saturday.jpg' } },
  faya: { profile: { pseudonym: 'Фая', avatar: 'avatars/faya.jpg' } },
  unnamed: { profile: { pseudonym: '' } },
  north: { profile: { pseudonym: 'Северный Склад' } },
} satisfies Record<string, SeededPerson>;

/**
 * The exact keys, such as 'artist' or 'sonya', and not just string: satisfies checks PEOPLE but
 * keeps its own type. Annotated as a Record<string, SeededPerson>, it would make this plain
 * string, and a misspelt id would compile.
 */
export type SeededId = keyof typeof PEOPLE;

/**
 * Text keys keep the order in which they are written, and the join dates in seedPeople depend on
 * it. A key made of digits would move to the front and shift the others. The annotation gives each
 * entry the full SeededPerson type, so that note can be read from entries without one.
 */
const SEEDS: [id: string, person: SeededPerson][] = Object.entries(PEOPLE);

/**
 * Each entry joins 40 days after the one before: index 0 gets 1500 days ago, index 2 gets 1500 -
 * 80 = 1420. From index 38 on the number is negative, so a longer list needs other figures. The
 * order of the spreads matters: what an entry gives replaces the derived date and password, and
 * the id from the key replaces the random one of createPerson. Lists inside a profile, such as
 * socialLinks, are shared with PEOPLE, so replace them rather than change them in place.
 */
export const seedPeople = (): Person[] =>
  SEEDS.map(([id, { note, profile, ...given }], index) =>
    createPerson({
      joinedAt: daysAgo(1500 - index * 40),
      password: note ? SEED_PASSWORD : null,
      ...given,
      profile: { id, ...profile },
    }),
  );

/** Who can sign in, for whoever starts the service. */
export const describeAccounts = (): string =>
  SEEDS.filter(([, { note }]) => note)
    .map(([, { profile, note }]) => `  ${profile.email?.padEnd(26)}${note}`)
    .join('\n') + `\n  The password of all: ${SEED_PASSWORD}`;
