/*
 * Remembers when the user put the prompt off and reports for 14 days that it is snoozed.
 */
import * as SecureStore from 'expo-secure-store';

const SNOOZED_AT_KEY = 'push.promptSnoozedAt';
const SNOOZE_MS = 14 * 24 * 60 * 60 * 1000;

export async function isPushPromptSnoozed(): Promise<boolean> {
  // A missing entry becomes 0, a moment in 1970, so it counts as long expired.
  const snoozedAt = Number(await SecureStore.getItemAsync(SNOOZED_AT_KEY));
  return Number.isFinite(snoozedAt) && Date.now() - snoozedAt < SNOOZE_MS;
}

export function snoozePushPrompt(): void {
  SecureStore.setItemAsync(SNOOZED_AT_KEY, String(Date.now())).catch(() => undefined);
}
