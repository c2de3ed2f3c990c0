import type { Locator, Page } from '@playwright/test';

/** The app distrusts a quicker second tap that meets another control than the first. */
export const READING_MS = 650;
const FINGER_REACH = 30;

type Press = { x: number; y: number; time: number };

const lastPresses = new WeakMap<Page, Press>();
let isUnhurried = false;

async function findPlace(target: Locator, position?: { x: number; y: number }) {
  const { x, y, width, height } = (await target.boundingBox())!;
  return { x: x + (position?.x ?? width / 2), y: y + (position?.y ?? height / 2) };
}

/**
 * Lets the locators of all pages press as people do: they look before they press the same place again.
 * A second tap that is meant to be quick goes by `page.touchscreen`.
 */
export function pressUnhurried(page: Page): void {
  if (isUnhurried) return;
  isUnhurried = true;
  const locators = Object.getPrototypeOf(page.locator('body')) as Locator;

  for (const way of ['tap', 'click'] as const) {
    const press = locators[way];
    locators[way] = async function (this: Locator, options) {
      // Waits until the target stands still.
      await press.call(this, { ...options, trial: true });
      const place = await findPlace(this, options?.position);
      const last = lastPresses.get(this.page());
      if (last && Math.hypot(place.x - last.x, place.y - last.y) < FINGER_REACH) {
        await this.page().waitForTimeout(Math.max(0, last.time + READING_MS - Date.now()));
      }
      await press.call(this, options);
      lastPresses.set(this.page(), { ...place, time: Date.now() });
    };
  }
}
