/*
 * Keeps a feed of notifications for each person and sends pushes to their devices. The feed lives
 * in a personal slice, while the owners of device tokens share one map in the state. notify joins
 * the two: it adds an entry to the feed, then delivers a push to the tokens registered to that
 * person. The endpoints read, mark and delete entries of the caller's own feed, and they change
 * the stored objects directly.
 */
import { randomUUID } from 'node:crypto';

import { paginate, success } from '@/server/core/answers';
import { del, type EndpointsOf, get, post, put } from '@/server/core/endpoint';
import type { Family } from '@/server/core/family';
import { Refusal } from '@/server/core/refusal';
import { createPersonalSlice, createSlice } from '@/server/core/slices';
import type { State } from '@/server/core/state';
import { seedNotifications, seedReleaseNews } from '@/server/notifications/seed-notifications';
import { type Person, requirePerson } from '@/server/people/person';
import { deliverPush, type Push } from '@/server/push-service/push-service';
import type * as Notifications from '@/shared/api/generated/endpoints/notifications/notifications';

/** The latest first. */
type Mailbox = { notifications: Notifications.AppNotification[] };

const getMailbox = createPersonalSlice<Mailbox>(() => ({ notifications: [] }), {
  artist: () => ({ notifications: seedNotifications() }),
  // A feed of 150 entries half an hour apart, numbered from 150 down to 1, so the oldest is 74.5
  // hours old.
  polus: () => ({ notifications: seedReleaseNews(150) }),
});

/** Whose pushes each device gets, by its token: those of whoever registered it last. */
const getDeviceOwners = createSlice(() => new Map<string, Person>());

/**
 * Returns the stored entry, not a copy: setting isRead on the result is all that marking it takes.
 */
function requireNotification(person: Person, id: string) {
  const notification = getMailbox(person).notifications.find((other) => other.id === id);
  if (!notification) throw new Refusal(404, 'Уведомление не найдено');
  return notification;
}

/** Whoever has answered a request has read what was written about it. */
export function readNotificationsAbout(person: Person, type: string, entityId: string): void {
  // Goes through the whole feed, since several entries may be about the same entity.
  for (const notification of getMailbox(person).notifications) {
    if (notification.type === type && notification.entityId === entityId)
      notification.isRead = true;
  }
}

const endpoints: EndpointsOf<typeof Notifications> = {
  notificationsRegisterDeviceToken: post('/notifications/device-token', ({ me, state, body }) => {
    getDeviceOwners(state).set(body.token, me);
  }),

  notificationsUnregisterDeviceToken: del('/notifications/device-token', ({ me, state, body }) => {
    const owners = getDeviceOwners(state);
    // Only the present owner may drop a token. If one person registers a device and another
    // registers it after them, a late call from the first leaves the second's registration in
    // place.
    if (owners.get(body.token) === me) owners.delete(body.token);
  }),

  notificationsGetNotifications: get('/notifications', ({ me, query }) => {
    // Only the exact string "true" narrows the list to unread entries; any other value, or none,
    // lists everything.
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
    // Compares objects rather than ids, so it relies on both getMailbox calls giving the same
    // entries. A seeded entry that stands in the feed twice is one object, and both places go at
    // once.
    mailbox.notifications = mailbox.notifications.filter((other) => other !== deleted);
  }),
};

type News = Pick<Notifications.AppNotification, 'type' | 'message' | 'entityId' | 'data'>;

export const notifications = {
  endpoints,
  control: {
    /** Something has happened: it stands in the person's feed and goes to all their devices. Yields the push. */
    notify: (state: State, email: string, news: News): Push => {
      const person = requirePerson(state, email);
      // Made ahead because both the feed entry and the push carry it, so the app can get from a
      // push to its notification. The push has a separate identifier of its own.
      const id = randomUUID();
      // Goes to the front to keep the latest first. The news is spread before the other fields, so
      // it can't override the id, the unread mark or the date.
      getMailbox(person).notifications.unshift({
        ...news,
        id,
        isRead: false,
        createdDate: new Date().toISOString(),
      });
      const { type, message, entityId, data } = news;
      // Every value in the push data is a string: a missing entityId becomes an empty one, and
      // missing data becomes the text "null".
      const push: Push = {
        identifier: randomUUID(),
        title: 'Dorudi',
        body: message,
        data: {
          type,
          notificationId: id,
          entityId: entityId ?? '',
          data: JSON.stringify(data ?? null),
        },
      };
      // Compares the person by identity, so the map must hold the same object that requirePerson
      // returns.
      const isTheirs = ([, owner]: [string, Person]) => owner === person;
      // With no device registered the list is empty; the entry still stands in the feed and the
      // push is still returned.
      const tokens = [...getDeviceOwners(state)].filter(isTheirs).map(([token]) => token);
      deliverPush(state, push, tokens);
      return push;
    },
  },
} satisfies Family;
