import { useRefreshOnEvents } from '@/modules/messenger/lib/use-refresh-on-events';
import { getSupportGetUserChatsQueryKey } from '@/shared/api/generated/endpoints/support/support';

export const useSupportRealtime = () =>
  useRefreshOnEvents('support', getSupportGetUserChatsQueryKey());
