/*
 * Checks that marking the same notification read twice takes one, not two, off the cached unread
 * count.
 */
import { QueryClient } from '@tanstack/react-query';

import { markNotificationRead } from '@/modules/notifications/lib/notifications-cache';
import {
  getNotificationsGetNotificationsQueryKey,
  getNotificationsGetUnreadCountQueryKey,
} from '@/shared/api/generated/endpoints/notifications/notifications';

test('a notification that is read in two ways at once lowers the count once', () => {
  const client = new QueryClient();
  const countKey = getNotificationsGetUnreadCountQueryKey();
  const items = [{ id: 'request', isRead: false }];
  client.setQueryData([...getNotificationsGetNotificationsQueryKey({}), 'feed'], {
    pages: [{ data: { items, pagination: { page: 1, pages: 1 } } }],
    pageParams: [1],
  });
  client.setQueryData(countKey, { data: { count: 9 } });

  markNotificationRead(client, 'request');
  markNotificationRead(client, 'request');

  // The first call finds the item unread and takes 9 to 8. The second finds it read already and
  // only invalidates the count, which leaves the cached 8 in place.
  expect(client.getQueryData(countKey)).toMatchObject({ data: { count: 8 } });
  client.clear();
});
