/*
 * Asks for the unread count every 30 seconds and lets a screen have it fetched sooner by
 * invalidating its key.
 */
import { useQueryClient } from '@tanstack/react-query';

import { refreshUnreadCount } from '@/modules/notifications/lib/notifications-cache';
import { useNotificationsGetUnreadCount } from '@/shared/api/generated/endpoints/notifications/notifications';

const POLL_MS = 30000;

/** 0 while the number isn't known. */
export function useUnreadNotificationsCount(): number {
  // The default covers the time before the first answer, when data is undefined.
  const { data: count = 0 } = useNotificationsGetUnreadCount({
    query: { refetchInterval: POLL_MS, select: ({ data }) => data.count },
  });
  return count;
}

export function useRefreshUnreadCount(): () => Promise<void> {
  const client = useQueryClient();
  return () => refreshUnreadCount(client);
}
