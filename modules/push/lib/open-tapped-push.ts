import type { QueryClient } from '@tanstack/react-query';
import type { Notification } from 'expo-notifications';
import { Linking } from 'react-native';

import { getNotificationTarget } from '@/modules/notifications/lib/notification-target';
import { refreshNotifications } from '@/modules/notifications/lib/refresh-notifications';
import { refreshSubject } from '@/modules/notifications/lib/refresh-subject';
import { toHrefPath } from '@/modules/push/lib/href-path';
import { readPushMessage } from '@/modules/push/lib/push-message';
import { notificationsMarkAsRead } from '@/shared/api/generated/endpoints/notifications/notifications';

/** As a deep link, so that the screen opens within a tab, with that tab's root below it. */
const openAppPath = (path: string) => Linking.openURL(`vuduvu://${path.replace(/^\//, '')}`);

/** Opens what a notification is about; without a screen of its own, the notification centre. */
export async function openTappedPush(
  { request }: Notification,
  queryClient: QueryClient,
): Promise<void> {
  const message = readPushMessage(request.content.data);
  if (!message) return;
  const target = getNotificationTarget(message.link);
  refreshSubject(queryClient, message.link);
  await openAppPath(target ? toHrefPath(target.href) : '/notifications');
  if (!target || !message.notificationId) return;
  await notificationsMarkAsRead(message.notificationId).catch(() => undefined);
  refreshNotifications(queryClient);
}
