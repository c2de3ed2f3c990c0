/*
 * Describes one artist's catalogue, from unfinished drafts to old albums, and the fees recorded
 * for two of the drafts. Each entry gives only what sets it apart; makeRelease derives the rest
 * from key, age and status, and given values win over derived ones. seedReleases joins the groups
 * and sorts them by age, so the youngest comes first whatever the order here. The fees are looked
 * up by "release-" plus the key, so renaming the key of such a draft means renaming its entry in
 * the map too.
 */
import { daysAgo, daysFromNow } from '@/server/core/dates';
import { SAMPLE_FILM_PATH } from '@/server/films/films';
import { type GivenRelease, makeRelease } from '@/server/releases/make-release';
import { RUSSIAN_PLATFORM_IDS } from '@/server/releases/platforms';
import type { Release } from '@/shared/api/generated/endpoints/release/release-records';

/**
 * With the automatic checks: nothing to mend, errors, warnings, hints, everything missing. Then one
 * with films, and one that neural networks had a part in.
 */
const listDrafts = (): GivenRelease[] => [
  {
    key: 'untitled',
    name: ' ',
    age: 1,
    status: 'draft',
    genreId: 0,
    releaseDate: null,
    imageKey: null,
    imageThumbKey: null,
    tracks: [],
  },
  { key: 'polar-day', name: 'Полярный день', age: 2, status: 'draft' },
  {
    key: 'spring-yard',
    name: 'Весна во дворе',
    age: 3,
    status: 'draft',
    genreId: 0,
    tracks: [
      'Капель',
      {
        name: 'Мел на асфальте',
        processedAudioFileId: null,
        audioKey: null,
        durationSeconds: null,
      },
      'Качели',
    ],
  },
  {
    key: 'neon-harbour',
    name: 'Neon Harbour',
    age: 4,
    status: 'draft',
    releaseDate: daysFromNow(4).slice(0, 10),
    tracks: [{ name: 'Neon Harbour', composer: '' }],
  },
  {
    key: 'words-in-the-wind',
    name: 'Слова на ветру',
    age: 5,
    status: 'draft',
    copyright: null,
    tracks: [{ name: 'Слова на ветру', text: null }],
  },
  {
    key: 'thousand-islands',
    name: 'Тысяча островов',
    age: 9,
    status: 'draft',
    videoKey: SAMPLE_FILM_PATH,
    videoName: 'Острова.mov',
    tracks: [
      {
        name: 'Тысяча островов',
        clipKey: SAMPLE_FILM_PATH,
        clipName: 'Острова, клип.mp4',
        clipCoverKey: 'clip-covers/thousand-islands.jpg',
      },
    ],
  },
  {
    key: 'north-post',
    name: 'Северная почта',
    age: 10,
    status: 'draft',
    isAiGenerated: true,
    isAiArtwork: true,
    platforms: RUSSIAN_PLATFORM_IDS,
    tracks: [{ name: 'Северная почта', aiUsage: ['text_generated', 'tuned'] }],
  },
];

/**
 * One release for each status between draft and published, the rejected and failed ones included.
 * All ages are below 45, which puts the release day ahead: age 6 comes out in 39 days. From
 * approved on, makeRelease also gives a UPC and ISRCs. advanceRelease can move these on, except
 * the rejected and the failed one, for which it throws because no stage follows.
 */
const listUnderWay = (): GivenRelease[] => [
  { key: 'warm-mittens', name: 'Тёплые варежки', age: 6, status: 'pending_review' },
  { key: 'slow-motion', name: 'Slow Motion', age: 8, status: 'under_review' },
  {
    key: 'sea-inside',
    name: 'Море внутри',
    age: 12,
    status: 'rejected',
    reviewNotes:
      'На обложке адрес сайта: площадки такое не принимают. Уберите его и пришлите релиз ещё раз.',
    tracks: ['Прилив', 'Море внутри', 'Отлив'],
  },
  { key: 'first-snow', name: 'Первый снег', version: 'Акустика', age: 14, status: 'approved' },
  { key: 'midnight-radio', name: 'Midnight Radio', age: 16, status: 'ddex_generated' },
  { key: 'glass-city', name: 'Город из стекла', age: 18, status: 'ftp_uploaded' },
  { key: 'white-noise', name: 'Белый шум', age: 25, status: 'failed' },
];

/** Live ones that something is being done about, and what remained of others. */
const listChanging = (): GivenRelease[] => [
  {
    key: 'lanterns',
    name: 'Фонари',
    age: 50,
    changeRequest: { type: 'metadata', status: 'pending', reason: null },
  },
  {
    key: 'july',
    name: 'Июль',
    age: 56,
    changeRequest: { type: 'metadata', status: 'processing', reason: null },
  },
  {
    key: 'quiet',
    name: 'Тише воды',
    age: 61,
    changeRequest: {
      type: 'takedown',
      status: 'pending',
      reason: 'Перезаписали вокал, выпустим песню заново',
    },
  },
  {
    key: 'old-letters',
    name: 'Старые письма',
    age: 66,
    changeRequest: { type: 'takedown', status: 'processing', reason: null },
  },
  { key: 'night-drive', name: 'Night Drive', age: 70, status: 'updated' },
  {
    key: 'kitchen-demos',
    name: 'Кухонные демо',
    age: 75,
    status: 'taken_down',
    tracks: ['Чайник', 'Сосед сверлит', 'Дубль семь'],
  },
];

