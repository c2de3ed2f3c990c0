/*
 * Asking for a device token opens an event stream for it, and each push that arrives there goes to
 * the received listeners, then to the handler, and at last to the tray if permission and handler
 * agree. A tap on a card comes back as the last response, which is stored and announced to the
 * components that watch it. Permission, token and response live in storage and so survive a
 * reload, while listeners, handler and stream belong to the running page.
 */
import type * as Notifications from 'expo-notifications';
import { useSyncExternalStore } from 'react';

import {
  dismissFromTray,
  emptyTray,
  getPresented,
  openTray,
  presentInTray,
} from '@/platform/notification-tray';
import { deleteItemAsync, getItem, setItem } from '@/platform/secure-store';
import type { Push } from '@/server/push-service/push-service';
import { ENV } from '@/shared/config/env';

type Response = Notifications.NotificationResponse;

/**
 * The browser's `expo-notifications`: the local service delivers, a tray over the page presents.
 * They are blocked until `localStorage['notifications.permission']` is "askable" at the start.
 */
const PERMISSION_KEY = 'notifications.permission';
const TOKEN_KEY = 'notifications.token';
/** The last tap, also of the one that started the app. */
const RESPONSE_KEY = 'notifications.response';

export const DEFAULT_ACTION_IDENTIFIER: typeof Notifications.DEFAULT_ACTION_IDENTIFIER =
  'expo.modules.notifications.actions.DEFAULT';

export const AndroidImportance = { LOW: 4, DEFAULT: 5, HIGH: 6 };

let lastResponse: Response | null = JSON.parse(getItem(RESPONSE_KEY) ?? 'null');
const responseListeners = new Set<() => void>();
const receivedListeners = new Set<(notification: Notifications.Notification) => void>();
let handler: Notifications.NotificationHandler | null = null;
let stream: EventSource | undefined;

/**
 * The variable is set before the listeners run, because they make React read it again at once. A
 * null also removes the stored copy, so a cleared tap doesn't return after a reload.
 */
function setLastResponse(response: Response | null): void {
  lastResponse = response;
  if (response) setItem(RESPONSE_KEY, JSON.stringify(response));
  else void deleteItemAsync(RESPONSE_KEY);
  for (const listener of responseListeners) listener();
}

/**
 * Reading a granted permission also opens the tray, which is harmless to repeat. With nothing
 * stored the answer is denied, and asking is not possible.
 */
function readPermission(): Notifications.NotificationPermissionsStatus {
  const permission = getItem(PERMISSION_KEY);
  const granted = permission === 'granted';
  if (granted) {
    openTray((notification) =>
      setLastResponse({ actionIdentifier: DEFAULT_ACTION_IDENTIFIER, notification }),
    );
  }
  return {
    status: granted ? 'granted' : 'denied',
    granted,
    canAskAgain: permission === 'askable',
    expires: 'never',
  } as Notifications.NotificationPermissionsStatus;
}

export const getPermissionsAsync: typeof Notifications.getPermissionsAsync = async () =>
  readPermission();

export const requestPermissionsAsync: typeof Notifications.requestPermissionsAsync = async () => {
  // The answer replaces "askable", so the question is put once. The second reading below opens the
  // tray right after consent.
  if (readPermission().canAskAgain) {
    const isAllowed = window.confirm('Разрешить приложению отправлять вам уведомления?');
    setItem(PERMISSION_KEY, isAllowed ? 'granted' : 'denied');
  }
  return readPermission();
};

/**
 * Received listeners hear of the push even without permission. With no handler set, behavior is
 * undefined and nothing is shown. The permission is read after the handler has answered, which
 * also makes sure that the tray is open before the card is added.
 */
async function receive({ identifier, ...content }: Push): Promise<void> {
  const notification = {
    date: Date.now(),
    request: { identifier, content, trigger: null },
  } as unknown as Notifications.Notification;
  for (const listener of receivedListeners) listener(notification);
  const behavior = await handler?.handleNotification(notification);
  if (readPermission().granted && behavior?.shouldShowList) presentInTray(notification);
}

/** Listens for pushes to that device, and ends once it is heard. */
const listen = (token: string) =>
  new Promise<void>((resolve, reject) => {
    // Only one stream stays open; otherwise a repeated request would deliver each push twice.
    stream?.close();
    stream = new EventSource(`${ENV.cabinetUrl}/push-service/${token}`);
    // Fails the request only before the service has answered; once the promise has settled, a
    // later error has no effect on it.
    stream.onerror = reject;
    stream.onmessage = ({ data }) => {
      const message: Push | { type: string } = JSON.parse(data);
      // A message without an identifier is no push but the sign that the stream works, and it lets
      // the token be returned.
      if ('identifier' in message) void receive(message);
      else resolve();
    };
  });

export const getDevicePushTokenAsync: typeof Notifications.getDevicePushTokenAsync = async () => {
  const token = getItem(TOKEN_KEY) ?? crypto.randomUUID();
  // Stored before listening, so a failed attempt keeps the same token for the next one.
  setItem(TOKEN_KEY, token);
  await listen(token);
  return { type: 'android', data: token };
};

/**
 * Once the token is deleted, the next request for one makes a new token.
 */
export const unregisterForNotificationsAsync: typeof Notifications.unregisterForNotificationsAsync =
  async () => {
    stream?.close();
    await deleteItemAsync(TOKEN_KEY);
  };

/** The token of a browser never changes by itself. */
export const addPushTokenListener: typeof Notifications.addPushTokenListener = () => ({
  remove: () => {},
});

export const setNotificationHandler: typeof Notifications.setNotificationHandler = (next) => {
  handler = next;
};

export const setNotificationChannelAsync: typeof Notifications.setNotificationChannelAsync =
  async () => null;

export const getPresentedNotificationsAsync: typeof Notifications.getPresentedNotificationsAsync =
  async () => getPresented();

export const dismissNotificationAsync: typeof Notifications.dismissNotificationAsync = async (
  identifier,
) => dismissFromTray(identifier);

export const dismissAllNotificationsAsync: typeof Notifications.dismissAllNotificationsAsync =
  async () => emptyTray();

/**
 * A set holds a listener once: adding the same function twice calls it once, and either remove
 * ends it.
 */
export const addNotificationReceivedListener: typeof Notifications.addNotificationReceivedListener =
  (listener) => {
    receivedListeners.add(listener);
    return { remove: () => receivedListeners.delete(listener) };
  };

function watchLastResponse(listener: () => void): () => void {
  responseListeners.add(listener);
  return () => responseListeners.delete(listener);
}

/**
 * The snapshot must be the same object until the response changes. Parsing the stored text here
 * would give a new object each time and make React render without end.
 */
export const useLastNotificationResponse: typeof Notifications.useLastNotificationResponse = () =>
  useSyncExternalStore(watchLastResponse, () => lastResponse);

export const clearLastNotificationResponse: typeof Notifications.clearLastNotificationResponse =
  () => setLastResponse(null);
