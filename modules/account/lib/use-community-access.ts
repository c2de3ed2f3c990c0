import { useUserGetProfile } from '@/shared/api/generated/endpoints/user/user';

/**
 * Whether the community is closed or open to the member; neither is known before the profile is.
 * Hide by `isBlocked`, fetch community data by `isOpen`.
 */
export type CommunityAccess = { isBlocked: boolean; isOpen: boolean };

export function useCommunityAccess(): CommunityAccess {
  const { data: isBlocked } = useUserGetProfile({
    query: { select: ({ data }) => (data.blockedFeatures ?? []).includes('community') },
  });
  return { isBlocked: isBlocked === true, isOpen: isBlocked === false };
}
