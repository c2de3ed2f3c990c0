import { useMutation, useQueryClient } from '@tanstack/react-query';

import {
  getPromoOverviewQueryKey,
  type PitchingRequest,
  promoSubmitPitching,
  usePromoOverview as usePromoOverviewEnvelope,
} from '@/shared/api/generated/endpoints/promo/promo';
import { useTariffsGetMyEntitlements } from '@/shared/api/generated/endpoints/tariffs/tariffs';

const ACCESS_FRESH_MS = 300_000;

/** Whether the tariff opens the promo section. */
export const usePromoAccess = () =>
  useTariffsGetMyEntitlements({
    query: { staleTime: ACCESS_FRESH_MS, select: ({ canAccessPromo }) => canAccessPromo },
  });

export const usePromoOverview = () =>
  usePromoOverviewEnvelope({ query: { select: ({ data }) => data } });

/** Succeeds once every overview on screen shows the release as sent. */
export function useSubmitPitching() {
  const queryClient = useQueryClient();

  return useMutation({
    mutationFn: (request: PitchingRequest) => promoSubmitPitching(request),
    onSuccess: () => queryClient.invalidateQueries({ queryKey: getPromoOverviewQueryKey() }),
  });
}
