import type { Page } from '@playwright/test';

/** The user comes back to the app when what it has loaded is out of date. */
export const returnLater = (page: Page): Promise<void> =>
  page.evaluate(() => {
    const now = Date.now;
    Date.now = () => now() + 60000;
    document.dispatchEvent(new Event('visibilitychange', { bubbles: true }));
  });
