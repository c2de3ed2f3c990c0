import type * as Notifications from 'expo-notifications';

/**
 * The browser's `expo-notifications`. No push service reaches a web page of ours: the permission
 * can't be asked for, there is no device token, and nothing ever arrives.
 */
const REFUSED = {
  status: 'denied',
  granted: false,
  canAskAgain: false,
  expires: 'never',
} as Notifications.NotificationPermissionsStatus;

const SILENT_SUBSCRIPTION = { remove: () => {} };

export const DEFAULT_ACTION_IDENTIFIER: typeof Notifications.DEFAULT_ACTION_IDENTIFIER =
  'expo.modules.notifications.actions.DEFAULT';

export const AndroidImportance = { LOW: 4, DEFAULT: 5, HIGH: 6 };

export const getPermissionsAsync: typeof Notifications.getPermissionsAsync = async () => REFUSED;

export const requestPermissionsAsync: typeof Notifications.requestPermissionsAsync = async () =>
  REFUSED;

export const getDevicePushTokenAsync: typeof Notifications.getDevicePushTokenAsync = async () => {
  throw new Error('The browser has no push service');
};

export const unregisterForNotificationsAsync: typeof Notifications.unregisterForNotificationsAsync =
  async () => {};

export const setNotificationHandler: typeof Notifications.setNotificationHandler = () => {};

export const setNotificationChannelAsync: typeof Notifications.setNotificationChannelAsync =
  async () => null;

export const getPresentedNotificationsAsync: typeof Notifications.getPresentedNotificationsAsync =
  async () => [];

export const dismissNotificationAsync: typeof Notifications.dismissNotificationAsync =
  async () => {};

export const dismissAllNotificationsAsync: typeof Notifications.dismissAllNotificationsAsync =
  async () => {};

export const addPushTokenListener: typeof Notifications.addPushTokenListener = () =>
  SILENT_SUBSCRIPTION;

export const addNotificationReceivedListener: typeof Notifications.addNotificationReceivedListener =
  () => SILENT_SUBSCRIPTION;

export const useLastNotificationResponse: typeof Notifications.useLastNotificationResponse = () =>
  null;

export const clearLastNotificationResponse: typeof Notifications.clearLastNotificationResponse =
  () => {};
