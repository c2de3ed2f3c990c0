/*
 * Makes a large catalogue by joining every adjective to every noun, 25 by 40, and handing each
 * name to makeRelease. Artists take turns by index. The youngest release has age 46, one day past
 * the 45 that makeRelease counts to the release day, so all of them are already out.
 */
import { makeRelease } from '@/server/releases/make-release';
import type { Release } from '@/shared/api/generated/endpoints/release/release-records';

const ARTISTS = [
  'Кварц',
  'Мята и Дым',
  'Полюс 7',
  'Ася Лис',
  'Тим Гроза',
  'Соня Рассвет',
  'No Signal',
];

const FIRST_WORDS = (
  'Ночной Северный Тихий Последний Стеклянный Медленный Дальний Тёплый Электрический Пустой ' +
  'Солёный Бумажный Лунный Случайный Синий Городской Первый Зимний Чужой Невидимый Старый ' +
  'Летний Золотой Туманный Вечерний'
).split(' ');

/**
 * Each noun is masculine, so that every adjective above agrees with it.
 */
const SECOND_WORDS = (
  'берег эфир поезд ветер город дождь снег сигнал океан двор свет голос мост рассвет ' +
  'маршрут район сон квартал полёт экспресс звонок танец шум космос вальс портрет архив ' +
  'пляж этаж фонарь январь май июль остров причал лабиринт трамвай горизонт календарь ' +
  'подъезд'
).split(' ');

/** A thousand singles of many artists, a new one every other day. */
export const seedLabelReleases = (): Release[] =>
  SECOND_WORDS.flatMap((second) => FIRST_WORDS.map((first) => `${first} ${second}`)).map(
    (name, index) =>
      makeRelease({
        key: `label-${index + 1}`,
        name,
        age: 46 + index * 2,
        mainArtist: ARTISTS[index % ARTISTS.length],
      }),
  );
