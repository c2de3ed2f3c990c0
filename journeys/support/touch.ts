import { expect, type Locator, type Page } from '@playwright/test';

import { READING_MS } from '@/journeys/support/unhurried-presses';

const STEPS = 12;
const STEP_MS = 16;

/** Playwright's own check scrolls the page while something else, as the launch curtain, lies over it. */
function isOnTop(element: Element): boolean {
  const { x, y, width, height } = element.getBoundingClientRect();
  return element.contains(document.elementFromPoint(x + width / 2, y + height / 2));
}

/** Puts a finger down in the middle of the target and drags it by that many pixels. */
export async function swipe(page: Page, target: Locator, by: { x?: number; y?: number }) {
  await expect.poll(() => target.evaluate(isOnTop)).toBe(true);
  const { x, y, width, height } = (await target.boundingBox())!;
  const session = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove', share: number) =>
    session.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: [
        { x: x + width / 2 + share * (by.x ?? 0), y: y + height / 2 + share * (by.y ?? 0) },
      ],
    });

  await touch('touchStart', 0);
  for (let step = 1; step <= STEPS; step++) {
    await page.waitForTimeout(STEP_MS);
    await touch('touchMove', step / STEPS);
  }
  await session.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  await session.detach();
}

/** Taps the same place twice, whatever has appeared there meanwhile, and then looks at it. */
export async function tapTwice(page: Page, target: Locator, pause: number) {
  await target.tap({ trial: true });
  const { x, y, width, height } = (await target.boundingBox())!;
  await page.touchscreen.tap(x + width / 2, y + height / 2);
  await page.waitForTimeout(pause);
  await page.touchscreen.tap(x + width / 2, y + height / 2);
  await page.waitForTimeout(READING_MS);
}
