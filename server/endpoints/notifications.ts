/*
 * Keeps the caller's device tokens and their notifications, which can be listed, counted, marked
 * as read and deleted. Everything works on the arrays of the caller's own account, so an id from
 * another account is simply not found.
 */
import { paginate, success } from '@/server/core/answers';
import { del, type EndpointsOf, get, post, put } from '@/server/core/endpoint';
import { Refusal } from '@/server/core/refusal';
import type { Account } from '@/server/state/account';
import type * as Notifications from '@/shared/api/generated/endpoints/notifications/notifications';

/**
 * Returns the stored object rather than a copy: marking as read changes it in place, and deletion
 * finds it again by identity.
 */
function requireNotification(account: Account, id: string) {
  const notification = account.notifications.find((other) => other.id === id);
  if (!notification) throw new Refusal(404, 'Уведомление не найдено');
  return notification;
}

export const notifications: EndpointsOf<typeof Notifications> = {
  notificationsRegisterDeviceToken: post('/notifications/device-token', ({ account, body }) => {
    // The Set drops repeats, so registering the same token twice leaves one entry, in its first
    // place.
    account.devices = [...new Set([...account.devices, body.token])];
  }),

  notificationsUnregisterDeviceToken: del('/notifications/device-token', ({ account, body }) => {
    // A token that was not registered changes nothing and raises no error.
    account.devices = account.devices.filter((token) => token !== body.token);
  }),

  notificationsGetNotifications: get('/notifications', ({ account, query }) => {
    // Only the exact text 'true' hides the read ones; with unread absent or 'false' the full list
    // is paged.
    const listed = account.notifications.filter(({ isRead }) => !isRead || query.unread !== 'true');
    return success(paginate('items', listed, query));
  }),

  notificationsGetUnreadCount: get('/notifications/unread-count', ({ account }) =>
    success({ count: account.notifications.filter(({ isRead }) => !isRead).length }),
  ),

  notificationsMarkAsRead: put('/notifications/{notificationId}/read', ({ account, path }) => {
    requireNotification(account, path.notificationId).isRead = true;
  }),

  notificationsMarkAllAsRead: put('/notifications/mark-all-read', ({ account }) => {
    for (const notification of account.notifications) notification.isRead = true;
  }),

  notificationsDeleteNotification: del('/notifications/{notificationId}', ({ account, path }) => {
    const deleted = requireNotification(account, path.notificationId);
    account.notifications = account.notifications.filter((other) => other !== deleted);
  }),
};
