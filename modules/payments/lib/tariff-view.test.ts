/*
 * Checks which facts and features of a tariff are listed, and in what order, by changing single
 * fields of one sample tariff.
 */
import { listTariffFacts, listTariffFeatures } from '@/modules/payments/lib/tariff-view';
import type { UserTariff } from '@/shared/api/generated/endpoints/tariffs/tariffs';

const TARIFF: UserTariff = {
  name: 'Старт',
  description: null,
  revenuePercentage: '85.50',
  moderationSpeedDays: 11,
  maxArtists: -1,
  maxReleasesPerMonth: 0,
  maxTracksPerRelease: 1000,
  canAccessAnalytics: true,
  canAccessTrackAnalytics: true,
  canUseCustomCopyright: false,
  canUseAdvancedFeatures: false,
  canPrioritizeModeration: true,
};

// The sample covers each kind of limit: -1 shows as ∞, 0 drops the monthly releases, and 1000 is
// grouped with a no-break space.
it('limits that are not stated are left out', () => {
  const facts = listTariffFacts(TARIFF).map(({ label, value }) => `${label}: ${value}`);
  expect(facts).toEqual([
    'Доля дохода: 85.5%',
    'Модерация: 11 дней',
    'Артистов: ∞',
    'Треков в релизе: 1\u00A0000',
  ]);
  // Without the days, one of the four facts goes.
  expect(listTariffFacts({ ...TARIFF, moderationSpeedDays: null })).toHaveLength(3);
});

it('the wider access to analytics hides the narrower one', () => {
  expect(listTariffFeatures(TARIFF)).toEqual(['Доступ к аналитике', 'Приоритетная модерация']);
  expect(listTariffFeatures({ ...TARIFF, canAccessAnalytics: false })).toContain(
    'Аналитика по трекам',
  );
});
