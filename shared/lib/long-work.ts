import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

let jobCount = 0;

/** For uploads and conversions: a phone that falls asleep stops them, so the screen stays awake. */
export async function doLongWork<Result>(job: () => Promise<Result>): Promise<Result> {
  const tag = `long-work-${++jobCount}`;
  // Not every browser can, and the work matters more.
  const start = activateKeepAwakeAsync(tag).catch(() => {});
  try {
    return await job();
  } finally {
    start.then(() => deactivateKeepAwake(tag)).catch(() => {});
  }
}
