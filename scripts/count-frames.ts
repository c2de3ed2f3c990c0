import type { Page } from '@playwright/test';

/** A frame that takes longer has missed its turn at 60 a second. */
const LATE_FRAME_MS = 25;

/** Text, because the runner's compiler adds helpers to functions that the page doesn't know. */
const COUNT_FRAMES = `
  let last = performance.now();
  window.frames = [];
  requestAnimationFrame(function count(now) {
    frames.push(now - last);
    last = now;
    requestAnimationFrame(count);
  });`;

/** Counts the frames from now on; yields how many there were, and how many came late. */
export async function watchFrames(page: Page): Promise<() => Promise<string>> {
  await page.evaluate(COUNT_FRAMES);
  return async () => {
    const frames = await page.evaluate(() => (window as unknown as { frames: number[] }).frames);
    const late = frames.filter((frame) => frame > LATE_FRAME_MS).length;
    return `${late} of ${frames.length} frames late`;
  };
}
