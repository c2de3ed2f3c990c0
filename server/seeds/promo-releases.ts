/*
 * Expands short rows into the artist's releases for promo, newest first. The pitching and
 * playlists are left out of the type, so whoever uses these releases has to add them.
 */
import type { PromoRelease } from '@/shared/api/generated/endpoints/promo/promo';

/**
 * A row without a version gets null. The version belongs to the release alone: its tracks have
 * null even when it is set.
 */
type Row = [id: string, type: string, name: string, day: string, tracks: string[], version?: string];

const ROWS: Row[] = [
  ['paper-boats', 'Album', 'Бумажные кораблики', '2026-02-13', ['Бумажные кораблики', 'Северный ветер', 'Первый снег', 'Свет на кухне']],
  ['night-train', 'Single', 'Ночной поезд', '2026-01-01', ['Ночной поезд'], 'Remix'],
  ['sea-inside', 'EP', 'Море внутри', '2025-11-21', ['Море внутри', 'Прилив', 'Отлив']],
  ['lanterns', 'Single', 'Фонари', '2025-09-05', ['Фонари']],
  ['long-way-home', 'Single', 'Долгая дорога домой через весь город, когда уже не ходят трамваи', '2025-06-20', ['Долгая дорога домой']],
  ['july', 'Single', 'Июль', '2025-03-07', ['Июль']],
  ['quiet', 'Single', 'Тише воды', '2024-12-06', ['Тише воды']],
];

/**
 * Track ids are numbered within the release, as in 'track-paper-boats-0', so they differ from the
 * chart's 'track-paper-boats'. Reordering a row's tracks changes their ids.
 */
export const seedPromoReleases = (): Omit<PromoRelease, 'pitching' | 'playlists'>[] =>
  ROWS.map(([key, type, name, releaseDate, tracks, version = null]) => ({
    id: `release-${key}`,
    type,
    name,
    version,
    mainArtist: 'Лея Норд',
    releaseDate,
    imageKey: `covers/${key}.jpg`,
    tracks: tracks.map((track, index) => ({
      id: `track-${key}-${index}`,
      name: track,
      version: null,
      mainArtist: 'Лея Норд',
    })),
  }));
