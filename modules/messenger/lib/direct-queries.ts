import { queryOptions, useQuery } from '@tanstack/react-query';

import { useCommunityAccess } from '@/modules/account/lib/use-community-access';
import {
  directGetUnreadCount,
  getDirectGetUnreadCountQueryKey,
} from '@/shared/api/generated/endpoints/direct/direct';

/** The number of unread direct messages. */
export const directUnreadQuery = queryOptions({
  queryKey: getDirectGetUnreadCountQueryKey(),
  queryFn: async ({ signal }) => (await directGetUnreadCount({ signal })).data.count,
});

/** Unread direct messages; 0 until they are known, and never asked for while the community is closed. */
export function useDirectUnreadCount(): number {
  const { isBlocked } = useCommunityAccess();
  const { data: count = 0 } = useQuery({ ...directUnreadQuery, enabled: !isBlocked });
  return isBlocked ? 0 : count;
}
