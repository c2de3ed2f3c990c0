/** What lies outside of the app takes a moment to appear. */
const OPENING_MS = 600;

let last: { target: string; opening: Promise<unknown>; time: number } | null = null;

/** Opens something outside of the app. A quick second tap opens no other copy over the first. */
export function openOnce<Result>(target: string, open: () => Promise<Result>): Promise<Result> {
  if (last?.target !== target || performance.now() - last.time >= OPENING_MS) {
    // A browser stands still while it opens a window: the moment begins behind that.
    last = { target, opening: open(), time: performance.now() };
  }
  return last.opening as Promise<Result>;
}
