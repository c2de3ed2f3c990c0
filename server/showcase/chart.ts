import type { State } from '@/server/core/state';
import { listAllReleases } from '@/server/releases/catalogue';
import type { ChartTrack } from '@/shared/api/generated/endpoints/showcase/showcase';

/** How often the most played tracks were heard. */
const STREAMS = new Map([
  ['track-night-train', 1284300],
  ['track-storm-front', 987410],
  ['track-first-light', 845020],
  ['track-paper-boats', 612700],
  ['track-last-metro', 498115],
  ['track-warm-snow', 377640],
  ['track-no-signal', 254300],
  ['track-rooftops', 198020],
  ['track-label-27-1', 141760],
  ['track-label-80-1', 96385],
  ['track-label-133-1', 58214],
  ['track-label-186-1', 21930],
  ['track-label-239-1', 7412],
]);

/** What the service's listeners play most. */
export const listChart = (state: State): ChartTrack[] =>
  listAllReleases(state)
    .flatMap(({ tracks, mainArtist, imageKey }) =>
      tracks.map(({ id, name }) => ({
        id,
        name,
        mainArtist,
        imageKey,
        totalStreams: STREAMS.get(id) ?? 0,
      })),
    )
    .filter(({ totalStreams }) => totalStreams > 0)
    .sort((one, other) => other.totalStreams - one.totalStreams);
