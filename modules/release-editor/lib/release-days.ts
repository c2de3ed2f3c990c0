import { formatDay, formatIsoDay } from '@/shared/lib/day-format';
import { readDate } from '@/shared/lib/read-date';
import { toZonedIsoDay } from '@/shared/lib/zoned-date';

/** A calendar day, "2025-05-23". Days compare as texts; a time after the day doesn't count. */
export type IsoDay = string;

const RECOMMENDED_LEAD_DAYS = 21;
const SHORTEST_LEAD_DAYS = 10;
const LATEST_PRESAVE_DAYS = 2;
const DEFAULT_PRESAVE_DAYS = 7;
const FRIDAY = 5;

const DAY_LENGTH = 'YYYY-MM-DD'.length;

const cutToDay = (text: string): IsoDay => text.slice(0, DAY_LENGTH);

/** The day of a date from the server; empty without one that can be read. */
export function readIsoDay(text: string | null | undefined): IsoDay {
  const day = cutToDay(text ?? '');
  return readDate(day) ? day : '';
}

export const toIsoDay = (date: Date): IsoDay => toZonedIsoDay(date);

export const getTodayIsoDay = (): IsoDay => toIsoDay(new Date());

/** The midnight with which the day begins on this device. */
export function parseIsoDay(day: IsoDay): Date {
  const [year = 0, month = 1, date = 1] = cutToDay(day).split('-').map(Number);
  return new Date(year, month - 1, date);
}

// Days are counted in UTC, where each has 24 hours.
export function shiftIsoDay(day: IsoDay, count: number): IsoDay {
  const date = readDate(cutToDay(day));
  if (!date) return day;
  date.setUTCDate(date.getUTCDate() + count);
  return cutToDay(date.toISOString());
}

const WEEKDAYS = ['вс', 'пн', 'вт', 'ср', 'чт', 'пт', 'сб'];

/** "23 мая 2025 г." */
export const formatReleaseDay = (day: IsoDay): string =>
  formatIsoDay(cutToDay(day), (date) => formatDay(date, 'full', 'marked'));

/** "пт, 23 мая 2025 г." */
export const formatLongDay = (day: IsoDay): string =>
  formatIsoDay(cutToDay(day), (date) => `${WEEKDAYS[date.getDay()]}, ${formatReleaseDay(day)}`);

/** The first Friday that leaves moderation and the platforms enough time. */
export function getRecommendedReleaseDay(today: IsoDay): IsoDay {
  const earliest = shiftIsoDay(today, RECOMMENDED_LEAD_DAYS);
  return shiftIsoDay(earliest, (FRIDAY - parseIsoDay(earliest).getDay() + 7) % 7);
}

/** A day in the past says that the release came out elsewhere before. */
export const isReleaseDaySelectable = (day: IsoDay, today: IsoDay): boolean =>
  day < today || day >= shiftIsoDay(today, SHORTEST_LEAD_DAYS);

export const getLatestPresaveDay = (releaseDay: IsoDay): IsoDay =>
  shiftIsoDay(releaseDay, -LATEST_PRESAVE_DAYS);

type ReleaseSchedule = { releaseDay: IsoDay; today: IsoDay };

export const isPresaveDaySelectable = (
  day: IsoDay,
  { releaseDay, today }: ReleaseSchedule,
): boolean => day >= today && day <= getLatestPresaveDay(releaseDay);

export const canOpenPresave = (releaseDay: IsoDay, today: IsoDay): boolean =>
  getLatestPresaveDay(releaseDay) >= today;

export function getDefaultPresaveDay(releaseDay: IsoDay, today: IsoDay): IsoDay {
  const day = shiftIsoDay(releaseDay, -DEFAULT_PRESAVE_DAYS);
  return day < today ? today : day;
}

/** The pre-save day that stays possible after the release has moved. */
export function fitPresaveToReleaseDay(
  day: IsoDay | null,
  { releaseDay, today }: ReleaseSchedule,
): IsoDay | null {
  if (!day || !releaseDay || day <= getLatestPresaveDay(releaseDay)) return day;
  return canOpenPresave(releaseDay, today) ? getDefaultPresaveDay(releaseDay, today) : null;
}
