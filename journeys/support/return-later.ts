import type { Page } from '@playwright/test';

/** The user comes back to the app when what it has loaded is out of date. */
export const returnLater = (page: Page, minutes = 1): Promise<void> =>
  page.evaluate((ms) => {
    const now = Date.now;
    Date.now = () => now() + ms;
    document.dispatchEvent(new Event('visibilitychange', { bubbles: true }));
  }, minutes * 60000);
