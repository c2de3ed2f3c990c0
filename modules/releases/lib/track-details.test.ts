/*
 * Checks the caption for a list of track lengths, with its plurals, its rounding and the cases
 * where it drops the minutes.
 */
import { describeTracks } from '@/modules/releases/lib/track-details';

// 200 seconds are 3.33 minutes and round to 3; 150 are 2.5 and round up to 3; 20 would round to 0
// and are lifted to 1. A single null removes the minutes but keeps the count.
it.each([
  [[], undefined],
  [[200], '1 трек, 3 мин'],
  [[60, 60, 30], '3 трека, 3 мин'],
  [[10, 10], '2 трека, 1 мин'],
  [[60, null, 60, 60, 60], '5 треков'],
])('tracks of %j seconds: %j', (durations, caption) => {
  expect(describeTracks(durations.map((durationSeconds) => ({ durationSeconds })))).toBe(caption);
});
