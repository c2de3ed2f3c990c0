import type {
  DistributionPlatform,
  PlatformGroup,
} from '@/shared/api/generated/endpoints/release/release-records';
import { pluralRu } from '@/shared/lib/plural-ru';

export const YANDEX_MUSIC_PLATFORM_ID = 22;
export const VK_MUSIC_PLATFORM_ID = 72;
const APPLE_MUSIC_PLATFORM_ID = 20;

export const APPLE_MUSIC_SLOW_REVIEW = 'Релизы с Apple Music проверяют дольше, до 3–4 недель';

export const PLATFORM_MODES = ['all', 'russian', 'foreign', 'manual'] as const;

export type PlatformMode = (typeof PLATFORM_MODES)[number];

export const PLATFORM_MODE_OPTIONS: readonly {
  value: PlatformMode;
  label: string;
  isRegional: boolean;
}[] = [
  { value: 'all', label: 'Все площадки', isRegional: false },
  { value: 'russian', label: 'Российские', isRegional: true },
  { value: 'foreign', label: 'Зарубежные', isRegional: true },
  { value: 'manual', label: 'Выбрать вручную', isRegional: false },
];

const isRegionalMode = (mode: PlatformMode): boolean => mode === 'russian' || mode === 'foreign';

export type PlatformScope = {
  /** The server's catalogue; empty while it isn't known. */
  groups: PlatformGroup[];
  /** Releases made by neural networks go to Russian platforms only. */
  isAiGenerated: boolean;
};

const listAllowedPlatforms = ({ groups, isAiGenerated }: PlatformScope): DistributionPlatform[] =>
  groups
    .flatMap(({ platforms }) => platforms)
    .filter(({ isRussian }) => isRussian || !isAiGenerated);

export const getPresetPlatformIds = (mode: PlatformMode, scope: PlatformScope): number[] =>
  listAllowedPlatforms(scope)
    .filter(({ isRussian }) => {
      if (mode === 'russian') return isRussian;
      return mode !== 'foreign' || !isRussian;
    })
    .map(({ id }) => id);

export function summarizePreset(mode: PlatformMode, scope: PlatformScope): string {
  const count = getPresetPlatformIds(mode, scope).length;
  const platforms = pluralRu(count, ['площадка', 'площадки', 'площадок']);
  if (mode === 'foreign') {
    const foreign = pluralRu(count, ['зарубежная', 'зарубежные', 'зарубежных']);
    return `${count} ${foreign} ${platforms}: Apple Music, Spotify, YouTube Music и другие.`;
  }
  if (mode === 'russian' || scope.isAiGenerated) {
    const russian = pluralRu(count, ['российская', 'российские', 'российских']);
    return `${count} ${russian} ${platforms}: Яндекс Музыка, VK Музыка, Звук и другие.`;
  }
  return `${count} ${platforms}: Яндекс Музыка, VK Музыка, Apple Music, Spotify и другие.`;
}

const UNKNOWN_REGION =
  'Список площадок сейчас не загрузился, поэтому выбор по странам не сохранить. Попробуйте ещё раз или выберите «Все площадки».';
const UNKNOWN_RUSSIAN_ONES =
  'Список площадок сейчас не загрузился, поэтому релиз с нейросетью не сохранить: он ушёл бы и на зарубежные. Попробуйте ещё раз чуть позже.';

/** Whether only the catalogue tells which platforms a choice stands for. */
export const isCatalogNeeded = ({ platformMode, isAiGenerated }: PlatformRule): boolean =>
  isAiGenerated || isRegionalMode(platformMode);

type PlatformRule = { platformMode: PlatformMode; isAiGenerated: boolean };

/**
 * Why a choice can't be sent while nobody knows which platforms it stands for: to the server an empty
 * list means every platform.
 */
export function explainUnknownPlatforms(
  choice: PlatformRule,
  platformIds: number[],
): string | null {
  if (platformIds.length > 0 || !isCatalogNeeded(choice)) return null;
  return choice.isAiGenerated ? UNKNOWN_RUSSIAN_ONES : UNKNOWN_REGION;
}

/** The way of choosing that a saved list of platforms stands for. */
export function findPlatformMode(platformIds: number[] | null, scope: PlatformScope): PlatformMode {
  if (!platformIds?.length) return 'all';
  const isSaved = (mode: PlatformMode) => {
    const presetIds = new Set(getPresetPlatformIds(mode, scope));
    return presetIds.size === platformIds.length && platformIds.every((id) => presetIds.has(id));
  };
  return (['all', 'russian', 'foreign'] as const).find(isSaved) ?? 'manual';
}

/** The platforms ticked by hand that the release may go to. */
export function keepAllowedPlatformIds(platformIds: number[], scope: PlatformScope): number[] {
  // An unknown catalogue forbids nothing: an empty list would mean every platform.
  if (!scope.isAiGenerated || scope.groups.length === 0) return [...platformIds];
  const allowedIds = new Set(listAllowedPlatforms(scope).map(({ id }) => id));
  return platformIds.filter((id) => allowedIds.has(id));
}

/** Whether a Russian platform gets the release. An empty list by hand means every platform. */
export function isShippedTo(
  platformId: number,
  { mode, manualIds }: { mode: PlatformMode; manualIds: number[] },
): boolean {
  if (mode === 'manual') return manualIds.length === 0 || manualIds.includes(platformId);
  return mode !== 'foreign';
}

export const shipsToAppleMusic = (platformIds: number[]): boolean =>
  platformIds.includes(APPLE_MUSIC_PLATFORM_ID);
