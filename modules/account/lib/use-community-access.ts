import { useUserGetProfile } from '@/shared/api/generated/endpoints/user/user';

/**
 * Whether the community is closed or open to the member; neither is known before the profile is.
 * Hide by `isBlocked`, fetch community data by `isOpen`; `isUnclear` says that waiting is in vain.
 */
export type CommunityAccess = { isBlocked: boolean; isOpen: boolean; isUnclear: boolean };

export function useCommunityAccess(): CommunityAccess {
  const { data: isBlocked, isLoadingError } = useUserGetProfile({
    query: { select: ({ data }) => (data.blockedFeatures ?? []).includes('community') },
  });
  return { isBlocked: isBlocked === true, isOpen: isBlocked === false, isUnclear: isLoadingError };
}
