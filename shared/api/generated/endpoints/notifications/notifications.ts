/*
 * Declares the REST operations for notifications: registering a device for them, listing and
 * counting them, marking them as read and deleting them. The two reads declare their answers,
 * while the mutations declare none. After a mutation, neither the list nor the unread count is
 * part of its declared result, so callers have to refresh or adjust what they hold.
 */
import type { ApiEnvelope, PaginatedList } from '@/shared/api/envelope';
import { page, record } from '@/shared/api/promised-answer';
import { defineMutation, defineQuery, type } from '@/shared/api/rest-operation';

/**
 * `AppNotification.type` is a plain string, so the compiler does not report a member left out of a
 * `switch` over it. Keep a default branch there.
 */
export type NotificationType =
  | 'release_approved'
  | 'release_rejected'
  | 'release_status_changed'
  | 'release_artist_request'
  | 'ticket_updated'
  | 'direct_message'
  | 'forum_reply'
  | 'comment_reply'
  | 'post_commented'
  | 'post_liked'
  | 'mention'
  | 'smartlink_updated'
  | 'artist_new_release'
  | 'artist_new_post'
  | 'payment_received'
  | 'balance_update'
  | 'order_status_changed'
  | 'system_notice';

export type AppNotification = {
  id: string;
  /** A `NotificationType`, or one that this version of the app does not know yet. */
  type: string;
  message: string;
  isRead: boolean;
  createdDate: string;
  /** The object that the notification is about; what it names depends on the type. */
  entityId?: string;
  /**
   * Typed `unknown`, so it has to be narrowed before any field is read.
   */
  data?: unknown;
};

/**
 * Describes the whole envelope; the count query takes just its `data` part for the answer.
 */
export type UnreadCountResponse = ApiEnvelope<{ count: number }>;

/**
 * `'android'` is the only platform the type accepts, so another one needs a change here before a
 * caller can send it.
 */
export const {
  getUrl: getNotificationsRegisterDeviceTokenUrl,
  request: notificationsRegisterDeviceToken,
  getMutationKey: getNotificationsRegisterDeviceTokenMutationKey,
  getMutationOptions: getNotificationsRegisterDeviceTokenMutationOptions,
  useOperation: useNotificationsRegisterDeviceToken,
} = defineMutation('notificationsRegisterDeviceToken', 'POST', '/notifications/device-token', {
  body: type<{ token: string; platform: 'android' }>(),
});

/**
 * The token travels in the body, not in the path. The URL matches the pattern of
 * `/notifications/{notificationId}`, so `device-token` cannot serve as a notification id in the
 * delete call below.
 */
export const {
  getUrl: getNotificationsUnregisterDeviceTokenUrl,
  request: notificationsUnregisterDeviceToken,
  getMutationKey: getNotificationsUnregisterDeviceTokenMutationKey,
  getMutationOptions: getNotificationsUnregisterDeviceTokenMutationOptions,
  useOperation: useNotificationsUnregisterDeviceToken,
} = defineMutation('notificationsUnregisterDeviceToken', 'DELETE', '/notifications/device-token', {
  body: type<{ token: string }>(),
});

/**
 * `unread` can be `true` or absent, never `false`: leave it out to ask without that filter.
 */
export const {
  getUrl: getNotificationsGetNotificationsUrl,
  request: notificationsGetNotifications,
  getQueryKey: getNotificationsGetNotificationsQueryKey,
  getQueryOptions: getNotificationsGetNotificationsQueryOptions,
  useOperation: useNotificationsGetNotifications,
} = defineQuery('/notifications', {
  answer: page<PaginatedList<'items', AppNotification>>('items[].id'),
  params: type<{ unread?: true; page?: number; limit?: number }>(),
});

/**
 * `UnreadCountResponse['data']` is `{ count: number }`, so the path is `count` and not
 * `data.count`.
 */
export const {
  getUrl: getNotificationsGetUnreadCountUrl,
  request: notificationsGetUnreadCount,
  getQueryKey: getNotificationsGetUnreadCountQueryKey,
  getQueryOptions: getNotificationsGetUnreadCountQueryOptions,
  useOperation: useNotificationsGetUnreadCount,
} = defineQuery('/notifications/unread-count', {
  answer: record<UnreadCountResponse['data']>('count'),
});

/**
 * The id in the path is the whole input. There is no body and no declared way to mark a
 * notification unread again.
 */
export const {
  getUrl: getNotificationsMarkAsReadUrl,
  request: notificationsMarkAsRead,
  getMutationKey: getNotificationsMarkAsReadMutationKey,
  getMutationOptions: getNotificationsMarkAsReadMutationOptions,
  useOperation: useNotificationsMarkAsRead,
} = defineMutation('notificationsMarkAsRead', 'PUT', '/notifications/{notificationId}/read');

/**
 * Takes no id and no body, so the call cannot be limited to some of the notifications.
 */
export const {
  getUrl: getNotificationsMarkAllAsReadUrl,
  request: notificationsMarkAllAsRead,
  getMutationKey: getNotificationsMarkAllAsReadMutationKey,
  getMutationOptions: getNotificationsMarkAllAsReadMutationOptions,
  useOperation: useNotificationsMarkAllAsRead,
} = defineMutation('notificationsMarkAllAsRead', 'PUT', '/notifications/mark-all-read');

/**
 * Addresses a single notification; no call here deletes several at once.
 */
export const {
  getUrl: getNotificationsDeleteNotificationUrl,
  request: notificationsDeleteNotification,
  getMutationKey: getNotificationsDeleteNotificationMutationKey,
  getMutationOptions: getNotificationsDeleteNotificationMutationOptions,
  useOperation: useNotificationsDeleteNotification,
} = defineMutation('notificationsDeleteNotification', 'DELETE', '/notifications/{notificationId}');
