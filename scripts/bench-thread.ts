/*
 * Checks that a long conversation opens at its end without moving, then counts frames while
 * scrolling back to its oldest page. A script in the page records the newest message's position
 * whenever it changes, and those records are read before the scrolling starts. Answers seen by the
 * response listener end the scroll.
 */
import type { Browser } from '@playwright/test';

import { signedInStorage } from '@/journeys/support/signed-in-storage';
import { watchFrames } from '@/scripts/count-frames';

const ACCOUNT = 'label@example.com';
const MESSAGE_COUNT = 1000;

/** Where the newest message stands, each time that it is somewhere else. */
const WATCH_NEWEST = `
  window.places = [];
  requestAnimationFrame(function watch() {
    const newest = document.querySelector('[aria-label$="прочитано"]');
    const place = newest && Math.round(newest.getBoundingClientRect().bottom);
    if (place !== null && place !== places.at(-1)) places.push(place);
    requestAnimationFrame(watch);
  });`;

/** Opens a long conversation at its end and scrolls it back to its beginning. */
export async function measureThread(browser: Browser, address: string): Promise<string> {
  const context = await browser.newContext({
    reducedMotion: 'reduce',
    viewport: { width: 390, height: 844 },
    storageState: await signedInStorage(address, ACCOUNT),
  });
  const page = await context.newPage();
  // An init script runs before the page's own scripts, so the first place the message takes is
  // recorded too.
  await page.addInitScript(WATCH_NEWEST);
  const loaded: number[] = [];
  page.on('response', (answer) => {
    const pageNumber = /conversation-thousand\/messages\?page=(\d+)/.exec(answer.url())?.[1];
    if (pageNumber) loaded.push(Number(pageNumber));
  });
  await page.goto(`${address}/messenger/direct/conversation-thousand`);
  await page
    .getByRole('button', { name: /прочитано$/ })
    .first()
    .click({ trial: true });
  // A second's wait lets late shifts of the layout be recorded as well.
  await page.waitForTimeout(1000);
  // This is a copy, so the scrolling below adds nothing to it. The first place is no jump: three
  // places mean two jumps.
  const places = await page.evaluate(() => (window as unknown as { places: number[] }).places);

  const readFrames = await watchFrames(page);
  await page.mouse.move(195, 420);
  // With 50 messages a page, 1000 / 50 = 20 pages, and the loop below runs until page 20 has
  // answered.
  const pageCount = MESSAGE_COUNT / 50;
  while (loaded.at(-1) !== pageCount) {
    for (let step = 0; step < 10; step++) {
      await page.mouse.wheel(0, -120);
      await page.waitForTimeout(16);
    }
  }
  const frames = await readFrames();
  await context.close();

  return [
    `Thread of ${MESSAGE_COUNT} messages: it opens at its end`,
    `${places.length > 1 ? `and jumps ${places.length - 1} times` : 'without a jump'},`,
    `${frames} on the way back`,
  ].join(' ');
}
