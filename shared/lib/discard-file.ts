import type { Directory, File } from 'expo-file-system';

/** Deletes a temporary file or folder if it exists. Nobody's work may fail because that did. */
export function discardFile(file: File | Directory): void {
  try {
    if (file.exists) file.delete();
  } catch {
    // The system clears the cache in time.
  }
}
