import * as Notifications from 'expo-notifications';
import * as SecureStore from 'expo-secure-store';
import { create } from 'zustand';

import {
  notificationsRegisterDeviceToken,
  notificationsUnregisterDeviceToken,
} from '@/shared/api/generated/endpoints/notifications/notifications';

/**
 * How far the connection to push delivery has come. "noGoogle": the platform gave no device token;
 * "serverFailed": it did, but the registration failed.
 */
export type PushConnectionState = 'idle' | 'connecting' | 'connected' | 'noGoogle' | 'serverFailed';

type Registration = { token: string; outcome: Promise<void> };

const STORED_TOKEN_KEY = 'push.deviceToken';
const TOKEN_READ_LIMIT_MS = 15000;

export const usePushConnection = create<{ connection: PushConnectionState }>(() => ({
  connection: 'idle',
}));

const getConnection = () => usePushConnection.getState().connection;
const setConnection = (connection: PushConnectionState) =>
  usePushConnection.setState({ connection });

/** The latest registration since the last sign-out. */
let registration: Registration | null = null;
/** Grows with every sign-out, so that what began before it knows that it is late. */
let releaseCount = 0;
/** Ends when the platform has let go of the device: a token read sooner would soon be worth nothing. */
let release: Promise<unknown> = Promise.resolve();

async function readDeviceToken(): Promise<string> {
  const countAtStart = releaseCount;
  const reportNoToken = () => {
    if (countAtStart === releaseCount && getConnection() === 'connecting')
      setConnection('noGoogle');
  };
  // The read goes on: a token that comes later is still registered.
  const watchdog = setTimeout(reportNoToken, TOKEN_READ_LIMIT_MS);
  try {
    await release;
    const { data } = await Notifications.getDevicePushTokenAsync();
    return String(data);
  } catch (error) {
    reportNoToken();
    throw error;
  } finally {
    clearTimeout(watchdog);
  }
}

/** Tells the server where to push to. Whoever asks for the same token meanwhile joins the request. */
function startRegistration(token: string): Registration {
  const register = async () => {
    try {
      await notificationsRegisterDeviceToken({ token, platform: 'android' });
      if (registration !== started) return;
      await SecureStore.setItemAsync(STORED_TOKEN_KEY, token);
      if (registration === started) setConnection('connected');
    } catch (error) {
      if (registration === started) {
        registration = null;
        setConnection('serverFailed');
      }
      throw error;
    }
  };
  const started: Registration = { token, outcome: register() };
  return started;
}

export async function registerPushToken(knownToken?: string): Promise<void> {
  const countAtStart = releaseCount;
  if (getConnection() !== 'connected') setConnection('connecting');
  const token = knownToken ?? (await readDeviceToken());
  if (countAtStart !== releaseCount) return;
  if (registration?.token !== token) registration = startRegistration(token);
  await registration.outcome;
}

function forgetRegistration(): void {
  registration = null;
  releaseCount += 1;
  setConnection('idle');
}

/** Sign-out: the server forgets the device, as long as the session still authorises the request. */
export async function unregisterPushToken(): Promise<void> {
  forgetRegistration();
  const token = await SecureStore.getItemAsync(STORED_TOKEN_KEY);
  if (!token) return;
  // Together, so that a slow server can't delete the token of whoever signs in next.
  await Promise.all([
    SecureStore.deleteItemAsync(STORED_TOKEN_KEY),
    notificationsUnregisterDeviceToken({ token }).catch(() => undefined),
  ]);
}

/** Frees the device without a word to the server; never fails. */
export async function releasePushDevice(): Promise<void> {
  forgetRegistration();
  Notifications.clearLastNotificationResponse();
  const steps = [
    SecureStore.deleteItemAsync(STORED_TOKEN_KEY),
    Notifications.unregisterForNotificationsAsync(),
    Notifications.dismissAllNotificationsAsync(),
  ];
  release = Promise.all(steps.map((step) => step.catch(() => undefined)));
  await release;
}
