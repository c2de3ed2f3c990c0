import type { Notification } from 'expo-notifications';
import * as SecureStore from 'expo-secure-store';

const HANDLED_TAP_KEY = 'push.handledTap';

/**
 * Whether a tap is news. Android keeps the one that started the app, and reports it again each time
 * that it starts the app anew from where the user left it.
 */
export function claimTap({ date, request }: Notification): boolean {
  const tap = `${request.identifier} ${date}`;
  try {
    if (SecureStore.getItem(HANDLED_TAP_KEY) === tap) return false;
    SecureStore.setItem(HANDLED_TAP_KEY, tap);
  } catch {
    // Better opened twice than never.
  }
  return true;
}
