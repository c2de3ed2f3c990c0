import {
  type AppNotification,
  getNotificationsGetNotificationsQueryKey,
  notificationsGetNotifications,
} from '@/shared/api/generated/endpoints/notifications/notifications';
import { usePagedList } from '@/shared/api/use-paged-list';

const PAGE_SIZE = 20;

export type NotificationFilter = 'all' | 'unread';

const FILTER_PARAMS: Record<NotificationFilter, { unread?: true }> = {
  all: {},
  unread: { unread: true },
};

/** One that slid onto a later page while the user was paging keeps its place, with its newer content. */
const mergeCopies = (notifications: AppNotification[]): AppNotification[] => [
  ...new Map(notifications.map((notification) => [notification.id, notification])).values(),
];

export function useNotificationsFeed(filter: NotificationFilter) {
  const params = FILTER_PARAMS[filter];
  return usePagedList({
    queryKey: [...getNotificationsGetNotificationsQueryKey(params), 'feed'],
    list: 'items',
    pageSize: PAGE_SIZE,
    loadPage: ({ page, limit, signal }) =>
      notificationsGetNotifications({ ...params, page, limit }, { signal }),
    select: (pages) => mergeCopies(pages.flatMap(({ items }) => items)),
  });
}
