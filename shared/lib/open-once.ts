/** What lies outside of the app takes a moment to appear. */
const OPENING_MS = 600;

let last: { target: string; time: number; opening: Promise<unknown> } | null = null;

/** Opens something outside of the app. A quick second tap opens no other copy over the first. */
export function openOnce<Result>(target: string, open: () => Promise<Result>): Promise<Result> {
  const time = performance.now();
  if (last?.target !== target || time - last.time >= OPENING_MS) {
    last = { target, time, opening: open() };
  }
  return last.opening as Promise<Result>;
}
