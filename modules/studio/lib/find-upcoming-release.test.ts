/*
 * Checks the choice of the upcoming release against a fixed clock, so the result doesn't depend on
 * the day of the run.
 */
import { findUpcomingRelease } from '@/modules/studio/lib/find-upcoming-release';
import type { ReleaseStatus } from '@/shared/api/generated/endpoints/release/release-records';

const release = (releaseDate: string | null, status: ReleaseStatus = 'approved') => ({
  releaseDate,
  status,
});

// Half past midnight of the 10th at UTC+3.
const NOW = Date.parse('2026-03-09T21:30:00Z');

it('the nearest approved release after today at UTC+3, the first of its day', () => {
  // Its day is read as written, the 11th, so it ties with the last entry and wins by standing
  // earlier.
  const nearest = release('2026-03-11T21:00:00Z');
  const releases = [
    release(null),
    release('2026-03-10'),
    release('2026-03-11', 'published'),
    release('2026-04-01'),
    nearest,
    release('2026-03-11'),
  ];
  expect(findUpcomingRelease(releases, NOW)).toBe(nearest);
  // None of these three qualifies: no date, today's date, and a status other than approved.
  expect(findUpcomingRelease(releases.slice(0, 3), NOW)).toBeNull();
  // 31 minutes earlier it is 23:59 of the 9th at UTC+3, so the 10th is still ahead.
  expect(findUpcomingRelease([release('2026-03-10')], NOW - 31 * 60_000)).not.toBeNull();
});
