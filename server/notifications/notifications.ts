import { paginate, success } from '@/server/core/answers';
import { del, type EndpointsOf, get, post, put } from '@/server/core/endpoint';
import type { Family } from '@/server/core/family';
import { Refusal } from '@/server/core/refusal';
import { createPersonalSlice } from '@/server/core/slices';
import { seedNotifications, seedReleaseNews } from '@/server/notifications/seed-notifications';
import type { Person } from '@/server/people/person';
import type * as Notifications from '@/shared/api/generated/endpoints/notifications/notifications';

type Mailbox = {
  /** The latest first. */
  notifications: Notifications.AppNotification[];
  /** Device tokens to push to. */
  devices: string[];
};

const getMailbox = createPersonalSlice<Mailbox>(() => ({ notifications: [], devices: [] }), {
  artist: () => ({ notifications: seedNotifications() }),
  polus: () => ({ notifications: seedReleaseNews(150) }),
});

function requireNotification(person: Person, id: string) {
  const notification = getMailbox(person).notifications.find((other) => other.id === id);
  if (!notification) throw new Refusal(404, 'Уведомление не найдено');
  return notification;
}

/** Whoever has answered a request has read what was written about it. */
export function readNotificationsAbout(person: Person, type: string, entityId: string): void {
  for (const notification of getMailbox(person).notifications) {
    if (notification.type === type && notification.entityId === entityId)
      notification.isRead = true;
  }
}

const endpoints: EndpointsOf<typeof Notifications> = {
  notificationsRegisterDeviceToken: post('/notifications/device-token', ({ me, body }) => {
    const mailbox = getMailbox(me);
    mailbox.devices = [...new Set([...mailbox.devices, body.token])];
  }),

  notificationsUnregisterDeviceToken: del('/notifications/device-token', ({ me, body }) => {
    const mailbox = getMailbox(me);
    mailbox.devices = mailbox.devices.filter((token) => token !== body.token);
  }),

  notificationsGetNotifications: get('/notifications', ({ me, query }) => {
    const listed = getMailbox(me).notifications.filter(
      ({ isRead }) => !isRead || query.unread !== 'true',
    );
    return success(paginate('items', listed, query));
  }),

  notificationsGetUnreadCount: get('/notifications/unread-count', ({ me }) =>
    success({ count: getMailbox(me).notifications.filter(({ isRead }) => !isRead).length }),
  ),

  notificationsMarkAsRead: put('/notifications/{notificationId}/read', ({ me, path }) => {
    requireNotification(me, path.notificationId).isRead = true;
  }),

  notificationsMarkAllAsRead: put('/notifications/mark-all-read', ({ me }) => {
    for (const notification of getMailbox(me).notifications) notification.isRead = true;
  }),

  notificationsDeleteNotification: del('/notifications/{notificationId}', ({ me, path }) => {
    const deleted = requireNotification(me, path.notificationId);
    const mailbox = getMailbox(me);
    mailbox.notifications = mailbox.notifications.filter((other) => other !== deleted);
  }),
};

export const notifications = { endpoints } satisfies Family;
