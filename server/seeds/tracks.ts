/*
 * Lists the artist's tracks, each with its id and cover made from one short name, and credited to
 * Лея Норд unless another credit is given.
 */
import type { UserTrack } from '@/shared/api/generated/endpoints/user/user';

/**
 * The address is the cover key behind the image path, so change both together.
 */
const track = (name: string, title: string, artistName = 'Лея Норд'): UserTrack => ({
  id: `track-${name}`,
  title,
  artistName,
  coverKey: `covers/${name}.jpg`,
  coverUrl: `/api/files/image/covers/${name}.jpg`,
});

export const seedTracks = (): UserTrack[] => [
  track('night-train', 'Ночной поезд'),
  track('paper-boats', 'Бумажные кораблики'),
  track('north-wind', 'Северный ветер', 'Лея Норд, Тим Гроза'),
  track('first-snow', 'Первый снег'),
  track('kitchen-light', 'Свет на кухне'),
  track('long-way-home', 'Долгая дорога домой'),
  track('sea-inside', 'Море внутри'),
];
