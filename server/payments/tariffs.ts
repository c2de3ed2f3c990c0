/*
 * Keeps the tariff of each person and answers two requests about it. The slice holds a small
 * record per person, setTariff replaces the tariff inside that record, and both endpoints read it
 * back through getTariff. Somebody without a seed starts with null, which stands for no tariff.
 */
import { type EndpointsOf, get } from '@/server/core/endpoint';
import { createPersonalSlice } from '@/server/core/slices';
import { PROFESSIONAL_TARIFF, STARTER_TARIFF, TRIAL_TARIFF } from '@/server/payments/seed-tariffs';
import type { Person } from '@/server/people/person';
import type * as Tariffs from '@/shared/api/generated/endpoints/tariffs/tariffs';

const getSubscription = createPersonalSlice<{ tariff: Tariffs.UserTariff | null }>(
  () => ({ tariff: null }),
  {
    artist: () => ({ tariff: PROFESSIONAL_TARIFF }),
    polus: () => ({ tariff: PROFESSIONAL_TARIFF }),
    sonya: () => ({ tariff: STARTER_TARIFF }),
    tim: () => ({ tariff: TRIAL_TARIFF }),
  },
);

export const getTariff = (person: Person) => getSubscription(person).tariff;

export function setTariff(person: Person, tariff: Tariffs.UserTariff | null): void {
  getSubscription(person).tariff = tariff;
}

export const tariffs: EndpointsOf<typeof Tariffs> = {
  tariffsGetMyTariff: get('/tariffs/my-tariff', ({ me }) => getTariff(me)),

  tariffsGetMyEntitlements: get('/tariffs/my-entitlements', ({ me }) => {
    // Null is a valid value here: with it all three entitlements fall back to false.
    const tariff = getTariff(me);
    return {
      canAccessFullAnalytics: tariff?.canAccessAnalytics ?? false,
      canAccessTrackAnalytics: tariff?.canAccessTrackAnalytics ?? false,
      canAccessPromo: tariff?.canUseAdvancedFeatures ?? false,
    };
  }),
};
