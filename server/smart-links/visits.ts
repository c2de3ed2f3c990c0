/*
 * Makes up visits to a page and turns a list of visits into its statistics. Seeding yields plain
 * visit records, one for each opening, and the report filters and counts those same records, so
 * totals, series and breakdowns can't drift apart. Days are compared as strings, which is why both
 * halves get them from `toDay`.
 */
import type { LinkStatsRange, SmartLinkAnalytics } from '@/modules/smart-links/lib/smart-links-api';
import { daysAgo } from '@/server/core/dates';
import { randomFrom } from '@/server/core/random';

/** Somebody opened a page. Every figure about the page is a count of these, so all of them agree. */
export type Visit = {
  day: string;
  /** The first visit of this listener. */
  isFirst: boolean;
  source: string;
  country: string;
  device: string;
  /** The button that was pressed. */
  platform: string | null;
};

const SOURCES = ['telegram', 'telegram', 'vk', 'vk', 'instagram', 'direct', 'qr', 'bandlink'];
const COUNTRIES = ['RU', 'RU', 'RU', 'RU', 'KZ', 'KZ', 'BY', 'DE'];
const DEVICES = ['mobile', 'mobile', 'mobile', 'mobile', 'desktop', 'desktop', 'tablet'];

/**
 * The first ten characters of an ISO time are its date, and such dates sort as strings in the
 * order of time.
 */
const toDay = (age: number) => daysAgo(age).slice(0, 10);

type VisitedPage = { key: string; age: number; visitsADay: number; platforms: string[] };

/** A page that is opened less and less often, and whose first buttons are pressed the most. */
export function seedVisits({ key, age, visitsADay, platforms }: VisitedPage): Visit[] {
  // Every draw below comes from this one sequence, so a draw added or moved changes those after
  // it.
  const random = randomFrom(`visits of ${key}`);
  const pickPlatform = () =>
    platforms[Math.floor(random.between(0, platforms.length) * random.between(0, 1))] ?? null;

  // `day` is an age, with 0 for today, and older days get more visits. With `visitsADay` 100 and
  // `age` 10, today gets about 40 to 100 and the oldest day, at a factor of 1.9, about 76 to 190.
  return Array.from({ length: age }, (_, day) =>
    Array.from(
      { length: Math.round(visitsADay * random.between(0.4, 1) * (1 + day / age)) },
      () => ({
        day: toDay(day),
        isFirst: random.between(0, 1) < 0.7,
        source: random.pick(SOURCES),
        country: random.pick(COUNTRIES),
        device: random.pick(DEVICES),
        platform: random.between(0, 1) < 0.4 ? pickPlatform() : null,
      }),
    ),
  ).flat();
}

export const countClicks = (visits: readonly Visit[]): number =>
  visits.filter(({ platform }) => platform).length;

/** The largest first. */
function countBy(visits: readonly Visit[], member: 'source' | 'country' | 'device' | 'platform') {
  const counts = new Map<string, number>();
  // Visits without a pressed button have a null platform and are left out of the platform counts.
  for (const { [member]: key } of visits) if (key) counts.set(key, (counts.get(key) ?? 0) + 1);
  return [...counts].sort(([, one], [, other]) => other - one);
}

const RANGE_DAYS: Record<LinkStatsRange, number> = { '7d': 7, '30d': 30, '90d': 90 };

export const isStatsRange = (range: string | undefined): range is LinkStatsRange =>
  Object.hasOwn(RANGE_DAYS, range ?? '');

export function reportVisits(all: readonly Visit[], range: LinkStatsRange): SmartLinkAnalytics {
  // Today is one of the days: '7d' gives ages 0 to 6, turned round so that `days[0]` is the oldest
  // and can serve as the lower bound.
  const days = Array.from({ length: RANGE_DAYS[range] }, (_, age) => toDay(age)).reverse();
  const visits = all.filter(({ day }) => day >= days[0]!);
  // Also the top of `ctr`, a share and not a percentage: 20 clicks in 80 visits give 0.25, and no
  // visits give 0 instead of NaN.
  const clicks = countClicks(visits);
  return {
    totals: {
      views: visits.length,
      uniqueViews: visits.filter(({ isFirst }) => isFirst).length,
      clicks,
      ctr: visits.length > 0 ? clicks / visits.length : 0,
      allTimeViews: all.length,
      allTimeClicks: countClicks(all),
    },
    series: days.map((day) => {
      // A day without visits still gets its entry, with zeros, so the series has no gaps.
      const onDay = visits.filter((visit) => visit.day === day);
      return { day, views: onDay.length, clicks: countClicks(onDay) };
    }),
    platforms: countBy(visits, 'platform').map(([platform, count]) => ({
      platform,
      clicks: count,
    })),
    sources: countBy(visits, 'source').map(([source, views]) => ({ source, views })),
    countries: countBy(visits, 'country').map(([country, views]) => ({ country, views })),
    devices: countBy(visits, 'device').map(([device, views]) => ({ device, views })),
  };
}
