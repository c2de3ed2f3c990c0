import * as Notifications from 'expo-notifications';

import {
  getThreadKey,
  readPushMessage,
  readSystemTag,
  type ThreadKey,
} from '@/modules/push/lib/push-message';

export function readThreadKey({ request }: Notifications.Notification): ThreadKey | null {
  const message = readPushMessage(request.content.data);
  return message ? getThreadKey(message.link) : readSystemTag(request.identifier);
}

/** Takes a conversation's notifications out of the tray, but for the spared one. */
export async function dismissThreadNotifications(
  threadKey: ThreadKey,
  sparedId?: string,
): Promise<void> {
  const presented = await Notifications.getPresentedNotificationsAsync();
  await Promise.all(
    presented
      .filter((notification) => readThreadKey(notification) === threadKey)
      .map(({ request }) => request.identifier)
      .filter((id) => id !== sparedId)
      .map((id) => Notifications.dismissNotificationAsync(id)),
  );
}

/** Leaves only the newest notification of a conversation in the tray. */
export async function collapseThread(newest: Notifications.Notification): Promise<void> {
  const threadKey = readThreadKey(newest);
  if (threadKey !== null) await dismissThreadNotifications(threadKey, newest.request.identifier);
}
