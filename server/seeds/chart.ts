/*
 * Turns short rows into chart tracks, making both the id and the cover key from one name:
 * 'night-train' gives 'track-night-train' and 'covers/night-train.jpg'.
 */
import type { ChartTrack } from '@/shared/api/generated/endpoints/showcase/showcase';

type Row = [name: string, title: string, artist: string, streams: number];

/**
 * Keep the rows in falling order of streams, as seedChart doesn't sort. The player's seed compares
 * the resulting ids with its albums' tracks.
 */
const ROWS: Row[] = [
  ['night-train', 'Ночной поезд', 'Лея Норд', 1284300],
  ['storm-front', 'Грозовой фронт', 'Тим Гроза', 987410],
  ['first-light', 'Первый свет', 'Соня Рассвет', 845020],
  ['paper-boats', 'Бумажные кораблики', 'Лея Норд', 612700],
  ['last-metro', 'Последнее метро', 'Кварц', 498115],
  ['warm-snow', 'Тёплый снег', 'Мята и Дым', 377640],
  ['no-signal', 'Нет сигнала', 'Полюс 7', 254300],
  ['rooftops', 'Крыши', 'Ася Лис', 198020],
];

/** What the service's listeners play most. */
export const seedChart = (): ChartTrack[] =>
  ROWS.map(([name, title, mainArtist, totalStreams]) => ({
    id: `track-${name}`,
    name: title,
    mainArtist,
    totalStreams,
    imageKey: `covers/${name}.jpg`,
  }));
