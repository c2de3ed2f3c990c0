/*
 * Connects the platform's push events to the app while the hook is mounted. One effect sets up the
 * channels, registers the device when permission is granted or a token is announced, and refreshes
 * data when a push arrives; the other answers taps. The background work is started without
 * waiting, and its rejections are swallowed so that one failing part doesn't stop the rest.
 */
import { useQueryClient } from '@tanstack/react-query';
import * as Notifications from 'expo-notifications';
import { useEffect } from 'react';

import { refreshNotifications } from '@/modules/notifications/lib/refresh-notifications';
import { refreshSubject } from '@/modules/notifications/lib/refresh-subject';
import { claimTap } from '@/modules/push/lib/handled-tap';
import { openTappedPush } from '@/modules/push/lib/open-tapped-push';
import { ensurePushChannels } from '@/modules/push/lib/push-channels';
import { readPushMessage } from '@/modules/push/lib/push-message';
import { watchPushPermission } from '@/modules/push/lib/push-permission';
import { registerPushToken } from '@/modules/push/lib/push-token';
import { collapseThread } from '@/modules/push/lib/thread-notifications';

/**
 * Without a token the device is asked for one. The rejection can be dropped because
 * `registerPushToken` has already put the failure into its connection store.
 */
const register = (token?: string) => {
  registerPushToken(token).catch(() => undefined);
};

/** Push on the device, for as long as a user is signed in. */
export function usePushNotifications(): void {
  const queryClient = useQueryClient();
  const lastResponse = Notifications.useLastNotificationResponse();

  useEffect(() => {
    ensurePushChannels().catch(() => undefined);
    const stopWatchingPermission = watchPushPermission((permission) => {
      if (permission === 'granted') register();
    });
    const subscriptions = [
      Notifications.addPushTokenListener(({ data }) => register(String(data))),
      Notifications.addNotificationReceivedListener((notification) => {
        refreshNotifications(queryClient);
        // A push that can't be read as a message still refreshes the centre, but there is no
        // subject to refresh.
        const message = readPushMessage(notification.request.content.data);
        if (message) refreshSubject(queryClient, message.link);
        collapseThread(notification).catch(() => undefined);
      }),
    ];
    return () => {
      stopWatchingPermission();
      for (const subscription of subscriptions) subscription.remove();
    };
  }, [queryClient]);

  // The tap that launched the app waits here until a user is signed in.
  useEffect(() => {
    // Also covers a missing response, whose identifier is undefined.
    if (lastResponse?.actionIdentifier !== Notifications.DEFAULT_ACTION_IDENTIFIER) return;
    // Cleared before the claim, so that a refused tap doesn't linger either.
    Notifications.clearLastNotificationResponse();
    if (!claimTap(lastResponse.notification)) return;
    openTappedPush(lastResponse.notification, queryClient).catch(() => undefined);
  }, [lastResponse, queryClient]);
}
