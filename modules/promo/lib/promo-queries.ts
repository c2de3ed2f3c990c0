/*
 * Query hooks for the promo section that pass on the selected part of a response.
 */
import { usePromoOverview as usePromoOverviewEnvelope } from '@/shared/api/generated/endpoints/promo/promo';
import { useTariffsGetMyEntitlements } from '@/shared/api/generated/endpoints/tariffs/tariffs';

/**
 * Five minutes, during which a newly mounted screen takes the cached answer without asking again.
 */
const ACCESS_FRESH_MS = 300_000;

/** Whether the tariff opens the promo section. */
export const usePromoAccess = () =>
  useTariffsGetMyEntitlements({
    query: { staleTime: ACCESS_FRESH_MS, select: ({ canAccessPromo }) => canAccessPromo },
  });

export const usePromoOverview = () =>
  usePromoOverviewEnvelope({ query: { select: ({ data }) => data } });
