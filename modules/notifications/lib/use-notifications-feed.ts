/*
 * Loads the notifications page by page, 20 at a time, either all of them or the unread ones.
 */
import {
  getNotificationsGetNotificationsQueryKey,
  notificationsGetNotifications,
} from '@/shared/api/generated/endpoints/notifications/notifications';
import { usePagedList } from '@/shared/api/use-paged-list';
import { joinCopies } from '@/shared/lib/join-copies';

const PAGE_SIZE = 20;

export type NotificationFilter = 'all' | 'unread';

const FILTER_PARAMS: Record<NotificationFilter, { unread?: true }> = {
  all: {},
  unread: { unread: true },
};

export function useNotificationsFeed(filter: NotificationFilter) {
  const params = FILTER_PARAMS[filter];
  // The filter's params go into both the key and the request, so the two filters keep separate
  // pages.
  return usePagedList({
    queryKey: [...getNotificationsGetNotificationsQueryKey(params), 'feed'],
    list: 'items',
    pageSize: PAGE_SIZE,
    loadPage: ({ page, limit, signal }) =>
      notificationsGetNotifications({ ...params, page, limit }, { signal }),
    // Flattened before joining, so copies that stand on different pages meet in one list.
    select: (pages) => joinCopies(pages.flatMap(({ items }) => items)),
  });
}
