import { useRefreshOnEvents } from '@/modules/messenger/lib/use-refresh-on-events';
import { getDirectGetUnreadCountQueryKey } from '@/shared/api/generated/endpoints/direct/direct';

export const useDirectRealtime = () =>
  useRefreshOnEvents('direct', getDirectGetUnreadCountQueryKey());
