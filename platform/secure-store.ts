/** The browser's `expo-secure-store`: the same calls over `localStorage`, in memory where there is none. */
const memory = new Map<string, string>();

const storage = {
  get: (key: string) =>
    typeof localStorage === 'undefined' ? (memory.get(key) ?? null) : localStorage.getItem(key),
  set: (key: string, value: string) => {
    if (typeof localStorage === 'undefined') memory.set(key, value);
    else localStorage.setItem(key, value);
  },
  delete: (key: string) => {
    if (typeof localStorage === 'undefined') memory.delete(key);
    else localStorage.removeItem(key);
  },
};

export const getItem = (key: string): string | null => storage.get(key);

export function setItem(key: string, value: string): void {
  // As on the phone: an answer without a token must not pass for one.
  if (typeof value !== 'string') throw new Error('Only texts can be stored');
  storage.set(key, value);
}

export const getItemAsync = async (key: string): Promise<string | null> => storage.get(key);

export const setItemAsync = async (key: string, value: string): Promise<void> =>
  setItem(key, value);

export const deleteItemAsync = async (key: string): Promise<void> => storage.delete(key);
