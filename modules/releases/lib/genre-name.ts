import { useReleaseGetNewGenres } from '@/shared/api/generated/endpoints/release/release';

/** The catalogue of genres, which doesn't change while the app runs. */
export const useGenres = () =>
  useReleaseGetNewGenres({
    query: { select: ({ data }) => data, staleTime: Infinity, gcTime: Infinity },
  });

/** The genre with its subgenre; null until the catalogue is there, and for a genre it doesn't know. */
export function useGenreName(genreId: number | null, subGenreId: number | null): string | null {
  const { data: genres } = useGenres();
  const genre = genres?.find(({ id }) => id === genreId);
  if (!genre) return null;
  const subgenre = genre.subgenres?.find(({ id }) => id === subGenreId);
  return subgenre ? `${genre.name} — ${subgenre.name}` : genre.name;
}
