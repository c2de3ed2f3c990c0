import type { TrackEntry } from '@/modules/release-editor/lib/track-form';

export type AuthorField = 'author' | 'composer';

const MAX_COUNT = 2;

/** The tracks above first, then those below, each from the nearest on. */
const getNearbyTrackIndexes = (index: number, count: number): number[] => {
  const indexes = Array.from({ length: count }, (_, position) => position);
  return [...indexes.slice(0, index).reverse(), ...indexes.slice(index + 1)];
};

/** Names that already stand in the release, for a credit that is still blank. */
export function findAuthorSuggestions(
  tracks: readonly Pick<TrackEntry, AuthorField>[],
  index: number,
  field: AuthorField,
): { source: string; name: string }[] {
  const track = tracks[index];
  const candidates = [
    field === 'author'
      ? { source: 'Как автор музыки', name: track?.composer }
      : { source: 'Как автор слов', name: track?.author },
    ...getNearbyTrackIndexes(index, tracks.length).map((other) => ({
      source: `Как в треке ${other + 1}`,
      name: tracks[other]?.[field],
    })),
  ];
  const sources = new Map<string, string>();
  for (const { source, name = '' } of candidates) {
    const text = name.trim();
    if (text && !sources.has(text)) sources.set(text, source);
  }
  return [...sources].slice(0, MAX_COUNT).map(([name, source]) => ({ source, name }));
}
