/*
 * Answers with the caller's tariff and with access flags read from it, both without the success
 * envelope. An account without a tariff gets false for each flag.
 */
import { type EndpointsOf, get } from '@/server/core/endpoint';
import type * as Tariffs from '@/shared/api/generated/endpoints/tariffs/tariffs';

export const tariffs: EndpointsOf<typeof Tariffs> = {
  tariffsGetMyTariff: get('/tariffs/my-tariff', ({ account }) => account.tariff),

  tariffsGetMyEntitlements: get('/tariffs/my-entitlements', ({ account: { tariff } }) => ({
    canAccessFullAnalytics: tariff?.canAccessAnalytics ?? false,
    canAccessTrackAnalytics: tariff?.canAccessTrackAnalytics ?? false,
    canAccessPromo: tariff?.canUseAdvancedFeatures ?? false,
  })),
};
