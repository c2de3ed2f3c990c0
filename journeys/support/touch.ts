import { expect, type Locator, type Page } from '@playwright/test';

import { READING_MS } from '@/journeys/support/unhurried-presses';

const STEPS = 12;
const STEP_MS = 16;
/** The browser takes a finger's first pixels for an unsteady press. */
const PRESS_SLOP = 15;
/** A finger that has stood still so long lets nothing roll on. */
const REST_MS = 60;
const LONG_PRESS_MS = 900;
/** What bars may cover at the top and at the bottom of a screen. */
const BARS = 150;

type Place = { x: number; y: number };

/** Playwright's own check scrolls the page while something else, as the launch curtain, lies over it. */
function isOnTop(element: Element): boolean {
  const { x, y, width, height } = element.getBoundingClientRect();
  return element.contains(document.elementFromPoint(x + width / 2, y + height / 2));
}

async function findMiddle(target: Locator): Promise<Place> {
  await expect.poll(() => target.evaluate(isOnTop)).toBe(true);
  const { x, y, width, height } = (await target.boundingBox())!;
  return { x: x + width / 2, y: y + height / 2 };
}

/** Keeps a finger down from that place on, as long as the act with it lasts. */
async function touch<Result>(
  page: Page,
  start: Place,
  act: (moveTo: (place: Place) => Promise<unknown>) => Promise<Result>,
): Promise<Result> {
  const session = await page.context().newCDPSession(page);
  const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', touchPoints: Place[]) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints });
  await send('touchStart', [start]);
  const result = await act((place) => send('touchMove', [place]));
  await send('touchEnd', []);
  await session.detach();
  return result;
}

/** Puts a finger down there and drags it by that many pixels. */
export async function drag(
  page: Page,
  from: Place,
  { x = 0, y = 0 }: Partial<Place>,
  { steps = STEPS, restMs = 0 } = {},
) {
  await touch(page, from, async (moveTo) => {
    for (let step = 1; step <= steps; step++) {
      await page.waitForTimeout(STEP_MS);
      await moveTo({ x: from.x + (x * step) / steps, y: from.y + (y * step) / steps });
    }
    await page.waitForTimeout(restMs);
    // Only a finger that moves again tells the browser that it had stopped.
    if (restMs) await moveTo({ x: from.x + x, y: from.y + y + 0.5 });
  });
}

/** Puts a finger down in the middle of the target and drags it by that many pixels. */
export async function swipe(page: Page, target: Locator, by: Partial<Place>) {
  await drag(page, await findMiddle(target), by);
}

/** Rests a finger on the middle of the target for as long as that takes. */
export async function hold<Result>(page: Page, target: Locator, wait: () => Promise<Result>) {
  return touch(page, await findMiddle(target), wait);
}

/** Rests a finger on the target until that tells what else can be done with it. */
export const pressLong = (page: Page, target: Locator) =>
  hold(page, target, () => page.waitForTimeout(LONG_PRESS_MS));

/** Scrolls down by that many pixels, or up, with as many drags as the screen asks for. */
export async function scroll(page: Page, distance: number) {
  const { width, height } = page.viewportSize()!;
  const direction = Math.sign(distance);
  const from = { x: width / 2, y: direction > 0 ? height - BARS : BARS };
  const reach = height - 2 * BARS;
  for (let left = Math.abs(distance); left > 0; left -= reach) {
    const way = Math.min(left, reach) + PRESS_SLOP;
    await drag(page, from, { y: -direction * way }, { steps: 4, restMs: REST_MS });
  }
}

/** Scrolls down until the target is in sight. */
export async function scrollTo(target: Locator, { ratio }: { ratio?: number } = {}) {
  await expect(async () => {
    await scroll(target.page(), 500);
    await expect(target).toBeInViewport({ ratio, timeout: 100 });
  }).toPass({ intervals: [20], timeout: 30000 });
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
