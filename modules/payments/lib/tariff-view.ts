/*
 * Turns a tariff into two display lists, labelled facts and names of open features. Both keep a
 * fixed order and drop entries that don't apply by mapping them to an empty array inside
 * `flatMap`.
 */
import type { UserTariff } from '@/shared/api/generated/endpoints/tariffs/tariffs';
import { formatCount } from '@/shared/lib/format-count';
import { pluralRu } from '@/shared/lib/plural-ru';

const UNLIMITED = -1;

type TariffFact = { label: string; value: string };

export function listTariffFacts(tariff: UserTariff): TariffFact[] {
  const { revenuePercentage, moderationSpeedDays: days } = tariff;
  // A limit of 0, null or undefined is falsy and gets no row; -1 is truthy, so it passes the same
  // test and shows as ∞.
  const limits: [label: string, limit: number | null | undefined][] = [
    ['Артистов', tariff.maxArtists],
    ['Релизов в месяц', tariff.maxReleasesPerMonth],
    ['Треков в релизе', tariff.maxTracksPerRelease],
  ];
  // `Number` drops trailing zeros of the share: '85.50' reads as 85.5%.
  return [
    { label: 'Доля дохода', value: `${Number(revenuePercentage)}%` },
    ...(days == null
      ? []
      : [{ label: 'Модерация', value: `${days} ${pluralRu(days, ['день', 'дня', 'дней'])}` }]),
    ...limits.flatMap(([label, limit]) =>
      limit ? { label, value: limit === UNLIMITED ? '∞' : formatCount(limit) } : [],
    ),
  ];
}

export function listTariffFeatures(tariff: UserTariff): string[] {
  // The two analytics entries exclude each other, so at most one of them is listed.
  const features: [isOpen: boolean, name: string][] = [
    [tariff.canAccessAnalytics, 'Доступ к аналитике'],
    [!tariff.canAccessAnalytics && tariff.canAccessTrackAnalytics, 'Аналитика по трекам'],
    [tariff.canUseCustomCopyright, 'Кастомные копирайты'],
    [tariff.canUseAdvancedFeatures, 'Расширенные функции'],
    [tariff.canPrioritizeModeration, 'Приоритетная модерация'],
  ];
  return features.flatMap(([isOpen, name]) => (isOpen ? name : []));
}
