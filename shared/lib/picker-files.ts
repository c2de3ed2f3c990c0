import { File, Paths } from 'expo-file-system';

import { discardFile } from '@/shared/lib/discard-file';

/** Whether the app made that copy. Anything else is the user's own file, and none of our business. */
export const isCachedFile = (uri: string): boolean => uri.startsWith(Paths.cache.uri);

/** Deletes a copy that a picker or an encoder made, never the user's own file. */
export function discardCachedFile(uri: string): void {
  if (isCachedFile(uri)) discardFile(new File(uri));
}
