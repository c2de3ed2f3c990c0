import * as SecureStore from 'expo-secure-store';

/** Read synchronously, so that the first frame already follows the choice. */
export function readStoredChoice<Choice extends string>(
  key: string,
  allowed: readonly Choice[],
  fallback: Choice,
): Choice {
  try {
    const stored = SecureStore.getItem(key);
    return allowed.find((choice) => choice === stored) ?? fallback;
  } catch {
    return fallback;
  }
}

export function storeChoice(key: string, choice: string): void {
  SecureStore.setItemAsync(key, choice).catch(() => undefined);
}
