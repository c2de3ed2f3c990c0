import * as Notifications from 'expo-notifications';

import {
  getThreadKey,
  readPushMessage,
  readSystemTag,
  type ThreadKey,
} from '@/modules/push/lib/push-message';

/** The phone needs a moment to show what has arrived, and lists it no sooner. */
const PRESENTING_MS = 1000;

/** The latest notification of each conversation that arrived while the app was in front. */
const latestIds = new Map<ThreadKey, string>();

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
  if (threadKey === null) return;
  const id = newest.request.identifier;
  const previousId = latestIds.get(threadKey);
  latestIds.set(threadKey, id);
  await dismissThreadNotifications(threadKey, id);
  if (previousId === undefined || previousId === id) return;
  await new Promise((resolve) => setTimeout(resolve, PRESENTING_MS));
  await Notifications.dismissNotificationAsync(previousId);
}