/**
 * The type is given because six tracks would otherwise yield 2: makeRelease chooses 0 only above
 * six. At age 80 the release came out 35 days ago, so presaves at 42 days began a week earlier.
 * The first two tracks have ids of their own in place of "track-paper-boats-1" and
 * "track-paper-boats-2", and their audio ids and sound paths follow from those. The last track
 * keeps a processed file id though its audioKey is null, so it still passes the audio check.
 */
const PAPER_BOATS: GivenRelease = {
  key: 'paper-boats',
  name: 'Бумажные кораблики',
  age: 80,
  type: 0,
  copyright: 'Лея Норд под лицензией лейбла «Полюс»',
  yandexPresaveDate: daysAgo(42).slice(0, 10),
  vkPresaveDate: daysAgo(42).slice(0, 10),
  tracks: [
    {
      id: 'track-paper-boats',
      name: 'Бумажные кораблики',
      durationSeconds: 204,
      vocalist: 'Лея Норд',
      producer: 'Тим Гроза, Ася Лис',
    },
    {
      id: 'track-north-wind',
      name: 'Северный ветер',
      additionalArtist: 'Тим Гроза',
      durationSeconds: 171,
      isExplicit: true,
    },
    { name: 'Первый снег', version: 'Live', durationSeconds: 226, isLive: true },
    { name: 'Свет на кухне', durationSeconds: 158 },
    {
      name: 'Долгая дорога домой через весь город, когда уже не ходят трамваи',
      durationSeconds: 312,
    },
    // Still being prepared: it can't be played yet.
    { name: 'Море внутри', durationSeconds: 195, audioKey: null },
  ],
};

/** The latest first. */
const SINGLES: [key: string, name: string, version?: string][] = [
  ['rooftops-at-dawn', 'Крыши на рассвете'],
  ['hello-winter', 'Hello, Winter'],
  ['long-way-home', 'Долгая дорога домой через весь город, когда уже не ходят трамваи'],
  ['paper-moon', 'Paper Moon', 'Sped Up'],
  ['ninth-floor', 'Девятый этаж'],
  ['salt-and-wind', 'Соль и ветер'],
  ['stay-a-little', 'Stay a Little'],
  ['yellow-window', 'Жёлтое окно'],
  ['platform-two', 'Вторая платформа'],
  ['sleepwalker', 'Sleepwalker'],
  ['rain-check', 'Дождь по расписанию'],
  ['blue-hour', 'Blue Hour', 'Тим Гроза Remix'],
  ['no-sugar', 'Без сахара'],
  ['northern-line', 'Северная ветка'],
  ['cassette', 'Кассета'],
  ['ferris-wheel', 'Колесо обозрения'],
  ['golden-dust', 'Golden Dust'],
  ['borrowed-coat', 'Чужое пальто'],
  ['tide-table', 'Прилив в полночь'],
  ['snow-static', 'Snow Static'],
  ['bus-stop', 'Остановка по требованию'],
  ['first-demo', 'Первая запись'],
];

/**
 * Singles are spaced 37 days apart, so the 22 of them run from age 110 to 887, and the album at
 * 900 is older than them all. That album repeats every single as a track, and 22 tracks make its
 * type 0. For other keys the condition spreads false, which adds nothing, and makeRelease works
 * out isLive from the status. With isLive false, "first-demo" gets no platform links but still has
 * deliveries, since those depend on the status alone.
 */
const listBackCatalogue = (): GivenRelease[] => [
  {
    key: 'night-train',
    name: 'Ночной поезд',
    age: 78,
    tracks: [{ id: 'track-night-train', name: 'Ночной поезд', durationSeconds: 187 }],
  },
  PAPER_BOATS,
  ...SINGLES.map(([key, name, version], index) => ({
    key,
    name,
    version,
    age: 110 + index * 37,
    tracks: [{ name, version }],
    // Published, but no platform has put it out.
    ...(key === 'first-demo' && { isLive: false }),
  })),
  {
    key: 'ten-winters',
    name: 'Десять зим',
    age: 900,
    tracks: SINGLES.map(([, name, version]) => ({ name, version })),
  },
];

/** The catalogue of an artist who has met with everything that can happen to a release. */
export const seedReleases = (): Release[] =>
  [...listDrafts(), ...listUnderWay(), ...listChanging(), ...listBackCatalogue()]
    .sort((one, other) => one.age - other.age)
    .map(makeRelease);

/** What a release costs that no tariff covers. */
export const DISTRIBUTION_FEE = 990;

/** What the tariff doesn't cover of these: one is still to be paid for, the other is paid. */
export const seedDistributionFees = () =>
  new Map([
    ['release-thousand-islands', DISTRIBUTION_FEE],
    ['release-north-post', 0],
  ]);
