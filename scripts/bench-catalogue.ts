/*
 * Measures how a long list scrolls in a phone-sized window, how the heap changes, and how fast a
 * release opens from its last row. Memory is read once the first rows are there and again after
 * the scroll, with frames counted in between. The browser context closes before the one-line
 * summary is returned.
 */
import type { Browser, Page } from '@playwright/test';

import { signedInStorage } from '@/journeys/support/signed-in-storage';
import { watchFrames } from '@/scripts/count-frames';

/** The local service gives this account 1,000 releases. */
const ACCOUNT = 'label@example.com';
const RELEASE_COUNT = 1000;
const LAST_TITLE = /^Вечерний подъезд,/;
const readMemory = async (page: Page) => {
  const devTools = await page.context().newCDPSession(page);
  // Collecting garbage first leaves only what is still reachable in the reading.
  await devTools.send('HeapProfiler.collectGarbage');
  const { usedSize } = await devTools.send('Runtime.getHeapUsage');
  await devTools.detach();
  return `${(usedSize / 1e6).toFixed(0)} MB`;
};

/** Scrolls the whole catalogue, page by page, then opens a release from its row. */
export async function measureCatalogue(browser: Browser, address: string): Promise<string> {
  const context = await browser.newContext({
    reducedMotion: 'reduce',
    viewport: { width: 390, height: 844 },
    storageState: await signedInStorage(address, ACCOUNT),
  });
  const page = await context.newPage();
  await page.goto(`${address}/releases`);
  // A trial click waits until the row could be pressed, but doesn't press it.
  await page
    .getByRole('button', { name: /, Опубликован/ })
    .first()
    .click({ trial: true });
  const memoryBefore = await readMemory(page);

  const readFrames = await watchFrames(page);
  await page.mouse.move(195, 420);
  const lastRow = page.getByRole('button', { name: LAST_TITLE });
  // Ten steps of 240 pixels go by between checks, so the list moves up to 2,400 pixels at a time.
  while (!(await lastRow.isVisible())) {
    for (let step = 0; step < 10; step++) {
      await page.mouse.wheel(0, 240);
      await page.waitForTimeout(16);
    }
  }
  const frames = await readFrames();
  const memoryAfter = await readMemory(page);

  const start = performance.now();
  await lastRow.click();
  await page.getByRole('heading', { name: 'О релизе' }).waitFor();
  const opened = performance.now() - start;
  await context.close();

  return [
    `Catalogue of ${RELEASE_COUNT} releases: ${frames},`,
    `memory ${memoryBefore} before, ${memoryAfter} after; a release opens in ${opened.toFixed(0)} ms`,
  ].join(' ');
}
