import type { Page } from '@playwright/test';

import { test as journey } from '@/journeys/support/journey';

/** Journeys through the gallery of controls, a browser build of its own. */
export const test = journey.extend<{ gallery: Page }>({
  account: null,
  gallery: async ({ page }, provide) => {
    await page.goto('/gallery');
    await provide(page);
  },
});

export { expect } from '@playwright/test';
