import type { Release } from '@/shared/api/generated/endpoints/release/release-records';
import { toMoscowDay } from '@/shared/lib/moscow-day';

type Upcoming = Pick<Release, 'status' | 'releaseDate'>;

/** The day as it is written: no time zone moves it. */
const getReleaseDay = ({ releaseDate }: Upcoming): string => releaseDate?.slice(0, 10) ?? '';

/** The next approved release that comes out after today; of those of one day, the first. */
export function findUpcomingRelease<Found extends Upcoming>(
  releases: readonly Found[],
  now: number,
): Found | null {
  const today = toMoscowDay(now);
  return releases
    .filter((release) => release.status === 'approved' && getReleaseDay(release) > today)
    .reduce<Found | null>(
      (nearest, release) =>
        nearest && getReleaseDay(nearest) <= getReleaseDay(release) ? nearest : release,
      null,
    );
}
