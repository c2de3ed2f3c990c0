import { supportChatsQuery } from '@/modules/messenger/lib/support-queries';
import { useRefreshOnEvents } from '@/modules/messenger/lib/use-refresh-on-events';

export const useSupportRealtime = () => useRefreshOnEvents('support', supportChatsQuery.queryKey);
