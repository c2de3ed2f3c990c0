/*
 * Seeds the release requests that one person has received, in each status. Every row becomes a
 * request whose id and cover are both made from its last column, so that name has to be unique.
 * The order of the rows is kept, and the list of requests relies on it.
 */
import { daysAgo } from '@/server/core/dates';
import type { SeededId } from '@/server/people/seed-people';
import type { ReleaseRequest } from '@/shared/api/generated/endpoints/release-profiles/release-profiles';

/** Somebody's wish to show a release in another's profile. */
export type KeptRequest = Omit<ReleaseRequest, 'publisher'> & { publisherId: string };

/**
 * Days may be fractions or negative: 0.01 is about a quarter of an hour ago, and -12 is a release
 * still twelve days ahead.
 */
type Row = [
  status: ReleaseRequest['status'],
  publisherId: SeededId,
  daysWaiting: number,
  role: ReleaseRequest['role'],
  type: ReleaseRequest['release']['type'],
  daysSinceRelease: number | null,
  title: string,
  name: string,
];

/** The latest first. */
const ROWS: Row[] = [
  ['pending', 'tim', 0.01, 'additional', 'album', -12, 'Грозовой фронт', 'storm-front'],
  ['pending', 'polus', 0.3, 'main', 'ep', null, 'Северное сияние', 'polus'],
  ['pending', 'tim', 1, 'additional', 'single', 300, 'Северный ветер', 'north-wind'],
  ['pending', 'tim', 3, 'main', 'ep', 40, 'Дождь стучит по крышам пустых электричек', 'rain'],
  ['accepted', 'sonya', 95, 'additional', 'single', 90, 'Первый свет', 'first-light'],
  ['declined', 'sonya', 120, 'additional', 'album', 400, 'Кухонные демо', 'kitchen-demos'],
  ['accepted', 'mint', 215, 'additional', 'single', 210, 'Тёплый снег', 'warm-snow'],
];

/**
 * The date is compared with null because 0 days is a real value, a release of today. Cutting to
 * ten characters leaves the day without the time.
 */
export const seedReleaseRequests = (): KeptRequest[] =>
  ROWS.map(([status, publisherId, daysWaiting, role, type, daysSinceRelease, title, name]) => ({
    id: `request-${name}`,
    status,
    role,
    createdAt: daysAgo(daysWaiting),
    release: {
      name: title,
      type,
      releaseDate: daysSinceRelease === null ? null : daysAgo(daysSinceRelease).slice(0, 10),
      coverKey: `covers/${name}.jpg`,
    },
    publisherId,
  }));
