/*
 * Reduces the system's permission status to three values and keeps the interface in step with it.
 * A grant through requestPushPermission also starts the registration of the device, so callers
 * needn't do it. The hook starts as "loading", follows the watcher, and offers one action that
 * either asks or opens the settings.
 */
import * as Notifications from 'expo-notifications';
import { useEffect, useState } from 'react';
import { AppState, Linking } from 'react-native';

import { registerPushToken } from '@/modules/push/lib/push-token';

/** "askable": the system can still show its request; "blocked": only its settings can allow push. */
type KnownPermission = 'granted' | 'askable' | 'blocked';

export type PushPermissionState = 'loading' | KnownPermission;

function toPermission(status: Notifications.NotificationPermissionsStatus): KnownPermission {
  // Checked first, so a granted permission stays "granted" even when canAskAgain is false.
  if (status.granted) return 'granted';
  return status.canAskAgain ? 'askable' : 'blocked';
}

export const readPushPermission = async (): Promise<KnownPermission> =>
  toPermission(await Notifications.getPermissionsAsync());

export async function requestPushPermission(): Promise<KnownPermission> {
  const permission = toPermission(await Notifications.requestPermissionsAsync());
  // Not awaited: the caller learns of the permission at once, while the registration may still run
  // or fail.
  if (permission === 'granted') registerPushToken().catch(() => undefined);
  return permission;
}

/** Reports the permission now and whenever the app comes to the foreground: the settings may have changed it. */
export function watchPushPermission(report: (permission: KnownPermission) => void): () => void {
  // A read may finish after the watch has ended; this flag keeps it from reporting then.
  let isWatched = true;
  const read = async () => {
    // An unreadable permission is reported as "blocked", which leads the user to the settings.
    const permission = await readPushPermission().catch(() => 'blocked' as const);
    if (isWatched) report(permission);
  };
  void read();
  const subscription = AppState.addEventListener('change', (state) => {
    if (state === 'active') void read();
  });
  return () => {
    isWatched = false;
    subscription.remove();
  };
}

export function usePushPermission() {
  const [permission, setPermission] = useState<PushPermissionState>('loading');
  useEffect(() => watchPushPermission(setPermission), []);

  const enable = async (): Promise<void> => {
    // While still loading, this opens the settings too. A change made there arrives through the
    // watcher when the app is active again.
    if (permission === 'askable') setPermission(await requestPushPermission());
    else await Linking.openSettings();
  };

  return { permission, enable };
}
