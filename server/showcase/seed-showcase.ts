/*
 * Holds the editorial content of the showcase: playlists, banners and featured artists. It is
 * plain data built once when the module loads; tracks, people and banner targets are named by id,
 * and the endpoints look up the tracks and people when they answer. A banner's target isn't tied
 * to its playlist by code, so renaming 'winter-evening' means changing the banner that opens it
 * too.
 */
import type { SeededId } from '@/server/people/seed-people';
import type {
  ShowcaseBanner,
  ShowcasePlaylist,
} from '@/shared/api/generated/endpoints/showcase/showcase';

/**
 * The count is left out because describePlaylist derives it from trackIds, so the two can't
 * disagree.
 */
export type EditorialPlaylist = Omit<ShowcasePlaylist, 'tracksCount'> & { trackIds: string[] };

/** Songs of many artists, far apart in the label's catalogue. */
const pickLabelTracks = (count: number) =>
  Array.from({ length: count }, (_, index) => `track-label-${index * 26 + 1}-1`);

/**
 * pickLabelTracks runs while this array is being built, so it has to be declared above it. Its 19
 * tracks, from track-label-1-1 to track-label-469-1 in steps of 26, and the three named ones make
 * 22, the number that the winter banner gives in words. The last playlist has no tracks, cover or
 * description, so readers must allow for all three.
 */
export const PLAYLISTS: readonly EditorialPlaylist[] = [
  {
    id: 'winter-evening',
    title: 'Зимний вечер',
    description: 'Песни, под которые не хочется включать свет. Обновляем с первым снегом.',
    coverUrl: 'playlists/winter-evening.jpg',
    isFeatured: true,
    trackIds: [
      'track-warm-snow',
      'track-night-train',
      'track-hello-winter-1',
      ...pickLabelTracks(19),
    ],
  },
  {
    id: 'small-hours',
    title: 'За полночь, когда в городе остались только мы и фонари',
    description: 'Четыре песни до последнего автобуса',
    coverUrl: 'playlists/small-hours.jpg',
    isFeatured: true,
    trackIds: ['track-last-metro', 'track-ninth-floor-1', 'track-blue-hour-1', 'track-no-signal'],
  },
  {
    id: 'friday',
    title: 'Новая пятница',
    coverUrl: null,
    isFeatured: false,
    trackIds: [],
  },
];

/** One for everything that a banner can do, then one that does nothing. */
export const BANNERS: readonly ShowcaseBanner[] = [
  {
    id: 'winter',
    title: 'Зимний вечер',
    subtitle: 'Двадцать две песни, под которые не хочется включать свет',
    imageUrl: 'banners/winter.jpg',
    actionType: 'playlist',
    actionTargetId: 'winter-evening',
  },
  {
    id: 'night-train',
    title: 'Лея Норд: «Ночной поезд»',
    subtitle: null,
    imageUrl: 'banners/night-train.jpg',
    actionType: 'track',
    actionTargetId: 'track-night-train',
  },
  {
    id: 'pitching',
    title: 'Редакторы площадок слушают ваши песни',
    subtitle: 'Приём заявок на питчинг открыт',
    imageUrl: 'banners/pitching.jpg',
    actionType: 'post',
    actionTargetId: 'ecosystem-pitching',
  },
  {
    id: 'release-date',
    title: 'Как выбрать дату релиза и не потерять ни одного слушателя в праздники',
    subtitle: 'Разбираем по шагам: когда отправлять песню на проверку и сколько времени оставить',
    imageUrl: 'banners/release-date.jpg',
    actionType: 'knowledge',
    actionTargetId: 'release-date',
  },
  {
    id: 'promo',
    title: 'Где о вас уже написали',
    subtitle: 'Плейлисты и подборки с вашими релизами',
    imageUrl: 'banners/promo.jpg',
    actionType: 'url',
    linkUrl: '/me/promo',
  },
  {
    id: 'thanks',
    title: 'Спасибо, что вы с нами',
    subtitle: null,
    imageUrl: 'banners/thanks.jpg',
    actionType: 'none',
  },
];

/** Not all of them have a public page, a picture or a name. */
export const FEATURED_ARTISTS: readonly SeededId[] = [
  'artist',
  'sonya',
  'mint',
  'quartz',
  'asya',
  'signal',
  'tim',
  'liza',
  'tundra',
  'gleb',
  'unnamed',
  'saturday',
  'olya',
];
