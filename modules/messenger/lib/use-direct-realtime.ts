import { directUnreadQuery } from '@/modules/messenger/lib/direct-queries';
import { useRefreshOnEvents } from '@/modules/messenger/lib/use-refresh-on-events';

export const useDirectRealtime = () => useRefreshOnEvents('direct', directUnreadQuery.queryKey);
