import { Directory, File, Paths } from 'expo-file-system';

import { discardFile } from '@/shared/lib/discard-file';

/** Whether the app made that copy. Anything else is the user's own file, and none of our business. */
export const isCachedFile = (uri: string): boolean => uri.startsWith(Paths.cache.uri);

/**
 * Whether another app than the system keeps the file, mostly in a cloud. Whoever opens it waits until it
 * has been fetched, and with him all that goes on in the same thread.
 */
export const isKeptElsewhere = (uri: string): boolean =>
  /^content:\/\/(?!com\.android\.)/.test(uri);

let runningJobs = 0;
const unwantedFiles: string[] = [];

/** Deletes a copy that a picker or an encoder made, never the user's own file. */
export function discardCachedFile(uri: string): void {
  if (!isCachedFile(uri)) return;
  if (runningJobs > 0) unwantedFiles.push(uri);
  else discardFile(new File(uri));
}

/** For a job that sends files one after another: what is discarded meanwhile goes after its end. */
export async function holdCachedFiles<Answer>(job: () => Promise<Answer>): Promise<Answer> {
  runningJobs += 1;
  try {
    return await job();
  } finally {
    runningJobs -= 1;
    if (runningJobs === 0) unwantedFiles.splice(0).forEach(discardCachedFile);
  }
}

/** For a file that was discarded while a job held it, and has found another use. */
export function keepCachedFile(uri: string): void {
  const place = unwantedFiles.indexOf(uri);
  if (place >= 0) unwantedFiles.splice(place, 1);
}

/** The names that pickers give to their copies: a UUID or digits alone. */
const GENERATED_NAME = /^([\da-f]{8}-([\da-f]{4}-){3}[\da-f]{12}|\d+)\./i;

/** What the user calls a picked file, or null when only the picker named it. */
export const getOriginalFileName = (fileName: string | null | undefined): string | null =>
  !fileName || GENERATED_NAME.test(fileName) ? null : fileName;

/** The file's name in quotes, or the noun in its place. */
export function quoteFileName(fileName: string | null | undefined, label: string): string {
  const name = getOriginalFileName(fileName);
  return name ? `«${name}»` : label;
}

/** Deletes all copies that the image picker has made. */
export const clearPickerCache = (): void => discardFile(new Directory(Paths.cache, 'ImagePicker'));
