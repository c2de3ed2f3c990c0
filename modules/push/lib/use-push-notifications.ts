import * as Notifications from 'expo-notifications';
import { useEffect } from 'react';

import { registerPushToken } from '@/modules/push/lib/push-token';

/** Keeps the device's push token known to the server while a user is signed in. */
export function usePushNotifications(): void {
  useEffect(() => {
    const subscription = Notifications.addPushTokenListener(({ data }) => {
      registerPushToken(String(data)).catch(() => undefined);
    });
    return () => subscription.remove();
  }, []);
}
