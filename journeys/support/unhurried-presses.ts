import type { Locator, Page } from '@playwright/test';

/** The app distrusts a quicker second tap that meets another control than the first. */
export const READING_MS = 650;
const FINGER_REACH = 30;

type Place = { x: number; y: number };

const lastPresses = new WeakMap<Page, Place & { time: number }>();
let isUnhurried = false;

async function findPlace(target: Locator, position?: Place): Promise<Place> {
  const box = await target.boundingBox();
  // It was just drawn anew.
  if (!box) return findPlace(target, position);
  return { x: box.x + (position?.x ?? box.width / 2), y: box.y + (position?.y ?? box.height / 2) };
}

/**
 * Lets the locators of all pages press as people with a phone do: with a finger, and they look before
 * they press the same place again. A second tap that is meant to be quick is a `dblclick` or goes by
 * `page.touchscreen`, and `page.mouse` is still a mouse.
 */
export function pressUnhurried(page: Page): void {
  if (isUnhurried) return;
  isUnhurried = true;
  const locators = Object.getPrototypeOf(page.locator('body')) as Locator;
  const { tap } = locators;

  locators.tap = async function (this: Locator, options) {
    // Waits until the target stands still.
    await tap.call(this, { ...options, trial: true });
    const place = await findPlace(this, options?.position);
    const last = lastPresses.get(this.page());
    if (last && Math.hypot(place.x - last.x, place.y - last.y) < FINGER_REACH) {
      await this.page().waitForTimeout(Math.max(0, last.time + READING_MS - Date.now()));
    }
    if (options?.trial) return;
    await tap.call(this, options);
    lastPresses.set(this.page(), { ...place, time: Date.now() });
  };
  locators.click = locators.tap;
  locators.dblclick = async function (this: Locator, options) {
    await tap.call(this, { ...options, trial: true });
    const { x, y } = await findPlace(this, options?.position);
    await this.page().touchscreen.tap(x, y);
    await this.page().touchscreen.tap(x, y);
  };
}
