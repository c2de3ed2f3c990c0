/*
 * Pairs each notification operation with its request line. Removing a device token is a `DELETE`
 * that carries a body, so its case has `data` where the other `DELETE` has none. The boolean
 * `unread: true` is written as `unread=true` in the query.
 */
import type { OperationCase } from '@/shared/api/generated/endpoints/operation-case';

export const cases: OperationCase[] = [
  {
    name: 'notificationsRegisterDeviceToken',
    sends: 'POST /notifications/device-token',
    data: { token: 'text', platform: 'android' },
  },
  {
    name: 'notificationsUnregisterDeviceToken',
    sends: 'DELETE /notifications/device-token',
    data: { token: 'text' },
  },
  {
    name: 'notificationsGetNotifications',
    sends: 'GET /notifications?unread=true&page=1&limit=20',
    params: { unread: true, page: 1, limit: 20 },
  },
  { name: 'notificationsGetUnreadCount', sends: 'GET /notifications/unread-count' },
  { name: 'notificationsMarkAsRead', sends: 'PUT /notifications/{notificationId}/read' },
  { name: 'notificationsMarkAllAsRead', sends: 'PUT /notifications/mark-all-read' },
  { name: 'notificationsDeleteNotification', sends: 'DELETE /notifications/{notificationId}' },
];
