/*
 * Joins three queries, profile, tariff and balance, into one flat object whose parts fill in
 * separately as each query answers.
 */
import { useAccountProfile } from '@/modules/account/lib/account-profile';
import { useBalanceGetBalance } from '@/shared/api/generated/endpoints/balance/balance';
import { useTariffsGetMyTariff } from '@/shared/api/generated/endpoints/tariffs/tariffs';

/** Who is signed in, on which tariff, with how much money; null for whatever isn't known. */
export function useAccountSummary() {
  const { data: profile } = useAccountProfile();
  const { data: tariff, isPending: isTariffLoading } = useTariffsGetMyTariff();
  // The default replaces undefined alone, so a balance of 0 stays 0.
  const { data: availableBalance = null } = useBalanceGetBalance({
    query: { select: ({ data }) => data.balance.available },
  });

  // The slug passes only when the profile is public; an empty slug turns into null as well.
  return {
    pseudonym: profile?.pseudonym ?? null,
    email: profile?.email ?? null,
    avatar: profile?.avatar ?? null,
    publicSlug: (profile?.isPublicProfile && profile.publicSlug) || null,
    tariffName: tariff?.name ?? null,
    isTariffLoading,
    availableBalance,
  };
}
