import { useGenres } from '@/modules/releases/lib/genre-name';
import { useReleaseGetPlatforms } from '@/shared/api/generated/endpoints/release/release';
import type {
  Genre,
  PlatformGroup,
} from '@/shared/api/generated/endpoints/release/release-records';
import { useTariffsGetMyTariff } from '@/shared/api/generated/endpoints/tariffs/tariffs';

const PLATFORMS_FRESH_MS = 3600000;
const TARIFF_FRESH_MS = 300000;

/** What every release needs to be edited, whatever its own state. */
export type EditorCatalogs = {
  genres: Genre[];
  /** Empty until they are loaded, and when they can't be. */
  platformGroups: PlatformGroup[];
  isPlatformCatalogPending: boolean;
  isPlatformCatalogFailed: boolean;
  /** The tariff allows a label of one's own. */
  canUseCustomCopyright: boolean;
  isGenresPending: boolean;
  genresError: Error | null;
  retryGenres: () => void;
};

export function useEditorCatalogs(): EditorCatalogs {
  const genres = useGenres();
  const platforms = useReleaseGetPlatforms({
    query: { select: ({ data }) => data, staleTime: PLATFORMS_FRESH_MS, retry: 1 },
  });
  const { data: tariff } = useTariffsGetMyTariff({ query: { staleTime: TARIFF_FRESH_MS } });

  return {
    genres: genres.data ?? [],
    platformGroups: platforms.data ?? [],
    isPlatformCatalogPending: platforms.isPending,
    isPlatformCatalogFailed: platforms.isLoadingError,
    canUseCustomCopyright: tariff?.canUseCustomCopyright ?? false,
    isGenresPending: genres.isPending,
    genresError: genres.data ? null : genres.error,
    retryGenres: () => void genres.refetch(),
  };
}
