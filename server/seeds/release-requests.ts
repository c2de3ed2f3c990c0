/*
 * Seeds requests from other publishers to put releases on the artist's profile, and the publishers
 * that are trusted. Both draw on the same publisher constants, so a publisher looks the same in
 * either list.
 */
import { daysAgo } from '@/server/seeds/dates';
import type {
  ReleaseRequest,
  TrustedPublisher,
} from '@/shared/api/generated/endpoints/release-profiles/release-profiles';

/**
 * Without a slug the avatar is named by the id: Полюс gets 'avatars/polus.jpg'.
 */
const publisher = (id: string, name: string, slug: string | null): TrustedPublisher => ({
  id,
  name,
  slug,
  avatarUrl: `avatars/${slug ?? id}.jpg`,
});

const TIM = publisher('tim', 'Тим Гроза', 'tim-groza');
const SONYA = publisher('sonya', 'Соня Рассвет', 'sonya-rassvet');
const POLUS = publisher('polus', 'Полюс', null);
const MINT = publisher('mint', 'Мята и Дым', 'mint-and-smoke');
/**
 * The null replaces the address that publisher always makes, giving a publisher with no avatar.
 */
const QUARTZ = { ...publisher('quartz', 'Кварц', null), avatarUrl: null };

/**
 * Days may be fractions: 0.01 is about 14 minutes. A negative daysSinceRelease means a release
 * still to come, and null one with no date.
 */
type Row = [
  status: ReleaseRequest['status'],
  from: TrustedPublisher,
  daysWaiting: number,
  role: ReleaseRequest['role'],
  type: ReleaseRequest['release']['type'],
  daysSinceRelease: number | null,
  title: string,
  name: string,
];

/** The latest first. */
const ROWS: Row[] = [
  ['pending', TIM, 0.01, 'additional', 'album', -12, 'Грозовой фронт', 'storm-front'],
  ['pending', POLUS, 0.3, 'main', 'ep', null, 'Северное сияние', 'polus'],
  ['pending', TIM, 1, 'additional', 'single', 300, 'Северный ветер', 'north-wind'],
  ['pending', TIM, 3, 'main', 'ep', 40, 'Дождь стучит по крышам пустых электричек', 'rain'],
  ['accepted', SONYA, 95, 'additional', 'single', 90, 'Первый свет', 'first-light'],
  ['declined', SONYA, 120, 'additional', 'album', 400, 'Кухонные демо', 'kitchen-demos'],
  ['accepted', MINT, 215, 'additional', 'single', 210, 'Тёплый снег', 'warm-snow'],
];

/**
 * The name ends up in the request's id, so it must be unique among the rows. Zero days would still
 * give a date, as only null is tested for.
 */
export const seedReleaseRequests = (): ReleaseRequest[] =>
  ROWS.map(([status, from, daysWaiting, role, type, daysSinceRelease, title, name]) => ({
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
    publisher: from,
  }));

/**
 * Trust doesn't follow from the requests: Соня has an accepted one but isn't here, and Кварц has
 * none.
 */
export const seedTrustedPublishers = (): TrustedPublisher[] => [MINT, QUARTZ];
