import { useCommunityAccess } from '@/modules/account/lib/use-community-access';
import { useDirectGetUnreadCount } from '@/shared/api/generated/endpoints/direct/direct';

/** Unread direct messages; 0 until they are known, and never asked for while the community is closed. */
export function useDirectUnreadCount(): number {
  const { isBlocked } = useCommunityAccess();
  const { data: count = 0 } = useDirectGetUnreadCount({
    query: { enabled: !isBlocked, select: ({ data }) => data.count },
  });
  return isBlocked ? 0 : count;
}
